using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Ends a drag with the path to show.</summary>
public sealed class OnEndDragArguments(List<Vector3> drawPath) : OrderArgumentBase(MessageType.MUnit.EndDrag)
{
    public List<Vector3> drawPath { get; } = drawPath;
}
