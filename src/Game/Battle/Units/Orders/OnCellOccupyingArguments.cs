using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Moves the unit's hold to the cell that the room server names.</summary>
public sealed class OnCellOccupyingArguments(int occupyCell) : OrderArgumentBase(MessageType.MUnit.CellOccupy)
{
    public int occupyCell { get; } = occupyCell;
}
