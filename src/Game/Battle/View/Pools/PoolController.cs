using System.Reflection;
using GaleFront.Game.Battle.Core;

namespace GaleFront.Game.Battle.View.Pools;

/// <summary>The pools of one battle, one for each type that is asked for. What is given back as one type is never handed out as another.</summary>
public sealed class PoolController : Component
{
    private static PoolController? _instance;

    private readonly Dictionary<Type, Pool> poolsForPawns = [];

    public static PoolController Instance => _instance.IsAlive() ? _instance : _instance = BattleManager.Obtain<PoolController>();

    /// <summary>An object for the caller to place and set up, or null when the sid has no template.</summary>
    public T? Pop<T>(int sid) where T : class, IPooledObject => CheckPools<T>().Pop(sid) as T;

    public void Push<T>(T? item) where T : class, IPooledObject => CheckPools<T>().Push(item, isInit: false);

    public void PoolPreinit<T>(int sid, int amount) where T : class, IPooledObject => CheckPools<T>().PoolPreinit(sid, amount);

    public Pool CheckPools<T>()
    {
        if (poolsForPawns.TryGetValue(typeof(T), out var pool))
        {
            return pool;
        }

        var declared = typeof(T).GetCustomAttribute<TypeForPoolAttribute>()
            ?? throw new InvalidOperationException($"{typeof(T).Name} declares no kind of pool.");
        return poolsForPawns[typeof(T)] = new Pool(declared.poolObjectType, Node);
    }
}
