/*
 * Drives the enemy squads with one repeating routine per squad, kept by unit id in one of two
 * dictionaries. AttackSpot sends its unit to a fixed place, and Hunt sends it after a randomly
 * picked player squad; both give orders only to an idle unit. The routines do not end by
 * themselves, so UnitDead cancels those of a dead unit and FinishAllCoroutines stops the rest when
 * the battle is left.
 */
using GaleFront.Game.Battle.Units;

namespace GaleFront.Game.Tutorial.Battles;

// The bot is asleep, and every enemy squad is sent by the script.
public abstract partial class TutorialBattleStepBase
{
    private const int EnemyLevel = 3;
    private const float SpotOrderInterval = 1;
    private const float HuntOrderInterval = 7;

    private readonly Dictionary<int, Routine> enemyUnitsSentToAttackSpot = [];
    private readonly Dictionary<int, Routine> enemyUnitsSentToAttackPlayerUnits = [];

    protected static ScriptedUnit CreateEnemy(int sid, int cell) => new(Core.CreateUnit(EnemyFraction, sid, cell, cell, EnemyLevel)!);

    /// <summary>Sends the unit again whenever it stands idle. One that is on its way to a spot keeps its first order.</summary>
    protected void SendUnitToAttackSpot(ScriptedUnit enemy, int spotPosition)
    {
        // A second call for the same unit is ignored, even with another spot, until its routine is
        // cancelled.
        if (enemy.IsAlive && !enemyUnitsSentToAttackSpot.ContainsKey(enemy.Id))
        {
            enemyUnitsSentToAttackSpot[enemy.Id] = StartRoutine(AttackSpot(enemy.Unit, spotPosition));
        }
    }

    protected void SendUnitToAttackPlayerUnits(ScriptedUnit enemy)
    {
        if (enemy.IsAlive)
        {
            // Unlike a spot order, a new hunt replaces the old one. Two hunts left running would
            // give the unit competing orders.
            StopEnemyUnitAttackPlayerUnits(enemy.Unit);
            enemyUnitsSentToAttackPlayerUnits[enemy.Id] = StartRoutine(Hunt(enemy.Unit));
        }
    }

    protected override void FinishAllCoroutines()
    {
        foreach (var orders in enemyUnitsSentToAttackSpot.Values.Concat(enemyUnitsSentToAttackPlayerUnits.Values))
        {
            orders.Stop();
        }

        enemyUnitsSentToAttackSpot.Clear();
        enemyUnitsSentToAttackPlayerUnits.Clear();
    }

    private static void Cancel(Dictionary<int, Routine> orders, IUnit unit)
    {
        // Remove returns false for a unit without a routine, so a dead unit can be cancelled in
        // both dictionaries without a check.
        if (orders.Remove(unit.Info.Id, out var routine))
        {
            routine.Stop();
        }
    }

    /// <summary>To the free cell that is nearest to this one, on the side from which the unit comes.</summary>
    private static void Approach(IUnit unit, int cell) =>
        Core.UnitMoveToPosition(unit, Pathfinder.GetNearestFreePosition(cell, unit.UnitTransform.Position - PositionOf(cell), unit));

    private static IEnumerator<Wait> AttackSpot(IUnit unit, int spotPosition)
    {
        while (true)
        {
            // A unit that is moving or fighting is left alone and looked at again a second later.
            if (unit.Info.UnitState == UnitStateType.Idle)
            {
                Approach(unit, spotPosition);
            }

            yield return Wait.Seconds(SpotOrderInterval);
        }
    }

    private static IEnumerator<Wait> Hunt(IUnit hunter)
    {
        while (true)
        {
            // The wait stands before the test because continue skips the one below; without it a
            // busy hunter would loop for ever within one frame.
            yield return Wait.Frame;
            if (hunter.Info.UnitState != UnitStateType.Idle)
            {
                continue;
            }

            // The pattern needs at least one squad, so Pick never gets an empty list. The base
            // does not count as prey.
            if (unitsController.GetUnits(PlayerFraction, withBase: false) is [_, ..] prey)
            {
                Approach(hunter, Rng.Pick(prey).Move.CurrentCell);
            }
            else
            {
                Core.UnitMoveToPosition(hunter, Core.Spots.spots[0].SpotPosition[0]);
            }

            // A hunter sent at second 10 gets no new order before second 17, and then only once it
            // is idle.
            yield return Wait.Seconds(HuntOrderInterval);
        }
    }

    private void CancelUnitAttackSpot(IUnit unit) => Cancel(enemyUnitsSentToAttackSpot, unit);

    private void StopEnemyUnitAttackPlayerUnits(IUnit unit) => Cancel(enemyUnitsSentToAttackPlayerUnits, unit);
}
