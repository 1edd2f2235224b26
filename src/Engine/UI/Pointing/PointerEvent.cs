namespace GaleFront.Engine.UI.Pointing;

/// <summary>The state of the pointer, as handlers get it. Positions are screen pixels. The one instance changes from frame to frame.</summary>
public sealed class PointerEvent
{
    public Vector2 Position => Input.PointerPosition;

    public Vector2 Delta => Input.PointerDelta;

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The topmost node under the pointer.</summary>
    public Node? Hit { get; internal set; }

    public bool IsDragging { get; internal set; }
}
