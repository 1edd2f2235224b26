using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Supports;
using GaleFront.Game.Battle.View.Marks;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Battle.View.Viewers;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Registry;

/// <summary>The registry of live units: the only creator of units and supports, the only remover of units, and the selection.</summary>
public sealed partial class UnitsController : Component
{
    public const int MAXUNITFORPLAYER = 6;
    public const int BIGGUNSQUADSID = 56;
    public const int BIGGUNSID = 55;
    public const int BASESID = 458;
    public const int BASEPARTSID = 461;
    public const float WAIT_TO_REMOVEUNIT = 4f;

    private readonly Dictionary<FractionType, Dictionary<int, IUnit>> unitListByFraction = [];
    private readonly Dictionary<int, IUnit> unitListByID = [];
    private readonly Dictionary<int, PathLineDrawer> LineDrawers = [];
    private readonly Queue<PathLineDrawer> avialableLineDrawers = [];
    private IUnit? selectedUnit;
    private int unitNewId;

    /// <summary>A unit has joined its side. The big gun joins none.</summary>
    public event Action<IUnit>? OnCreateUnit;

    /// <summary>A unit has died and is in no list any more.</summary>
    public event Action<IUnit>? OnDeadUnit;

    public event Action<IUnit?>? OnSelectUnit;

    public event Action? OnDeselectUnit;

    public required Func<PathLineDrawer> pathLineDrawerPrefab { get; init; }

    public IUnit? SelectedUnit
    {
        get => selectedUnit;
        set
        {
            if (value is { Info.CanBeSelected: false })
            {
                return;
            }

            if (selectedUnit?.Info.Fraction == Core.PlayerFraction)
            {
                OnDeselectUnit?.Invoke();
            }

            selectedUnit = value;
            OnSelectUnit?.Invoke(value);
            ManagerUtility.EventManager.Battle.Event(selectedUnit != null ? TypeOfEvent.UnitSelected : TypeOfEvent.UnitDeselected);
            ToggleSuperiorityAndThreatSigns(null);
        }
    }

    private static BattleCore Core => BattleCore.Instance;

    private static IPathfinder Pathfinder => Core.Pathfinder;

    /// <summary>Whether the unit is neither a base, a base part nor the big gun.</summary>
    public static bool IsSquad(IUnit unit) => unit.Sid is not (BASESID or BASEPARTSID or BIGGUNSID);

    public void Init()
    {
        InitGuides();
        Core.OnBattleEnd += CancelDragUnit;
        OnCreateUnit += ToggleSuperiorityAndThreatSigns;
    }

    public int GetNewId() => ++unitNewId;

    public IUnit? CreateUnit(int sid, int startCell, int finalCell, FractionType fraction, int lvl) =>
        PoolController.Instance.Pop<IUnit>(sid) is { } unit ? Register(unit, GetNewId(), fraction, lvl, startCell, finalCell) : null;

    /// <summary>Creates the unit that the room announced. An id that is already in use keeps its unit.</summary>
    public IUnit? CreateUnitOnline(int id, int sid, int startCell, FractionType fraction, int lvl) =>
        GetUnit(id) ?? (PoolController.Instance.Pop<IUnit>(sid) is { } unit ? Register(unit, id, fraction, lvl, startCell, startCell) : null);

    /// <summary>Takes a support from its pool. The caller casts it, and it goes back by itself.</summary>
    public ISupport? CreateSupport(int sid, int pos, FractionType fraction, int lvl)
    {
        ClearSupportHitMarks();
        var support = PoolController.Instance.Pop<ISupport>(sid);
        support?.Init(fraction);
        return support;
    }

    public void RemoveUnit(IUnit unit)
    {
        unit.OnDead -= RemoveUnit;
        if (unit == selectedUnit)
        {
            SelectedUnit = null;
        }

        StartRoutine(Remove(unit, WAIT_TO_REMOVEUNIT));
    }

    public void CheckUnitList(FractionType fraction) => TableOf(fraction);

    public bool CheckUnit(FractionType fraction, int id) => TableOf(fraction).ContainsKey(id);

    public IUnit? GetUnit(FractionType fraction, int id) => TableOf(fraction).GetValueOrDefault(id);

    public IUnit? GetUnit(int id) => unitListByID.GetValueOrDefault(id);

    /// <summary>A new list of the side's units. The big gun is never listed.</summary>
    public List<IUnit> GetUnits(FractionType fraction, bool withBase = true) => Collect([], TableOf(fraction), withBase);

    /// <summary>A new list of the units of every side.</summary>
    public List<IUnit> GetUnits(bool withBase)
    {
        List<IUnit> units = [];
        foreach (var table in unitListByFraction.Values)
        {
            Collect(units, table, withBase);
        }

        return units;
    }

