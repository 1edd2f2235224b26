using GaleFront.Game.Battle.Hud.Gestures;

namespace GaleFront.Game.Battle.View.Cameras;

/// <summary>
/// Keeps the whole field in the far view whatever the window's shape. The maps are framed for 16:9: a wider window shows more country at the
/// sides, and a narrower one opens the lens to keep the field's width.
/// </summary>
public sealed class FieldFraming : Component
{
    public const float WideScreenFieldOfView = 30;

    private const float WideScreen = 16f / 9;

    public required Camera camera;
    public required GameCamera gameCamera;

    protected override void WhenEnabled() => Frame();

    protected override void LateUpdate() => Frame();

    private void Frame()
    {
        // The far stop is further back in a battle that began on a tablet's screen.
        var root = gameCamera.cameraRootTransform;
        var toGround = root.Position.Y / MathF.Max(-root.Forward.Y, 0.1f);
        var nearness = MathF.Max(toGround - gameCamera.ipadZoomOffset, 1) / MathF.Max(toGround + gameCamera.maxZoom, 1);
        var halfHeight = MathF.Tan(WideScreenFieldOfView / 2 * Maths.DegToRad) * nearness * MathF.Max(WideScreen / Screen.Aspect, 1);
        camera.FieldOfView = 2 * MathF.Atan(halfHeight) * Maths.RadToDeg;
    }
}
