using GaleFront.Game.Battle.Units;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>A square cell. It has terrain and neighbours but holds neither units nor effects, so no battle is fought on it.</summary>
public sealed class QuadCell : GridCell
{
    private (int Column, int Row) coordinates;

    public override IUnit? OccupiedByUnit => null;

    public override IReadOnlyList<IUnit> AllUnitsInCell => throw HoldsNothing();

    public override (int X, int Y, int Z) Coordinates => (coordinates.Column, 0, coordinates.Row);

    public override void AddUnitToCell(IUnit unit, CellOccupationType occupationType) => throw HoldsNothing();

    public override void RemoveUnitFromCell(IUnit unit) => throw HoldsNothing();

    public override bool AddCellEffect(ICellEffect cellEffect) => throw HoldsNothing();

    public override void RemoveCellEffect<T>(T cellEffectToRemove) => throw HoldsNothing();

    protected override void Place(int column, int row) => coordinates = (column, row);

    private static NotSupportedException HoldsNothing() => new("Units and effects are not implemented for square cells.");
}
