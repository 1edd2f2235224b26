using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>The room server's word on where a unit is, where it heads and whom it chases.</summary>
public sealed class OnMoveToPositionArguments(Vector3 currentPosition, Vector3 moveToPosition, IUnit? chaseTarget, List<Vector3> pathPoints)
    : OrderArgumentBase(MessageType.MUnit.MoveToPosition)
{
    public Vector3 currentPosition { get; } = currentPosition;
    public Vector3 moveToPosition { get; } = moveToPosition;
    public IUnit? chaseTarget { get; } = chaseTarget;
    public List<Vector3> pathPoints { get; } = pathPoints;
}
