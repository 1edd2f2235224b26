/*
 * Searches paths, free cells and firing positions anew on each call, so terrain and units are
 * taken as they stand. Init must come first, since it indexes the walking rules, loads the map and
 * creates the wave search. GetPath goes straight to a cell, or, for an enemy target, builds rings
 * of cells around it and picks a place to fire from. CellOccupation sends units to TakeHalf,
 * TakeFull or Leave, which update the cell before raising events. The searches share their list
 * buffers, so they must not overlap.
 */
using System.Diagnostics;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>The pathfinder of battles: every answer looks at the terrain and the units as they are at the moment of the call.</summary>
public sealed partial class DoubleDynamicPathfinder : BasePathFinder
{
    private const int MaxFreeCellRings = 10;

    /// <summary>
    /// Holds the best path of the current GetPath call, while candidatePath holds the latest search
    /// and is overwritten by the next.
    /// </summary>
    private readonly List<int> pathMap = [];
    private readonly List<int> candidatePath = [];

    // The rings round a cell, one after another, and the index at which each begins.
    private readonly List<int> rings = [];
    /// <summary>
    /// Ring r covers the indexes from ringStarts[r] up to, but not including, ringStarts[r + 1], so
    /// there is one entry more than there are rings.
    /// </summary>
    private readonly List<int> ringStarts = [];

    private Dictionary<PathfinderUnitType, PathfinderBehaviour> pathfinderBehaviours = [];
    private WaveSearch? waves;

    public IReadOnlyList<PathfinderBehaviour> pathfinderBehavioursList { get; init; } = [];

    public override PathFinderType PathfinderType => PathFinderType.DoubleDynamic;

    public override void Init()
    {
        // The rules come before BuildMap, which hands this pathfinder to the map style, because
        // IsCorrectZone answers false without them. Two behaviours for one unit type make
        // ToDictionary throw.
        pathfinderBehaviours = pathfinderBehavioursList.ToDictionary(behaviour => behaviour.unitType);
        BuildMap();
        waves = new WaveSearch(Map);
    }

    /// <summary>
    /// Terrain and the unit type's rule decide here, not the zone value. A type without a rule can
    /// walk nowhere.
    /// </summary>
    public override bool IsCorrectZone(int pos, PathfinderUnitType unitType) =>
        Map.CellAt(pos) is { } cell && pathfinderBehaviours.TryGetValue(unitType, out var behaviour) && behaviour.CanWalkOn(cell.CellType);

    public void SetCellType(Vector3 position, CellType type) => SetCellType(GlobalToMapPosition(position), type);

    public override List<int> GetPathMap(int startPoint, int finalPoint, IUnit? unit)
    {
        Search(startPoint, finalPoint, unit, candidatePath);
        // Returns a copy, because the buffer is reused by the next search.
        return [.. candidatePath];
    }

    public override List<Vector3> GetPath(int startPoint, int finalPoint, IUnit? unit)
    {
        pathMap.Clear();
        // A cell held by an enemy is approached to firing range instead of entered. Without a unit
        // there is no side to compare, so the plain search is used.
        if (unit != null && IsPositionEnemy(finalPoint, unit.Info.Fraction, unit.Info.PathfinderType))
        {
            SearchFiringPosition(startPoint, finalPoint, unit);
        }
        else if (IsCorrectZone(finalPoint, TypeOf(unit)))
        {
            Search(startPoint, finalPoint, unit, pathMap);
        }

        return Placed(pathMap);
    }

    public override int GetNearestFreePosition(int pos, Vector3 directionToStartFrom, IUnit? unit)
    {
        var sector = WaveSearch.GetBeginPointForWaves(WaveSearch.AngleFromWest(directionToStartFrom));
        var neighbours = Map.NeighboursOf(pos);
        // Cells at the border have fewer neighbours, so the sector can lie past the end of the
        // list: sector 4 with three neighbours becomes -1, which means no preferred start.
        return GetNearestFreePosition(pos, sector < neighbours.Count ? neighbours[sector] : -1, unit);
    }

