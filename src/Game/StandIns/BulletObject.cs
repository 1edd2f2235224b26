/*
 * Builds a bullet as a pooled component on a new node, keeping its sid.
 */
namespace GaleFront.Game.StandIns;

[TypeForPool(PoolObjectType.Unit)]
public sealed class BulletObject : Component, IPooledObject
{
    public float speed { get; set; }
    public int Sid { get; init; }
    public PoolObjectType PoolObjectType => PoolObjectType.Unit;
    public static BulletObject Build(int sid, string model, EffectType impact, string hitSound, bool vibrate) => new Node(model).Add(new BulletObject { Sid = sid });
    /// <summary>
    /// Hands the bullet to the pool at once, so the start, finish and amplitude play no part.
    /// </summary>
    public void InitBullet(Vector3 start, Vector3 finish, bool isBalistic, float amplitude) => PoolController.Instance.Push(this);
    public void OnPop() { }
    public void OnPush() { }
}
