using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Puts a landing unit on a cell at once.</summary>
public sealed class OnTeleportArguments(int finalCell) : OrderArgumentBase(MessageType.MUnit.Teleport)
{
    public int finalCell { get; } = finalCell;
}
