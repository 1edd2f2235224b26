namespace GaleFront.Engine.UI.Widgets;

/// <summary>
/// Moves its content under the pointer, lets it glide on and pulls it back from beyond its ends. Normalised positions run from 0 at the
/// content's left or bottom end to 1 at its right or top.
/// </summary>
public class ScrollView : UiComponent, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IWheelHandler
{
    private const float SpringRate = 14;
    private const float RestSpeed = 4;
    private const float WheelStep = 140;

    /// <summary>The share of its speed that gliding content keeps after a second.</summary>
    private const float Deceleration = 0.05f;

    private Vector2 grabOffset;
    private Vector2 lastPosition;

    /// <summary>Its parent is the window through which it is seen.</summary>
    public RectNode Content { get; set; } = null!;

    public RectNode Viewport => (RectNode)Content.Parent!;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; }

    public bool Inertia { get; set; } = true;

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>How much larger the content is than the viewport.</summary>
    public Vector2 Range => Vector2.Max(Content.Size - Viewport.Size, Vector2.Zero);

    public Vector2 NormalizedPosition => new(HorizontalPosition, VerticalPosition);

    public float HorizontalPosition
    {
        get => GetPosition(0);
        set => SetPosition(0, value);
    }

    public float VerticalPosition
    {
        get => GetPosition(1);
        set => SetPosition(1, value);
    }

    /// <summary>How far the viewport's bottom left corner is from the content's. Content that is too small rests by its pivot.</summary>
    private Vector2 Offset =>
        Viewport.Rect.Min - Content.LocalPosition.XY() - Content.Rect.Min + Vector2.Max(Viewport.Size - Content.Size, Vector2.Zero) * Content.Pivot;

    private Vector2 Overshoot => Offset - Vector2.Clamp(Offset, Vector2.Zero, Range);

    private Vector2 FreeAxes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void StopMovement() => Velocity = Vector2.Zero;

    public virtual void OnPotentialDrag(PointerEvent pointer) => StopMovement();

    public bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return Horizontal == Vertical || Horizontal == way.X > way.Y;
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        IsDragging = true;
        grabOffset = Content.AnchoredPosition - Viewport.ToLocal(pointer.Position - pointer.Delta);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        Content.AnchoredPosition += (Viewport.ToLocal(pointer.Position) + grabOffset - Content.AnchoredPosition) * FreeAxes;

        // The further it is pulled past an end, the less it gives.
        var beyond = Overshoot * FreeAxes;
        var given = beyond / (new Vector2(2) + 4 * Vector2.Abs(beyond) / Vector2.Max(Viewport.Size, Vector2.One));
        Content.AnchoredPosition += beyond - given;
    }

    public virtual void OnEndDrag(PointerEvent pointer) => IsDragging = false;

    public virtual void OnWheel(float notches)
    {
        var step = Vertical ? new Vector2(0, notches) : Horizontal ? new Vector2(-notches, 0) : Vector2.Zero;
        Content.AnchoredPosition += Offset - Vector2.Clamp(Offset + step * WheelStep, Vector2.Zero, Range);
        StopMovement();
    }

    protected override void LateUpdate()
    {
        var seconds = Math.Min(Clock.RealDeltaTime, Clock.MaxDeltaTime);
        if (seconds <= 0)
        {
            return;
        }

        Layouts.Flush();
        if (IsDragging)
        {
            Velocity = Inertia ? Maths.Lerp(Velocity, (Content.AnchoredPosition - lastPosition) / seconds, seconds * 20) : Vector2.Zero;
        }
        else
        {
            Glide(seconds);
        }

        lastPosition = Content.AnchoredPosition;
    }

    protected override void WhenDisabled() => (IsDragging, Velocity) = (false, Vector2.Zero);

    private void Glide(float seconds)
    {
        if (Velocity != Vector2.Zero)
        {
            Content.AnchoredPosition += Velocity * FreeAxes * seconds;
        }

        var beyond = Overshoot;
        var outside = beyond.Length() > 0.01f;
        var spring = beyond.Length() > 0.5f ? 1 - MathF.Exp(-SpringRate * seconds) : 1;
        Velocity *= outside ? (1 - spring) * (1 - spring) : MathF.Pow(Deceleration, seconds);
        if (Velocity.Length() < RestSpeed)
        {
            StopMovement();
        }

        if (outside)
        {
            Content.AnchoredPosition += beyond * spring;
        }
    }

    private float GetPosition(int axis) => Range[axis] > 0 ? Offset[axis] / Range[axis] : 0;

    private void SetPosition(int axis, float position)
    {
        Layouts.Flush();
        Content.AnchoredPosition += Vector2.Zero.WithElement(axis, Offset[axis] - position * Range[axis]);
        Velocity = Velocity.WithElement(axis, 0);
    }
}