    public override int GetNearestFreePosition(int pos, int startCell, IUnit? unit)
    {
        if (Map.CellAt(pos) is not { } centre)
        {
            return 0;
        }

        var unitType = TypeOf(unit);
        if (centre.OccupiedByUnit == unit || IsPositionFreeFully(pos, unitType))
        {
            return pos;
        }

        // Here the buffer is both the queue and the record of cells already seen; ringStarts is
        // not used.
        rings.Clear();
        rings.Add(pos);
        AddToRing(centre.GetNeighbors(startCell), except: pos);

        for (int round = 0, first = 1; round < MaxFreeCellRings; round++)
        {
            // The end is fixed before the loop, so cells appended by SpreadThroughFriends wait for
            // the next round and nearer cells are tried first.
            var end = rings.Count;
            for (var i = first; i < end; i++)
            {
                var cell = rings[i];
                // Cell 0 is skipped because it stands for "no cell", which is also what 0 means as
                // this method's result.
                if (cell != 0 && IsCorrectZone(cell, unitType) && (Occupant(cell) is not { } occupant || occupant == unit))
                {
                    return cell;
                }

                SpreadThroughFriends(cell, unitType, unit);
            }

            first = end;
        }

        return 0;
    }

    /// <summary>
    /// The base method is not called, so OnCellOccupationChanged is not raised and the cells
    /// themselves keep the occupants.
    /// </summary>
    public override void CellOccupation(int pos, bool isOccupation, IUnit unit)
    {
        if (!IsCorrectZone(pos, unit.Info.PathfinderType) || Map.CellAt(pos) is not { } cell)
        {
            return;
        }

        switch (unit.Info.CellOccupationType)
        {
            case CellOccupationType.HalfOccupation when isOccupation:
                TakeHalf(cell, unit);
                break;
            case CellOccupationType.FullOccupation when isOccupation:
                TakeFull(cell, unit);
                break;
            // Entering is caught by the cases above, so this one handles leaving for both kinds of
            // unit.
            case CellOccupationType.HalfOccupation or CellOccupationType.FullOccupation:
                Leave(cell, unit);
                break;
        }
    }

    public override void AddCellEffect(int targetCell, ICellEffect cellEffect)
    {
        // A refreshed duplicate returns false and must not be activated again. Cell 0 and cells
        // off the map yield null and are ignored.
        if (UsableCell(targetCell)?.AddCellEffect(cellEffect) == true)
        {
            cellEffect.Activate();
        }
    }

    public override void RemoveCellEffect<T>(int targetCell, T cellEffectToRemove) =>
        UsableCell(targetCell)?.RemoveCellEffect(cellEffectToRemove);

    /// <summary>
    /// With a lone half unit, both properties return that unit, so the cell does not count as fully
    /// occupied.
    /// </summary>
    private static bool HasFullOccupant(ICell cell) => cell.OccupiedByUnit is { } first && first != cell.HalfOccupiedByUnit;

    private void TakeHalf(ICell cell, IUnit unit)
    {
        // The half slot has room for one unit; a second is turned away without an event.
        if (cell.HalfOccupiedByUnit == null)
        {
            cell.HalfOccupiedByUnit = unit;
            cell.AddUnitToCell(unit, CellOccupationType.HalfOccupation);
            RaiseCellOccupation(cell.Cellindex);
        }
    }

    private void TakeFull(ICell cell, IUnit unit)
    {
        // Must be read before the unit is added, as afterwards the cell would already have a full
        // occupant.
        var isFirst = !HasFullOccupant(cell);
        cell.AddUnitToCell(unit, CellOccupationType.FullOccupation);
        RaiseCellOccupation(cell.Cellindex);
        if (isFirst)
        {
            RaiseCellFullOccupation(cell.Cellindex);
        }
    }

    private void Leave(ICell cell, IUnit unit)
    {
        // A unit that was refused the half slot leaves too, and must not empty it for its holder.
        if (cell.HalfOccupiedByUnit == unit)
        {
            cell.HalfOccupiedByUnit = null;
        }

        var wasFull = unit.Info.CellOccupationType == CellOccupationType.FullOccupation;
        cell.RemoveUnitFromCell(unit);
        RaiseUnitLeaveCell(cell.Cellindex);
        if (cell.OccupiedByUnit == null)
        {
            RaiseCellFullClear(cell.Cellindex);
        }
        else if (wasFull && HasFullOccupant(cell))
        {
            // When one of two full units leaves, the other still holds the cell, so full
            // occupation is announced again. If just a half unit remains, neither this event nor
            // the clear event is raised.
            RaiseCellFullOccupation(cell.Cellindex);
        }
    }

    private float AngleToStart(int start, int final) => WaveSearch.AngleFromWest(MapToGlobalPosition(start) - MapToGlobalPosition(final));

    private void Search(int start, int final, IUnit? unit, List<int> path)
    {
        var began = debugPathfinder ? Stopwatch.GetTimestamp() : 0;
        var walker = new Walker(unit, pathfinderBehaviours.GetValueOrDefault(TypeOf(unit)));
        waves?.Find(start, final, AngleToStart(start, final), walker, path);
        if (debugPathfinder)
        {
            Log.Info($"Path search took {Stopwatch.GetTimestamp() - began} ticks");
        }
    }

