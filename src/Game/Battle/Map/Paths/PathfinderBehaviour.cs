using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Paths;

/// <summary>The terrain that one kind of unit may walk on, and the kinds of unit that it may pass whatever their side.</summary>
public sealed class PathfinderBehaviour(
    PathfinderUnitType unitType, CellType[] walkableCellTypes, PathfinderUnitType[] canWalkOverUnits)
{
    public PathfinderUnitType unitType { get; } = unitType;

    // Searches ask for every cell they touch, so the terrain list is kept as a bit set.
    private readonly uint walkable = walkableCellTypes.Aggregate(0u, (set, type) => set | 1u << (int)type);

    public bool CanWalkOn(CellType terrain) => (uint)terrain <= (uint)CellType.Free && (walkable >> (int)terrain & 1) != 0;

    public bool CanWalkOver(PathfinderUnitType other) => Array.IndexOf(canWalkOverUnits, other) >= 0;
}
