/*
 * Plays a running battle for the player's side through pointer drags on cards and squads.
 * PlayToTheEnd alternates MakeAMove with a pause until the battle ends. Each move picks a spot,
 * then tries its reactions in order of urgency; they end in Order or Play, whose result tells
 * whether a drag was made, and the first success ends the move. No plan is kept between moves,
 * because units, spots and hand are read anew.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Hud.Cards;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Harness;

/// <summary>
/// A newcomer who has read the tips: takes the nearest spots, sends what hurts the enemy on them most, and chases raiders off the base.
/// It makes one drag at a time, and thinks in between.
/// </summary>
public sealed class CarefulPlayer(TestGame game, float secondsToThink = 3)
{
    private const float SecondsToFindTheField = 3;

    /// <summary>
    /// Read once at construction, so create the player when its battle already exists, and a new
    /// one for another battle.
    /// </summary>
    private readonly BattleCore battle = BattleCore.Instance;

    private List<IUnit> Squads => battle.Units.GetUnits(battle.PlayerFraction, withBase: false);

    private List<IUnit> Enemies => battle.Units.GetUnits(battle.EnemyFraction, withBase: false);

    public void PlayToTheEnd()
    {
        game.Pass(SecondsToFindTheField);
        while (!battle.isBattleEnd)
        {
            MakeAMove();
            game.Pass(secondsToThink);
        }
    }

    /// <summary>One drag, or none if there is nothing to do.</summary>
    public void MakeAMove()
    {
        // With 3 spots, the 3 / 2 + 1 = 2 nearest compete. An own spot without capturers scores
        // 1.5, so it loses to a foreign one with 1 capturer but beats one with 2.
        var spot = NeediestSpot();
        // The short circuit keeps this to one drag: a later reaction runs only if those before it
        // returned false.
        _ = RepelRaider() || OrderIdleSquad(spot) || PlaySquad(spot) || PlaySupport();
    }

    /// <summary>
    /// Zero when the card has no damage factors or none for the enemy's class.
    /// </summary>
    private static float Harm(int card, IUnit enemy) => BattleCards.DamageFactors(BattleCards.Find(card))?.GetValueOrDefault(enemy.Info.UnitClass) ?? 0;

    private float Distance(int from, int to) => Vector3.Distance(battle.Pathfinder.MapToGlobalPosition(from), battle.Pathfinder.MapToGlobalPosition(to));

    /// <summary>
    /// Counts by destination, so squads still on their way keep more from being sent.
    /// </summary>
    private int CapturersFor(Spot spot) => Squads.Count(squad => squad.Info.CanCapturePoints && spot.SpotPosition.Contains(squad.Move.FinalCell));

    /// <summary>Of as many near spots as it takes to have the gun.</summary>
    private Spot NeediestSpot() => battle.Spots.spots
        .OrderBy(spot => Distance(battle.GetPlayer(battle.PlayerFraction)!.StartPosition, spot.SpotPosition[0]))
        .Take(battle.Spots.spots.Count / 2 + 1)
        .MinBy(spot => CapturersFor(spot) + (spot.Fraction == battle.PlayerFraction ? 1.5f : 0))!;

    /// <summary>A free cell of the spot, or else the enemy that is nearest to it.</summary>
    private int GoalAt(Spot spot) => spot.SpotPosition
        .Where(cell => battle.Pathfinder.GetUnitsInPosition(cell).Count == 0 && Squads.TrueForAll(squad => squad.Move.FinalCell != cell))
        .DefaultIfEmpty(EnemyNear(spot)?.Move.CurrentCell ?? spot.SpotPosition[0])
        .First();

    private IUnit? EnemyNear(Spot spot) => Enemies.MinBy(enemy => Distance(enemy.Move.CurrentCell, spot.SpotPosition[0]));

    private bool RepelRaider()
    {
        // An enemy counts as a raider once its current target is something other than a squad.
        var raider = Enemies.Find(enemy => enemy.Target.CurrentTarget is { } target && !UnitsController.IsSquad(target));
        // One pursuer per raider is enough; false leaves the move to the other reactions.
        if (raider is null || Squads.Exists(squad => squad.Move.ChaseTarget == raider || squad.Target.CurrentTarget == raider))
        {
            return false;
        }

        var card = PlayableCards().Where(card => Harm(card.Sid, raider) > 0).MaxBy(card => Harm(card.Sid, raider));
        var spare = Squads.Where(squad => squad.Info is { UnitState: UnitStateType.Idle, CanBeSelected: true } && Harm(squad.Info.SquadSid, raider) > 0)
            .MinBy(squad => Distance(squad.Move.CurrentCell, raider.Move.CurrentCell));
        // A card goes first, and an idle squad is ordered only if no playable card harms the
        // raider.
        return Play(card, raider.Move.CurrentCell) || Order(spare, raider.Move.CurrentCell);
    }

    private bool OrderIdleSquad(Spot spot)
    {
        // Squads standing on any spot are passed over, so that they go on holding it.
        var idle = Squads.Find(squad => squad.Info is { UnitState: UnitStateType.Idle, CanBeSelected: true, CanCapturePoints: true }
            && !battle.Spots.spots.Any(any => any.SpotPosition.Contains(squad.Move.CurrentCell)));
        return spot.Fraction != battle.PlayerFraction && Order(idle, GoalAt(spot));
    }

    private bool PlaySquad(Spot spot)
    {
        // With no capturer there or on the way, only capturing squads qualify, even if another
        // card would do more harm.
        var (enemy, needsCapturer) = (EnemyNear(spot), CapturersFor(spot) == 0);
        // Without enemies all score 0, and the first suitable card in the hand wins.
        var best = PlayableCards()
            .Where(card => BattleCards.Find(card.Sid) is DataSquad squad && (squad.CanCapturePoints || !needsCapturer))
            .MaxBy(card => enemy is null ? 0 : Harm(card.Sid, enemy));
        return Play(best, GoalAt(spot));
    }

    /// <summary>
    /// The target must not be moving, as the card is dropped on the cell it occupied before the
    /// drag.
    /// </summary>
    private bool PlaySupport() => Enemies.Find(enemy => enemy.Info.UnitState != UnitStateType.Move) is { } target
        && Play(PlayableCards().FirstOrDefault(card => BattleCards.Find(card.Sid) is DataSupport), target.Move.CurrentCell);

    /// <summary>
    /// Evaluated afresh at each enumeration, so it reflects the hand at that moment.
    /// </summary>
    private IEnumerable<CardItemForBattle> PlayableCards() =>
        battle.PlayerHand!.Cards.Where(card => card is { mayBeUsable: true, UnitsLimitAvialable: true } && game.CanTap(card.Node));

    /// <summary>
    /// True means that a drag was made, not that the game accepted the order.
    /// </summary>
    private bool Order(IUnit? squad, int cell)
    {
        if (squad is not null)
        {
            game.Drag(battle.PointOf(squad.Move.CurrentCell), battle.PointOf(cell));
        }

        return squad is not null;
    }

    private bool Play(CardItemForBattle? card, int cell)
    {
        if (card is not null)
        {
            game.DragCard(card, cell);
        }

        return card is not null;
    }
}
