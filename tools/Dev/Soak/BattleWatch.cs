/*
 * Checks the state of a running battle and looks for squads that have stopped making sense. Check
 * compares a squad with the Trace left by the previous call, so it has to be called repeatedly
 * while the battle runs. A broken rule throws from Require at once, whereas a stuck squad is
 * printed and counted, and the check goes on. NoteOrder takes in the battle's orders, so that a
 * fresh shock restarts the wait for a stunned squad.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Dev.Soak;

/// <summary>Looks over a running battle. It throws when a rule is broken, and counts the squads that are stuck.</summary>
internal sealed class BattleWatch(BattleCore battle, string title)
{
    /// <summary>The seconds for which a squad may seem stuck, beyond its build and reload times.</summary>
    private const float Patience = 6;

    /// <summary>A walker that keeps to this few cells for <see cref="PacingPatience"/> seconds, with no new order, is pacing.</summary>
    private const int PacingCells = 3;
    private const float PacingPatience = 20;
    /// <summary>
    /// Serves two tests: a walker that moved less than this since the last check is on the spot,
    /// and a standing squad farther than this from its cell's position is between cells.
    /// </summary>
    private const float SamePlace = 0.02f;

    private readonly Dictionary<int, Trace> traces = [];
    private readonly HashSet<int> stuck = [];

    public int StuckUnits => stuck.Count;

    public void Check()
    {
        foreach (var cell in battle.Pathfinder.Map.Cells)
        {
            // For a null cell the comparison is false, so the loop is skipped.
            for (var i = 0; i < cell?.AllUnitsInCell.Count; i++)
            {
                var holder = cell.AllUnitsInCell[i];
                // The unit must also be the very object registered under its id, not just one with
                // the same id.
                Require(holder, holder.Info.UnitState != UnitStateType.Death && battle.Units.GetUnit(holder.Info.Id) == holder, "is dead and holds a cell");
                Require(holder, holder.Move.CurrentOccupiePosition == cell.Cellindex, "is listed on a cell that it does not hold");
            }
        }

        // Bases are included because this list also holds the possible targets for SymptomOf.
        var units = battle.Units.GetUnits(withBase: true);
        foreach (var unit in units)
        {
            Require(unit, unit.Health.CurrentHealth == unit.Soldiers.Sum(soldier => soldier.Hp), "has a health that is not its soldiers' sum");
            Require(unit, unit.Health.CurrentHealth > 0, "lives without health");
            if (UnitsController.IsSquad(unit))
            {
                Follow(unit, units);
            }
        }
    }

    /// <summary>Two storms in a row may rightly stun a squad for longer than one could.</summary>
    public void NoteOrder(IUnit unit, object? sender, OrderArgumentBase order)
    {
        if (order is OnAddBuffArguments { buff: BuffElectricShock })
        {
            // With the symptom cleared, the next check sees the stun as new and starts its time
            // again. A squad without a trace has nothing to clear.
            traces.GetValueOrDefault(unit.Info.Id)?.Note(null);
        }
    }

    private static void Require(IUnit unit, bool holds, string fault)
    {
        if (!holds)
        {
            throw new InvalidOperationException($"{Describe(unit)} {fault}.");
        }
    }

    private static string Describe(IUnit unit) =>
        $"{unit.Info.Fraction} {unit.UnitTransform.Name} {unit.Info.Id} ({unit.Info.UnitState} on cell {unit.Move.CurrentOccupiePosition})";

    private static bool IsWalking(IUnit unit) => unit.Info.UnitState is UnitStateType.Move or UnitStateType.MoveAndAttack;

    private void Follow(IUnit unit, List<IUnit> units)
    {
        if (!traces.TryGetValue(unit.Info.Id, out var trace))
        {
            traces[unit.Info.Id] = trace = new Trace(unit);
            // Subscribed once, when the trace is made; a new order to move restarts the pacing
            // time.
            unit.OnMoveOrder += _ => trace.StartWalk();
        }

        // Has to come before Note, which overwrites the position that the walking test compares
        // with.
        var symptom = SymptomOf(unit, trace, units);
        trace.Note(symptom);
        // The reload time counts only during an attack. With 4 seconds to build and 3 to reload,
        // an attacker has 6 + 4 + 3 = 13 seconds and any other squad 10.
        var patience = Patience + unit.Stats.GetStatValue(StatType.BuildTime) + unit.Stats.GetSeconds(StatType.ReloadTime) * (unit.Attack.IsAttack ? 1 : 0);
        if (trace.IsPacing)
        {
            Count(unit, "paces to and fro");
        }
        else if (symptom is not null && Clock.Time - trace.Since > patience)
        {
            Count(unit, symptom);
        }
    }

    /// <summary>
    /// Names what looks wrong at this moment, or null. Much of it is normal for a while, such as a
    /// stun, so Follow reports it only when it lasts. The tests of position come before those of
    /// state, and the first that fits wins.
    /// </summary>
    private string? SymptomOf(IUnit unit, Trace trace, List<IUnit> units)
    {
        var (position, cell) = (unit.UnitTransform.Position, unit.Move.CurrentOccupiePosition);
        if (IsWalking(unit) && Vector3.Distance(position, trace.Position) < SamePlace)
        {
            return "walks on the spot";
        }

        if (!IsWalking(unit) && Vector3.Distance(position, battle.Pathfinder.MapToGlobalPosition(cell)) > SamePlace)
        {
            return "stands between cells";
        }

        return unit.Info.UnitState switch
        {
            UnitStateType.Attack or UnitStateType.MoveAndAttack when unit.Soldiers.All(soldier => !soldier.IsLive || soldier.IsReloaded) => "holds its fire",
            UnitStateType.Idle when units.Exists(
                other => other.Info.Fraction != unit.Info.Fraction && unit.Target.CanReachUnit(other) && unit.Target.CanDoDamage(other)) => "ignores an enemy",
            UnitStateType.Stun => "stays stunned",
            _ => null,
        };
    }

    private void Count(IUnit unit, string symptom)
    {
        // Add is false for an id already there, so a squad is printed and counted once, even if it
        // recovers or shows another symptom later.
        if (stuck.Add(unit.Info.Id))
        {
            Console.Error.WriteLine($"{title}, {Clock.Time - battle.startBattleTime:0} s in: {Describe(unit)} {symptom}.");
        }
    }

    /// <summary>What one life of a squad has been doing lately.</summary>
    private sealed class Trace(IUnit unit)
    {
        private readonly HashSet<int> cellsWalked = [];
        private float walkingSince = Clock.Time;
        private string? symptom;

        public Vector3 Position { get; private set; }

        /// <summary>When the present symptom began.</summary>
        public float Since { get; private set; }

        /// <summary>
        /// The time runs from the last restart, so this turns true only after more than 20 seconds
        /// of walking within the same few cells.
        /// </summary>
        public bool IsPacing => Clock.Time - walkingSince > PacingPatience;

        public void Note(string? newSymptom)
        {
            // Since moves only when the symptom changes, so it measures an unbroken spell of the
            // same one.
            if (newSymptom != symptom)
            {
                (symptom, Since) = (newSymptom, Clock.Time);
            }

            Position = unit.UnitTransform.Position;
            cellsWalked.Add(unit.Move.CurrentOccupiePosition);
            // Standing still, or a fourth distinct cell, restarts the count. A squad that goes
            // back and forth between two cells stays at two, and its time runs on.
            if (!IsWalking(unit) || cellsWalked.Count > PacingCells)
            {
                StartWalk();
            }
        }

        public void StartWalk()
        {
            cellsWalked.Clear();
            walkingSince = Clock.Time;
        }
    }
}
