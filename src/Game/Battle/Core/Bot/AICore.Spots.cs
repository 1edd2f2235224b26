using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Core.Bot;

// Distances are path lengths, so a cell that cannot be reached counts as near.
public sealed partial class AICore
{
    private const int NoCell = 0;

    private List<Spot> spots = [];
    private int closestSpot = -1;

    /// <summary>The nearest cell of the spot whose first cell is nearest, as infantry would walk whatever the unit type.</summary>
    public int FindClosestSpot(int currentPosition, PathfinderUnitType unitType) => SpotCells()
        .MinBy(cells => Distance(currentPosition, cells[0]))
        ?.MinBy(cell => Distance(currentPosition, cell)) ?? NoCell;

    /// <summary>Whether the unit stands on a spot and is not just passing over it.</summary>
    public bool UnitIsCapturingPoint(IUnit unit) => IsSpotCell(unit.Move.CurrentCell) && IsSpotCell(unit.Move.FinalCell);

    /// <summary>The number of enemy squads near the cell.</summary>
    public int CheckIfEnemyIsCloseToSpot(int spotPosition) => unitsController.GetOtherUnits(fraction)
        .Count(unit => UnitIsSquad(unit) && Distance(unit.Move.CurrentCell, spotPosition, unit) < dangerDistanceToSpot);

    /// <summary>The index of the spot under the unit; 0 also stands for none.</summary>
    public int GetSpotUnitIsStandingOn(IUnit unit) =>
        coreSpots.FirstOrDefault(spot => spot.SpotPosition.Contains(unit.Move.CurrentCell))?.Id ?? 0;

    private int Distance(int from, int to, IUnit? unit = null) => PathFinder.GetPathMap(from, to, unit).Count;

    private IUnit? UnitOn(int cell) => PathFinder.GetUnitInPosition(cell, CellOccupationType.NotDefined);

    private bool IsSpotCell(int cell) => coreSpots.Any(spot => spot.SpotPosition.Contains(cell));

    private IEnumerable<List<int>> SpotCells() => coreSpots.Select(spot => spot.SpotPosition).Where(cells => cells.Count > 0);

    private void SortSpotsByDistance()
    {
        spots = [.. SpotCells().Select(Ranked).OrderBy(spot => Distance(startPosition, spot.GetPoint(0)))];
        closestSpot = spots.FirstOrDefault()?.GetPoint(0) ?? -1;

        Spot Ranked(List<int> cells)
        {
            var spot = new Spot();
            spot.SetPoints([.. cells.OrderBy(cell => Distance(startPosition, cell))]);
            return spot;
        }
    }
}
