/*
 * Exposes the touch callbacks and one shared battle camera; the pointer never counts as being over
 * the UI.
 */
namespace GaleFront.Game.StandIns;

public sealed class GameCamera : Component
{
    private static GameCamera? instance;

    public Action<IReadOnlyList<RayHit>, Vector3>? OnTouchStart;
    public Action<IReadOnlyList<RayHit>, Vector3>? OnTouchUnitsAndGround;
    public Action<RayHit>? OnTouchStartDrag;
    public Action<RayHit>? OnTouchDrag;
    public Action<RayHit>? OnTouchDragEnd;

    /// <summary>
    /// Searches the scenes again when the cached camera is no longer alive, so a stale one is not
    /// returned.
    /// </summary>
    public static GameCamera Instance => instance.IsAlive() ? instance : instance = Scenes.Find<GameCamera>()!;

    public bool IsPointerOverUI() => false;
}
