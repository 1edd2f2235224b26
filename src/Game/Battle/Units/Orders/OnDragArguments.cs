using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Reports the cell under the finger that drags the unit.</summary>
public sealed class OnDragArguments(int finalCell) : OrderArgumentBase(MessageType.MUnit.Drag)
{
    public int finalCell { get; } = finalCell;
}
