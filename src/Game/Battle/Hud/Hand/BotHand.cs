using GaleFront.Game.Data.Bots;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.Battle.Hud.Hand;

/// <summary>The bot's hand. It has no widgets, and its cards are drawn from the league to match the rarities of the player's deck.</summary>
public class BotHand : BaseHand
{
    /// <summary>A deck begins with the hero and the hero's own squad.</summary>
    private const int HeroSlots = 2;

    private int energyPartsForWholeEnergy;

    protected override int TicksPerEnergy => energyPartsForWholeEnergy;

    public override void Init()
    {
        base.Init();
        startCardCount = MAXCARDINHAND;
        SetEnergyGain(1f);
        RefillUntilBattleEnd();
        EarnFromBattleStart();
        OnCardReloaded += AddCardToBotHand;
        InitCardsPool([]);
        InitStartHand();
    }

    /// <param name="energyGainModifier">How many times faster than the player the bot earns; 0 or less counts as 1.</param>
    public void SetEnergyGain(float energyGainModifier) =>
        energyPartsForWholeEnergy = Maths.RoundToInt(Core.TimerEnergy.EnergyParts / (energyGainModifier > 0f ? energyGainModifier : 1f));

    public override List<int> GetPlayerBattleCardsPool() => [.. CurrentDeck.Skip(HeroSlots)];

    /// <summary>Makes the bot's own choice, whatever cards are given. In the tutorial the pool stays empty.</summary>
    public override void InitCardsPool(List<int> cards)
    {
        if (ManagerUtility.User.IsTutorialFinished && DataUtility.Rating.GetCurrentLeague() is { } league)
        {
            var cardsDataPool = ChooseCards(league).ToList();
            cardsPool = cardsDataPool.ConvertAll(card => card.sid);
            CardsLevels = DataBots.GetBotCardLevels(cardsDataPool);
        }
    }

    private void AddCardToBotHand() => AddCardToHand(GetCard());

    private IEnumerable<DataCard> ChooseCards(DataLeague league)
    {
        if (league.AllAvailableHeroCardsPoolSid is [_, ..] heroes
            && BattleCards.Find(Rng.Pick(heroes)) is DataSquad hero && BattleCards.Find(hero.heroSquad) is { } heroSquad)
        {
            yield return heroSquad;
        }

        var candidates = league.AllAvailableCardsDataByRarity.ToDictionary(group => (CardRarity)group.Key, group => group.Value.ToList());
        foreach (var mirrored in GetPlayerBattleCardsPool().Select(BattleCards.Find).OfType<DataCard>())
        {
            if (candidates.GetValueOrDefault(mirrored.rarity) is [_, ..] left)
            {
                var card = Rng.Pick(left);
                left.Remove(card);
                yield return card;
            }
        }
    }
}