    /// <summary>A new list of the units that are neither the side's own nor neutral, bases included.</summary>
    public List<IUnit> GetOtherUnits(FractionType fraction)
    {
        List<IUnit> units = [];
        foreach (var (side, table) in unitListByFraction)
        {
            if (side != fraction && side != FractionType.Default)
            {
                Collect(units, table, withBase: true);
            }
        }

        return units;
    }

    public void UnitChangeFraction(IUnit unit, FractionType nextFraction)
    {
        TableOf(unit.Info.Fraction).Remove(unit.Info.Id);
        var table = TableOf(nextFraction);
        unit.OrderHandler(this, new OnChangeFractionArguments(nextFraction));
        if (unit.Info.SquadSid == BIGGUNSQUADSID)
        {
            ManagerUtility.EventManager.Battle.Event(new BigGunChangeFractionEventData(nextFraction));
        }

        table[unit.Info.Id] = unit;
    }

    /// <summary>Shows on a new enemy, or with null on every enemy squad, whether the selected unit can hurt it.</summary>
    public void ToggleSuperiorityAndThreatSigns(IUnit? unit)
    {
        if (selectedUnit == null || DataUtility.Storage.GetObjectBySid<DataSoldier>(selectedUnit.Sid) is not { } soldier)
        {
            return;
        }

        if (unit == null)
        {
            foreach (var enemy in GetUnits(Core.EnemyFraction, withBase: false))
            {
                Mark(enemy, selectedUnit, soldier);
            }
        }
        else if (unit.Info.Fraction != Core.PlayerFraction && unit.Sid != BIGGUNSID)
        {
            Mark(unit, selectedUnit, soldier);
        }
    }

    /// <summary>Lends a unit the line on which its path is drawn, until <see cref="ReturnLineDrawer"/>.</summary>
    public PathLineDrawer GetPathLineDrawer(int unitId)
    {
        if (LineDrawers.TryGetValue(unitId, out var line))
        {
            return line;
        }

        if (!avialableLineDrawers.TryDequeue(out line))
        {
            line = pathLineDrawerPrefab().Spawn(Node);
            line.Init();
        }

        return LineDrawers[unitId] = line;
    }

    public void ReturnLineDrawer(int unitId)
    {
        if (LineDrawers.Remove(unitId, out var line))
        {
            avialableLineDrawers.Enqueue(line);
        }
    }

    private static List<IUnit> Collect(List<IUnit> units, Dictionary<int, IUnit> table, bool withBase)
    {
        units.EnsureCapacity(units.Count + table.Count);
        foreach (var unit in table.Values)
        {
            if (withBase ? unit.Sid != BIGGUNSID : IsSquad(unit))
            {
                units.Add(unit);
            }
        }

        return units;
    }

    private static void Mark(IUnit enemy, IUnit selected, DataSoldier soldier)
    {
        if (!soldier.DamageFactor.TryGetValue(enemy.Info.UnitClass, out var factor))
        {
            Log.Info($"Damage factors for unit {selected.UnitTransform.Name} dont contain {enemy.Info.UnitClass}");
        }
        else if (enemy.Viewer is ComponentViewerDefault viewer)
        {
            if (factor > 0f)
            {
                viewer.SuperiorityScript.ShowSuperiority(factor);
            }
            else
            {
                viewer.CantAttackSign?.ShowCantAttackSign();
            }
        }
    }

    private Dictionary<int, IUnit> TableOf(FractionType fraction) =>
        unitListByFraction.TryGetValue(fraction, out var table) ? table : unitListByFraction[fraction] = [];

    private IUnit Register(IUnit unit, int id, FractionType fraction, int lvl, int startCell, int finalCell)
    {
        unit.OnDead += RemoveUnit;
        unit.Init(id, fraction, lvl, startCell, finalCell);
        unitListByID[id] = unit;
        if (unit.Sid != BIGGUNSID)
        {
            TableOf(fraction)[id] = unit;
            OnCreateUnit?.Invoke(unit);
            ApproximateWayLineDrawer?.Reset();
        }

        return unit;
    }

    /// <summary>Unregisters the unit at once, and leaves its object in the scene for a while to show its death.</summary>
    private IEnumerator<Wait> Remove(IUnit unit, float wait)
    {
        TableOf(unit.Info.Fraction).Remove(unit.Info.Id);
        unitListByID.Remove(unit.Info.Id);
        OnDeadUnit?.Invoke(unit);
        ManagerUtility.EventManager.Battle.Event(new UnitDeadEventData(unit));

        yield return Wait.Seconds(wait);
        PoolController.Instance.Push(unit);
    }
}
