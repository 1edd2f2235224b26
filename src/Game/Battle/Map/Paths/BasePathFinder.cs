/*
 * Answers map queries from a cell grid and a geometry, both created on first read, and finds paths
 * in tables kept per destination. BuildMap has to run before paths or occupation work: it loads
 * the grid, links the neighbours and registers a lazy table for each cell in the playing area.
 * Path calls then go through TableTo, which gives null for other destinations and so leads to an
 * empty path. CellOccupation tracks open cells and raises events, and the virtual methods let a
 * subclass replace these static answers.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>The map queries that all pathfinders share, with paths from one table per destination.</summary>
public abstract class BasePathFinder : Component, IPathfinder
{
    private const int MaxFreeCellRings = 100;

    /// <summary>
    /// Holds one table per destination, found through pathToPosition, which maps a cell to its
    /// place in this list. The two must be cleared and filled together.
    /// </summary>
    private readonly List<Lazy<PathFromMap>> pathes = [];
    private readonly Dictionary<int, int> pathToPosition = [];
    /// <summary>
    /// True while a cell is open. CellOccupation compares against it to tell a real change from a
    /// repeat; the free-cell queries ask the cells instead.
    /// </summary>
    private bool[] isOpenCase = [];
    private IMap? map;
    private ICellStyle? _mapStyle;

    public event Action<int>? OnCellOccupation;

    public event Action<int>? OnUnitLeaveCell;

    public event Action<int>? OnCellFullOccupation;

    public event Action<int>? OnCellFullClear;

    /// <summary>Raised when this class keeps the occupation itself: the cell, whether it was entered, the unit, and false.</summary>
    public event Action<int, bool, IUnit, bool>? OnCellOccupationChanged;

    public IMap Map
    {
        // Reuses a HexMap already on the node before adding one. The result is cached, so a later
        // change of PathType does not replace it.
        get => map ??= PathType == PathType.Hex ? Get<HexMap>() ?? Node.Add(new HexMap()) : throw NoGeometry();
        set => map = value;
    }

    public virtual ICellStyle MapStyle
    {
        // The style is bound to the Map of this moment; setting another Map later leaves a cached
        // style on the old one.
        get => _mapStyle ??= PathType == PathType.Hex ? new HexCellStyle(Map) : throw NoGeometry();
        set => _mapStyle = value;
    }

    public PathType PathType { get; set; } = PathType.Hex;

    public virtual PathFinderType PathfinderType => PathFinderType.Static;

    public bool debugPathfinder { get; set; }

    public bool IsDrawGrid { get; set; }

    public abstract void Init();

    public Vector3 MapToGlobalPosition(int pos) => MapStyle.MapToGlobal(pos);

    public int GlobalToMapPosition(Vector3 position) => MapStyle.GlobalToMap(position);

    public List<int> GetMutualNeighbours(int currentCell, int finalCell, PathfinderUnitType unitType) =>
        MapStyle.GetMutualNeibhours(currentCell, finalCell, Map);

    /// <summary>
    /// Cell 0 gives an empty list here, whereas GetNeighbour treats it like any other cell.
    /// </summary>
    public virtual IReadOnlyList<int> GetCellNeighbors(int pos) => UsableCell(pos)?.GetNeighbors() ?? [];

    public IReadOnlyList<int> GetNeighbour(int pos, PathfinderUnitType unitType) =>
        IsCorrectZone(pos, unitType) ? Map.NeighboursOf(pos) : [];

    public void SetCellType(int position, CellType type) => Map.CellAt(position)?.CellType = type;

    public CellType GetCellType(int position) => Map.CellAt(position)?.CellType ?? CellType.Restricted;

    /// <summary>
    /// OccupiedByUnit falls back to the half occupant when no full one is present. A full occupant
    /// is therefore reported just when the two differ: with a lone half unit both are the same and
    /// the answer is null.
    /// </summary>
    public IUnit? GetUnitInPosition(int cellIndex, CellOccupationType occupation) => (Map.CellAt(cellIndex), occupation) switch
    {
        ({ } cell, CellOccupationType.NotDefined) => cell.OccupiedByUnit,
        ({ } cell, CellOccupationType.HalfOccupation) => cell.HalfOccupiedByUnit,
        ({ } cell, CellOccupationType.FullOccupation) when cell.OccupiedByUnit != cell.HalfOccupiedByUnit => cell.OccupiedByUnit,
        _ => null,
    };

    public IReadOnlyList<IUnit> GetUnitsInPosition(int position) => Map.CellAt(position)?.AllUnitsInCell ?? [];

    public virtual bool IsCorrectZone(int pos, PathfinderUnitType unitType) => Map.IsCorrectZone(pos);

    public virtual bool IsPositionFreeFully(int pos, PathfinderUnitType unitType) => IsCorrectZone(pos, unitType) && Occupant(pos) == null;

    /// <summary>
    /// An empty or missing cell is not an enemy position. Neither the unit type nor the terrain
    /// plays a part.
    /// </summary>
    public bool IsPositionEnemy(int pos, FractionType fraction, PathfinderUnitType pathfinderUnitType) =>
        Occupant(pos) is { } occupant && occupant.Info.Fraction != fraction;

    public virtual bool IsPositionFree(int pos, IUnit unit)
    {
        if (!IsCorrectZone(pos, unit.Info.PathfinderType) || Map.CellAt(pos) is not { } cell)
        {
            return false;
        }

        return unit.Info.CellOccupationType switch
        {
            CellOccupationType.HalfOccupation => MayHold(unit, cell.HalfOccupiedByUnit, cell.OccupiedByUnit),
            CellOccupationType.FullOccupation => MayHold(unit, cell.OccupiedByUnit, cell.HalfOccupiedByUnit),
            _ => false,
        };

        // An empty slot may be taken whoever shares the cell; a slot the unit holds itself stays
        // free to it unless the sharer is of another side. A full unit meets a lone half occupant
        // as the holder, since OccupiedByUnit returns it, and is refused.
        static bool MayHold(IUnit unit, IUnit? holder, IUnit? sharer) =>
            holder == null || (holder == unit && (sharer == null || sharer.Info.Fraction == unit.Info.Fraction));
    }

    /// <summary>The list position of the table towards a cell, or -1.</summary>
    public int GetPathIndex(int pos, PathfinderUnitType unitType) => pathToPosition.GetValueOrDefault(pos, -1);

    /// <summary>
    /// The table's line is used as it is, so units standing in the way do not change the path.
    /// </summary>
    public virtual List<int> GetPathMap(int startPoint, int finalPoint, IUnit? unit) => TableTo(finalPoint)?.GetPathLine(startPoint) ?? [];

    public virtual List<Vector3> GetPath(int startPoint, int finalPoint, IUnit? unit) => Placed(GetPathMap(startPoint, finalPoint, unit));

    public Vector3 GoToNext(int currentPos, int finalPos, PathfinderUnitType unitType)
    {
        // The value -1 stands for no step, either because the destination is outside the zone or
        // because it has no table. The zone check below then turns it into the current position,
        // so the caller stays put.
        var next = IsCorrectZone(finalPos, unitType) ? FindNextPosition(currentPos, finalPos) : -1;
        return MapToGlobalPosition(IsCorrectZone(next, unitType) ? next : currentPos);
    }

    public virtual int GetNearestFreePosition(int pos, Vector3 directionToStartFrom, IUnit? unit) => GetNearestFreePosition(pos, -1, unit);

    public virtual int GetNearestFreePosition(int pos, int startCell, IUnit? unit)
    {
        var unitType = TypeOf(unit);
        if (IsCorrectZone(pos, unitType))
        {
            return pos;
        }

        // Marking pos as visited keeps it out of later rings. The neighbours are copied into a new
        // list because a rotated query is valid only until the next one.
        HashSet<int> visited = [pos];
        List<int> ring = [.. Map.CellAt(pos)?.GetNeighbors(startCell) ?? []];
        for (var round = 0; round < MaxFreeCellRings && ring.Count > 0; round++)
        {
            List<int> next = [];
            // The filter runs lazily, and visited.Add drops cells seen in earlier rings as well as
            // repeats within this one.
            foreach (var cell in ring.Where(cell => Map.IsCorrectZone(cell) && visited.Add(cell)))
            {
                // The zone filter has proved that the index exists. The extra test asks for the
                // open zone value, so cells of other zones are passed through but not returned.
                if (IsPositionFreeFully(cell, unitType) && Map.Cells[cell] is { Somevalue: HexMap.OPEN })
                {
                    return cell;
                }

                next.AddRange(Map.NeighboursOf(cell));
            }

            ring = next;
        }

        return pos;
    }

    public virtual void CellOccupation(int pos, bool isOccupation, IUnit unit)
    {
        if (pos < 0 || pos >= isOpenCase.Length)
        {
            return;
        }

        // The old state must be read before it is overwritten. An open cell being entered or a
        // closed one being left is a change and raises an event; a second unit entering a closed
        // cell does not, though OnCellOccupationChanged still follows.
        var wasOpen = isOpenCase[pos];
        isOpenCase[pos] = !isOccupation;
        if (wasOpen == isOccupation)
        {
            (isOccupation ? OnCellOccupation : OnUnitLeaveCell)?.Invoke(pos);
        }

        OnCellOccupationChanged?.Invoke(pos, isOccupation, unit, false);
    }

    public virtual void AddCellEffect(int targetCell, ICellEffect cellEffect) => throw NoEffects();

    public virtual void RemoveCellEffect<T>(int targetCell, T cellEffectToRemove) where T : ICellEffect => throw NoEffects();

    public virtual void SendPathes() => RoomMessages.Send(RoomMessages.MapData(this));

    /// <summary>
    /// Queries without a unit are answered as for infantry.
    /// </summary>
    protected static PathfinderUnitType TypeOf(IUnit? unit) => unit?.Info.PathfinderType ?? PathfinderUnitType.Infantry;

    protected void BuildMap()
    {
        // A failed load returns before anything is cleared, so earlier tables and open flags stay
        // in place.
        if (!Map.Load(false))
        {
            Log.Error("Not loaded ground map...");
            return;
        }

        var cells = Map.Cells;
        isOpenCase = new bool[cells.Length];
        pathes.Clear();
        pathToPosition.Clear();
        foreach (var cell in Enumerable.Range(0, cells.Length))
        {
            MapStyle.SetAllNeighbours(this, cell, PathfinderUnitType.Infantry);
            isOpenCase[cell] = Map.IsCorrectZone(cell);
            if (isOpenCase[cell])
            {
                // Zones never change, so a table can wait until somebody asks for it; most battles need none.
                pathToPosition[cell] = pathes.Count;
                // The loop variable is new in each pass, so each table keeps its own destination.
                // The tables are built on first use, after this loop has linked the neighbours of
                // all cells, and without locking, so they belong to one thread.
                pathes.Add(new Lazy<PathFromMap>(() => new PathFromMap(cell, cells), isThreadSafe: false));
            }
        }
    }

    /// <summary>The cell, unless it is cell 0, which stands for "no cell" wherever units keep their place.</summary>
    protected ICell? UsableCell(int pos) => pos > 0 ? Map.CellAt(pos) : null;

    protected IUnit? Occupant(int pos) => Map.CellAt(pos)?.OccupiedByUnit;

    protected List<Vector3> Placed(List<int> cells)
    {
        // Callers put the start in front of the path; leave them room for it.
        var points = new List<Vector3>(cells.Count == 0 ? 0 : cells.Count + 1);
        foreach (var cell in cells)
        {
            points.Add(MapToGlobalPosition(cell));
        }

        return points;
    }

    protected void RaiseCellOccupation(int pos) => OnCellOccupation?.Invoke(pos);

    protected void RaiseUnitLeaveCell(int pos) => OnUnitLeaveCell?.Invoke(pos);

    protected void RaiseCellFullOccupation(int pos) => OnCellFullOccupation?.Invoke(pos);

    protected void RaiseCellFullClear(int pos) => OnCellFullClear?.Invoke(pos);

    private static NotSupportedException NoEffects() => new("Cell effects are not implemented for the static pathfinder.");

    private NotSupportedException NoGeometry() => new($"{PathType} grids have no geometry.");

    private int FindNextPosition(int currentPos, int finalPos) => TableTo(finalPos)?.GetNextCase(currentPos) ?? -1;

    /// <summary>
    /// Destinations that were outside the playing area when BuildMap ran have no entry and give
    /// null.
    /// </summary>
    private PathFromMap? TableTo(int destination) => pathToPosition.TryGetValue(destination, out var index) ? pathes[index].Value : null;
}
