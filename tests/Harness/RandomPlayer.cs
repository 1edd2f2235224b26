/*
 * Runs one routine on the battle's own node, which picks a card, gives squads orders while energy
 * builds up, then tries the card on a random cell. Join attaches it once a battle exists, and the
 * routine ends when the battle does. The result arrives separately through the event manager and
 * stays in the static Winner, where it can be read after the component is gone.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Events;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Harness;

/// <summary>Plays the local player's side of a battle: any card that it can, and orders to the spots and at the enemy.</summary>
public sealed class RandomPlayer : Component
{
    private const float ShortestPause = 0.3f, LongestPause = 1.5f;

    /// <summary>Of the last battle that this game has joined.</summary>
    public static FractionType Winner { get; private set; }

    private static BattleCore Core => BattleCore.Instance;

    public static void Join(TestGame game) => Core.Node.Add<RandomPlayer>();

    protected override void WhenCreated()
    {
        // Clears the previous battle's result, which the static property would otherwise still
        // show.
        Winner = FractionType.Default;
        ManagerUtility.EventManager.OnBattleEndResult += NoteWinner;
        StartRoutine(Play());
    }

    /// <summary>
    /// The event manager is not tied to this component, so the handler must come off here.
    /// </summary>
    protected override void WhenDestroyed() => ManagerUtility.EventManager.OnBattleEndResult -= NoteWinner;

    private static void NoteWinner(BattleEndResultEventData result) => Winner = result.winner;

    private static IEnumerator<Wait> Play()
    {
        while (!Core.isBattleEnd)
        {
            // Choosing first and saving up for it gives the dear cards their turn.
            var hand = Core.PlayerHand!;
            CardItemForBattle[] cards = [.. hand.Cards, hand.HeroCardItem];
            var card = Rng.Pick(cards);
            // The body runs before the energy check, so even an affordable card waits one pause
            // and the outer loop yields on every turn.
            do
            {
                yield return Wait.Seconds(Rng.Range(ShortestPause, LongestPause));
                OrderAnySquad();
            }
            while (hand.Energy < card.NeedEnergy && !Core.isBattleEnd);

            TryToPlay(card);
        }
    }

    private static void TryToPlay(CardItemForBattle card)
    {
        var played = BattleCards.PlayedAs(BattleCards.Find(card.Sid));
        var cell = AnyGoal(ownToo: true);
        // The battle may have ended during the last pause, so this is checked again. A card that
        // is not played as a squad is tested against AllCells.
        if (!Core.isBattleEnd && card is { mayBeUsable: true, UnitsLimitAvialable: true }
            && Core.Pathfinder.IsCorrectZone(cell, (played as DataSquad)?.PathfinderType ?? PathfinderUnitType.AllCells))
        {
            Core.PlayerHand!.CardUse(card, cell);
        }
    }

    private static void OrderAnySquad()
    {
        // About half the calls give no order. The list pattern also ensures that Pick has at least
        // one squad.
        if (Core.isBattleEnd || Rng.Value < 0.5f || Core.Units.GetUnits(Core.PlayerFraction, withBase: false) is not [_, ..] squads)
        {
            return;
        }

        Core.SelectUnit(Rng.Pick(squads));
        Core.SelectedUnitMoveOrder(AnyGoal(ownToo: false));
    }

    private static int AnyGoal(bool ownToo)
    {
        var units = Core.Units.GetUnits(Core.EnemyFraction).Concat(ownToo ? Core.Units.GetUnits(Core.PlayerFraction, withBase: false) : []);
        // Each spot adds all its cells but a unit only one, so a spot of four cells has four
        // entries to a unit's one.
        List<int> cells = [.. Core.Spots.spots.SelectMany(spot => spot.SpotPosition), .. units.Select(unit => unit.Move.CurrentOccupiePosition)];
        return Rng.Pick(cells);
    }
}
