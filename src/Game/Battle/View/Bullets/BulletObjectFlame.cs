using GaleFront.Game.Battle.View.Pools;

namespace GaleFront.Game.Battle.View.Bullets;

/// <summary>A tongue of flame that flies straight and ends without an impact.</summary>
[TypeForPool(PoolObjectType.Unit)]
public sealed class BulletObjectFlame : FlyingObject
{
    public void InitBullet(Vector3 startPosition, Vector3 finishPosition) => Launch(startPosition, finishPosition);

    protected override void Fly(Vector3 pointOnLine, float progress) => Node.Position = pointOnLine;

    protected override void Arrive() => PoolController.Instance.Push(this);
}