    /// <summary>Finds the shortest way to a free cell at the unit's range from the target, or nearer when friends crowd that ring.</summary>
    private void SearchFiringPosition(int start, int target, IUnit unit)
    {
        // Half a turn reverses the direction, from target-to-start into start-to-target.
        var sector = WaveSearch.GetBeginPointForWaves(AngleToStart(start, target) + 180f);
        // The cast cuts off fractions, so a range of 3.7 builds three rings.
        BuildRings(target, (int)unit.Stats.GetStatValue(StatType.Range), sector);

        var from = HexCoordinates.FromIndex(start, Map.Width);
        // Starts at the outermost ring. Three full rings give starts 0, 6, 18 and 36, four
        // entries, so the first ring tried is number 2.
        for (var ring = ringStarts.Count - 2; ring >= 0; ring--)
        {
            var holdsFriend = false;
            for (var i = ringStarts[ring]; i < ringStarts[ring + 1]; i++)
            {
                var cell = rings[i];
                if (Occupant(cell) is { } occupant)
                {
                    holdsFriend |= occupant.Info.Fraction == unit.Info.Fraction;
                }
                else if (IsCorrectZone(cell, unit.Info.PathfinderType)
                    && BeatsBest(from.DistanceTo(HexCoordinates.FromIndex(cell, Map.Width))))
                {
                    // The distance in hexagons is the least a path can take, so cells that cannot
                    // beat the best are spared a search: with a best of 5 steps, a cell 5 away is
                    // skipped.
                    Search(start, cell, unit, candidatePath);
                    if (BeatsBest(candidatePath.Count))
                    {
                        pathMap.Clear();
                        pathMap.AddRange(candidatePath);
                    }
                }
            }

            // A nearer ring is tried only if this one gave no path and a friend stands on it;
            // otherwise the search ends, perhaps with an empty path.
            if (pathMap.Count > 0 || !holdsFriend)
            {
                return;
            }
        }
    }

    /// <summary>
    /// Zero steps means no path or the start itself and does not count. Equal lengths do not win,
    /// so the cell met first is kept.
    /// </summary>
    private bool BeatsBest(int steps) => steps > 0 && (pathMap.Count == 0 || steps < pathMap.Count);

    private void BuildRings(int centre, int range, int sector)
    {
        rings.Clear();
        ringStarts.Clear();
        ringStarts.Add(0);

        var around = View(centre, sector);
        for (var i = 0; i < around.Count; i++)
        {
            // Alternates between both ends of the circle, so the cells spread to either side of
            // the first: six neighbours are taken in the order 0, 5, 1, 4, 2, 3.
            rings.Add(around[i % 2 == 0 ? i / 2 : around.Count - 1 - i / 2]);
        }

        ringStarts.Add(rings.Count);
        for (var ring = 1; ring < range; ring++)
        {
            // Walks the previous ring alone, as its bounds are fixed while new cells are appended
            // behind it.
            for (var i = ringStarts[ring - 1]; i < ringStarts[ring]; i++)
            {
                AddToRing(View(rings[i], sector), except: centre);
            }

            // No new cells means the reachable map is used up; returning here avoids recording an
            // empty ring.
            if (rings.Count == ringStarts[ring])
            {
                return;
            }

            ringStarts.Add(rings.Count);
        }
    }

    private IReadOnlyList<int> View(int cell, int sector) => Map.CellAt(cell)?.GetNeighbors(sector, clockwise: true) ?? [];

    /// <summary>
    /// Uses up the list before returning, as a rotated neighbour list is valid only until the next
    /// such query.
    /// </summary>
    private void AddToRing(IReadOnlyList<int> cells, int except)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            if (cells[i] != except && !rings.Contains(cells[i]))
            {
                rings.Add(cells[i]);
            }
        }
    }

    private void SpreadThroughFriends(int cell, PathfinderUnitType unitType, IUnit? unit)
    {
        var neighbours = Map.NeighboursOf(cell);
        for (var i = 0; i < neighbours.Count; i++)
        {
            var next = neighbours[i];
            // Cells held by friends are added so the search can pass beyond them, but those held
            // by enemies are not. Without a unit, occupied cells are left out altogether.
            if (IsCorrectZone(next, unitType) && !rings.Contains(next)
                && (Occupant(next) is not { } occupant || occupant.Info.Fraction == unit?.Info.Fraction))
            {
                rings.Add(next);
            }
        }
    }
}
