namespace GaleFront.Game.Battle.View.Pools;

/// <summary>A battle object that is taken from a pool and given back to it.</summary>
public interface IPooledObject
{
    /// <summary>The key under which the object waits while idle.</summary>
    int Sid { get; }

    PoolObjectType PoolObjectType { get; }

    void OnPop();
    void OnPush();
}
