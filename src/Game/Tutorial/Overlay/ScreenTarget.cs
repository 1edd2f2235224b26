namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>
/// What the overlay points at. It is measured anew in every frame, so a hand or a focus stays on it when a list scrolls, the camera
/// travels or the window is resized.
/// </summary>
public sealed class ScreenTarget
{
    private readonly Func<Vector2?> locate;

    private ScreenTarget(Func<Vector2?> locate) => this.locate = locate;

    /// <summary>In pixels. A target that has gone, or that no camera sees, stays where it was last.</summary>
    public Vector2 Point
    {
        get => field = locate() ?? field;
    }

    /// <summary>The middle of a widget, or a thing in the world.</summary>
    public static implicit operator ScreenTarget(Node node) =>
        new(() => node.IsDestroyed ? null : node is RectNode widget ? widget.WorldRect.Center : OnScreen(node.Position));

    /// <summary>A point of the world.</summary>
    public static implicit operator ScreenTarget(Vector3 worldPosition) => new(() => OnScreen(worldPosition));

    /// <summary>A place on the canvas, in its units and from its middle.</summary>
    public static implicit operator ScreenTarget(Vector2 canvasPosition) =>
        new(() => Screen.Size / 2 + canvasPosition / ManagerUtility.WindowManager.ScreenPositionMultiplier);

    /// <summary>A point of the world that moves.</summary>
    public static ScreenTarget Following(Func<Vector3> worldPosition) => new(() => OnScreen(worldPosition()));

    /// <summary>A place in a widget, in its units and from its middle.</summary>
    public static ScreenTarget Within(RectNode widget, Vector2 offset) => new(() => widget.WorldRect.Center + offset * widget.WorldScale.XY());

    private static Vector2? OnScreen(Vector3 worldPosition) => Camera.Main?.WorldToViewportPoint(worldPosition).XY() * Screen.Size;
}
