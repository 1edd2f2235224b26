using GaleFront.Game.Battle.View.Pools;

namespace GaleFront.Game.Battle.View.Bullets;

/// <summary>A pooled object that is made from a unit template and only needs switching on and off.</summary>
public abstract class BaseObject : Component, IPooledObject
{
    public int Sid { get; init; }

    public PoolObjectType PoolObjectType => PoolObjectType.Unit;

    public void OnPop() => SetActive(true);

    public virtual void OnPush() => SetActive(false);
}
