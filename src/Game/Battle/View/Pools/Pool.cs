using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.View.Pools;

/// <summary>The idle objects of one type by sid. It only grows, and hands out the longest idle object first.</summary>
/// <param name="holder">The parent of every object that the pool makes.</param>
public sealed class Pool(PoolObjectType poolObjectType, Node holder)
{
    private readonly Dictionary<int, Queue<IPooledObject>> pooledObjects = [];

    public IPooledObject? Pop(int sid)
    {
        if ((PopFromPool(sid) ?? CreateNew(sid)) is not { } item)
        {
            Log.Info($"[Error] Undefined item {sid}");
            return null;
        }

        item.OnPop();
        return item;
    }

    /// <param name="isInit">The object is new, so it has nothing to clean up.</param>
    public void Push(IPooledObject? item, bool isInit)
    {
        if (item is null)
        {
            Log.Info("<color=red>Error.</color> Null item is not push...");
            return;
        }

        if (!pooledObjects.TryGetValue(item.Sid, out var idle))
        {
            pooledObjects[item.Sid] = idle = [];
        }

        idle.Enqueue(item);
        if (!isInit)
        {
            item.OnPush();
        }
    }

    public void PoolPreinit(int sid, int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            if (CreateNew(sid) is { } item)
            {
                Push(item, isInit: true);
            }
        }
    }

    public IPooledObject? PopFromPool(int sid) => pooledObjects.TryGetValue(sid, out var idle) && idle.TryDequeue(out var item) ? item : null;

    /// <summary>Inactive, and in no idle list.</summary>
    public IPooledObject? CreateNew(int sid)
    {
        var template = poolObjectType switch
        {
            PoolObjectType.Unit => PrefabsManager.Instance.GetUnitPrefab(sid),
            PoolObjectType.Effect => PrefabsManager.Instance.GetEffectPrefab(sid),
            PoolObjectType.BonusDropModel => PrefabsManager.Instance.GetBonusDropPrefab((MapBonusDropType)sid),
            _ => null,
        };
        var copy = template?.Invoke().Spawn(holder);
        copy?.SetActive(false);
        return copy?.Get<IPooledObject>();
    }
}
