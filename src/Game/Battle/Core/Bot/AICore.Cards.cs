/*
 * Plays the bot's cards: it resolves the hand into cards, keeps those the energy covers, and pays
 * for one before putting it on the field. Support cards go to the cell of an enemy squad, while
 * unit cards go towards the target of a reaction. DeployUnit may also hold its card back and
 * redirect a unit instead.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Bot;

// Choosing a card from the hand, and paying for it.
public sealed partial class AICore
{
    private const float SaveEnergyPerMissingPoint = 5f;

    private Dictionary<int, int> cardsWeights = [];

    public int GetCardWeight(int sid) => cardsWeights.GetValueOrDefault(sid);

    public bool CanDeployCard() => ownUnits.Count < UnitsController.MAXUNITFORPLAYER && AffordableCards(supports: false).Count > 0;

    /// <summary>
    /// DefaultIfEmpty makes an empty hand average 0, where Average alone would throw.
    /// </summary>
    public float CalculateAverageCardsCostInHand() => HandCards().Select(card => (float)card.scores).DefaultIfEmpty().Average();

    /// <summary>The cell of a random enemy squad, or -1.</summary>
    public int ChosePointToDeploySupport() => unitsController.GetUnits(userPlayer.Fraction, withBase: false) is [_, ..] squads
        ? Rng.Pick(squads).Move.CurrentCell
        : -1;

    private static bool IsSupport(DataCard card) => card._cardType == CardType.Support;

    private IEnumerable<DataCard> HandCards() => cardsHand.CardsInHand.Select(BattleCards.Find).OfType<DataCard>();

    private List<DataCard> AffordableCards(bool supports) =>
        [.. HandCards().Where(card => IsSupport(card) == supports && card.scores <= cardsHand.Energy)];

    private void Pay(DataCard card)
    {
        cardsHand.Energy -= card.scores;
        cardsHand.CardsInHand.Remove(card.sid);
    }

    private void DeploySupport(DataCard card)
    {
        // The -1 for no enemy squad fails this test, so the card and its energy are kept.
        if (ChosePointToDeploySupport() > NoCell)
        {
            Pay(card);
            battleCore.CreateSupport(fraction, card.sid, ChosePointToDeploySupport(), 0);
        }
    }

    private void DeployUnit(List<DataCard> avialableCards, Reaction reaction)
    {
        var card = Best(avialableCards, card => GetCardWeight(card.sid) + GetDifficultyRandomisation(randomisationRangeForCardsDeployment));
        if (card == null)
        {
            return;
        }

        // With something better in the hand than it can play now, the bot may save up instead.
        if (avialableCards.Count != HandCards().Count() && !PercentRandom(DeployChance()))
        {
            RedirectUnit(reaction);
            return;
        }

        Pay(card);
        if (reaction.targetCell <= NoCell)
        {
            reaction.targetCell = enemyStartPosition;
        }

        if (UnitOn(reaction.targetCell) != null)
        {
            reaction.targetCell = PathFinder.GetNearestFreePosition(reaction.targetCell, -1, null);
        }

        if (battleCore.CreateUnit(fraction, card.sid, startPosition, reaction.targetCell, 1) is { } unit)
        {
            ownUnits.Add(unit);
        }
    }

    /// <summary>
    /// A higher result makes playing more likely. With an average cost of 4, an energy of 2 takes
    /// off 5 * 2 = 10, and an energy of 6 adds 10.
    /// </summary>
    private float DeployChance() => baseProbabilityToSaveEnergy
        - probabilityToSaveEnergyByUnitsCount * unitsController.GetUnits(fraction).Count
        - SaveEnergyPerMissingPoint * (CalculateAverageCardsCostInHand() - cardsHand.Energy);
}
