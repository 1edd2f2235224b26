/*
 * Gives access to the battle's pool. Pop yields null, so callers must be ready to build the object
 * themselves.
 */
namespace GaleFront.Game.StandIns;

public sealed class PoolController : Component
{
    public static PoolController Instance => BattleManager.Obtain<PoolController>();
    public T? Pop<T>(int sid) where T : class => null;
    public void Push(IPooledObject pooled) { }
}
