/*
 * Keeps a task and a willingness weight for each of the bot's squads by unit id, and turns them
 * into move orders. UnitCreated and UnitDead maintain the weight tables, and WeightOf is the
 * lookup on the bot's own side. RedirectUnit asks the weight before it moves a squad, whereas
 * Send, used by the assault and the base defence, does not; both halve it afterwards. The
 * gathering cell in pointToPrepareAttack is shared with PrepareAssault, which has it chosen,
 * deploys towards it and then launches the assault here.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Bot;

// Keeping track of squads, and ordering them about: redirection, defence of the base and the assault.
public sealed partial class AICore
{
    /// <summary>
    /// A weight is capped at this value and must exceed half of it, so a squad is free to go from
    /// 16 upwards. A new squad starts at 0 and needs 16 recoveries; one redirected at 30 drops to
    /// 15 and needs one.
    /// </summary>
    private const int StandardRedirectWeight = 30;
    private const int LightUnitSid = 20;
    private const int HeavyUnitSid = 32;
    private const int BaseAlarmPriority = 120;
    private const int MaxDefenderDistance = 99;
    private const int MinAttackers = 2;
    private const float AssaultChancePerUnit = 10f;

    /// <summary>Whatever stands on the first cells of a path will have moved on by the time the squad gets there.</summary>
    private const int IgnoredPathCells = 3;

    /// <summary>
    /// Keyed by unit id. WeightOf searches this table and not the enemy one, so an enemy has no
    /// weight there.
    /// </summary>
    private readonly Dictionary<int, UnitWeight> unitsWeights = [];
    private readonly Dictionary<int, UnitWeight> enemyUnitsWeights = [];
    private readonly List<IUnit> ownUnits = [];
    /// <summary>
    /// While this is NoCell, PrepareAssault has a new cell chosen before it does anything else.
    /// </summary>
    private int pointToPrepareAttack;

    /// <summary>Each build of squad, and the build that is its match.</summary>
    public static IReadOnlyDictionary<UnitType, UnitType> counterUnits { get; } = new Dictionary<UnitType, UnitType>
    {
        [UnitType.Light] = UnitType.Assault,
        [UnitType.Assault] = UnitType.Heavy,
        [UnitType.Heavy] = UnitType.Light,
    };

    public static UnitType GetUnitType(int sid) => sid switch
    {
        LightUnitSid => UnitType.Light,
        HeavyUnitSid => UnitType.Heavy,
        _ => UnitType.Assault,
    };

    public static bool UnitIsSquad(IUnit unit) => UnitsController.IsSquad(unit);

    public static bool UnitCloseEnoughToAttack(IUnit unit, IUnit enemy) =>
        IsWithinReach(unit, unit.UnitTransform.Position, enemy.UnitTransform.Position);

    public int GetUnitWeight(IUnit unit) => WeightOf(unit)?.redirectWeight ?? 0;

    public int GetUnitDefenciveWeight(IUnit unit) => WeightOf(unit)?.type switch
    {
        UnitType.Heavy => 3,
        UnitType.Light => 2,
        UnitType.Assault => 1,
        _ => 0,
    };

    /// <summary>Sends the best squad with a lesser task towards the reaction's cell, if that squad is free to go.</summary>
    public void RedirectUnit(Reaction reaction)
    {
        var target = reaction.targetCell;
        // A squad without a weight drops out, because comparing null with a rank gives false. Best
        // accepts scores above zero, so a squad of weight 20 at distance 20 scores 0 and is passed
        // over unless the noise lifts it.
        var squad = Best(
            ownUnits.Where(unit => WeightOf(unit)?.assignment < reaction.assignment && !UnitIsCapturingPoint(unit)),
            unit => GetUnitWeight(unit) + GetDifficultyRandomisation(randomisationRangeForUnitsRedirection)
                - Distance(unit.Move.CurrentCell, target, unit));
        // These checks apply to the one squad that scored best. If it fails them, the second best
        // is not tried and no order goes out.
        if (squad == null || squad.Info.UnitState == UnitStateType.Attack || squad.Move.FinalCell == target
            || WeightOf(squad) is not { } weight || !weight.CanBeRedirected())
        {
            return;
        }

        var path = PathFinder.GetPathMap(squad.Move.CurrentCell, target, squad);
        // The search starts at index 3, or at the end of a shorter path, where FindIndex accepts
        // the index and returns -1. A hit is therefore at 3 or later and has a cell before it: if
        // path[5] is occupied, the squad is sent to path[4].
        var taken = path.FindIndex(Math.Min(IgnoredPathCells, path.Count), cell => UnitOn(cell) != null);
        battleCore.UnitMoveToPosition(squad, taken < 0 ? target : path[taken - 1]);
        weight.UnitHasBeenRedirected(reaction.assignment);
    }

    /// <summary>The squads that stay on their spots during an assault: on each, one more than the enemies near it.</summary>
    public List<IUnit> GetUnitsInDefence() =>
    [
        .. SpotCells().SelectMany(cells =>
            cells.Select(UnitOn).OfType<IUnit>().Where(UnitIsCapturingPoint).TakeLast(CheckIfEnemyIsCloseToSpot(cells[0]) + 1)),
    ];

    public void StartAssaultPlayerBase()
    {
        var attackers = ownUnits.Except(GetUnitsInDefence()).ToList();
        if (attackers.Count < MinAttackers)
        {
            return;
        }

        var targetCells = coreSpots.LastOrDefault(spot => spot.Fraction != fraction)?.SpotPosition ?? [];
        var target = NoCell;
        foreach (var attacker in attackers)
        {
            // When no cell is free, the fallback is the previous attacker's target, so this squad
            // follows it. If none has been free so far, target is still NoCell and the squad heads
            // for the enemy's start.
            target = targetCells.FirstOrDefault(cell => UnitOn(cell) == null, target);
            Send(attacker, target == NoCell ? enemyStartPosition : target);
        }

        // Makes PrepareAssault choose a fresh gathering cell before another assault can be rolled.
        pointToPrepareAttack = NoCell;
    }

    /// <summary>Has the idle squad that an enemy is shooting at strike back, or step out of range without leaving its spot.</summary>
    public void UnitUnderAttack(IUnit enemyUnit)
    {
        // The pattern also fails when the enemy has no target. A squad in any state but idle is
        // left to its present order.
        if (enemyUnit.Target.CurrentTarget is not { Info.UnitState: UnitStateType.Idle } unit)
        {
            return;
        }

        var enemyCell = enemyUnit.Move.CurrentCell;
        var mayLeave = true;
        if (GetSpotUnitIsStandingOn(unit) is > 0 and var spot)
        {
            // Splits the spot's cells by whether a capturing unit stands on them. A lookup returns
            // an empty sequence for a missing key, so both halves can be read even if one has no
            // cells.
            var isHeld = coreSpots[spot].SpotPosition.ToLookup(cell => UnitOn(cell) is { } holder && UnitIsCapturingPoint(holder));
            var enemyPlace = PathFinder.MapToGlobalPosition(enemyCell);
            var cover = isHeld[false].LastOrDefault(cell => !IsWithinReach(enemyUnit, enemyPlace, PathFinder.MapToGlobalPosition(cell)));
            if (cover != NoCell)
            {
                battleCore.UnitMoveToPosition(unit, cover);
                return;
            }

            mayLeave = isHeld[true].Any();
        }

        if (mayLeave && !UnitCloseEnoughToAttack(unit, enemyUnit))
        {
            battleCore.UnitMoveToPosition(unit, enemyCell);
        }
    }

    /// <summary>
    /// Comparing squares gives the same answer as comparing distances, without a square root. The
    /// limit is strict: with a radius of 5, a target exactly 5 away gives 25 &lt; 25 and is out of
    /// reach.
    /// </summary>
    private static bool IsWithinReach(IUnit shooter, Vector3 from, Vector3 to) =>
        Vector3.DistanceSquared(from, to) < shooter.Target.AttackRadius * shooter.Target.AttackRadius;

    private UnitWeight? WeightOf(IUnit unit) => unitsWeights.GetValueOrDefault(unit.Info.Id);

    /// <summary>
    /// The side is tested first, so TryAdd does not run for an enemy and its id stays out of
    /// unitsWeights.
    /// </summary>
    private void UnitCreated(IUnit unit)
    {
        if (unit.Info.Fraction != fraction
            || !unitsWeights.TryAdd(unit.Info.Id, new UnitWeight(StandardRedirectWeight, Assignment.AttackEnemy, UnitType.Assault)))
        {
            enemyUnitsWeights[unit.Info.Id] = new UnitWeight(0, Assignment.AttackEnemy, GetUnitType(unit.Sid));
        }
    }

    /// <summary>
    /// The unit may belong to either side. Removing an absent entry does nothing, so the side needs
    /// no check.
    /// </summary>
    private void UnitDead(IUnit unit)
    {
        unitsWeights.Remove(unit.Info.Id);
        enemyUnitsWeights.Remove(unit.Info.Id);
        ownUnits.Remove(unit);
    }

    /// <summary>
    /// Orders the squad whatever its weight or present task, then records CapturePoint. That rank
    /// is below ReclaimPoint, so a later reclaim can still move the squad once its weight has
    /// recovered.
    /// </summary>
    private void Send(IUnit unit, int cell)
    {
        battleCore.UnitMoveToPosition(unit, cell);
        UnitHasBeenRedirected(unit.Info.Id);
    }

    private void UnitHasBeenRedirected(int unitId)
    {
        if (unitsWeights.TryGetValue(unitId, out var weight))
        {
            weight.UnitHasBeenRedirected(Assignment.CapturePoint);
        }
        else
        {
            Log.Info($"Unit {unitId} is not in unit weights");
        }
    }

    private void BaseIsUnderAttack(int health)
    {
        // While the enemy holds a spot it is taken to be the big gun that hurts, and the cure is to win the spots back.
        var lostSpots = coreSpots.Count(spot => spot.Fraction != fraction && spot.Fraction != FractionType.Default);
        // A redirected squad now has the reaction's own rank and fails the strict comparison in
        // RedirectUnit, so the next pass considers others. With 2 of 5 spots held and 3 lost, this
        // makes three calls with ReclaimPoint.
        for (var i = 0; i < lostSpots; i++)
        {
            RedirectUnit(new Reaction(BaseAlarmPriority, closestSpot, NeedToCapturePoints() ? Assignment.ReclaimPoint : Assignment.CapturePoint));
        }

        if (lostSpots > 0)
        {
            return;
        }

        var intruders = PathFinder.GetNeighbour(startPosition, PathfinderUnitType.Infantry)
            .Count(cell => PathFinder.IsPositionEnemy(cell, fraction, PathfinderUnitType.Infantry));
        // The static call matters: ownUnits.Reverse() would bind to the list's own method and
        // reorder it in place. Squads late in the list are taken first, one for each neighbouring
        // cell with an enemy.
        var defenders = Enumerable.Reverse(ownUnits)
            .Where(unit => WeightOf(unit)?.assignment != Assignment.ReclaimPoint)
            .Where(unit => Distance(unit.Move.CurrentCell, startPosition, unit) <= MaxDefenderDistance)
            .Take(intruders);
        // ToList finishes the query before Send rewrites the assignments that it filters on.
        foreach (var defender in defenders.ToList())
        {
            Send(defender, startPosition);
        }
    }

    private void ChoosePointToPrepareToAttack()
    {
        if (spots.Count > 0)
        {
            pointToPrepareAttack = PathFinder.GetNearestFreePosition(closestSpot, -1, null);
        }
    }

    /// <summary>
    /// With the default settings, equal unit counts give a 30 percent chance and a bot two units
    /// ahead gets 50. Three units behind gives 0, and no assault starts.
    /// </summary>
    private bool ReadyToAttack() =>
        ownUnits.Count > 0 && PercentRandom(baseProbabilityToGoInAttack - AssaultChancePerUnit * (userPlayer.UnitsInMap - AIPlayer.UnitsInMap));
}
