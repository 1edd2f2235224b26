namespace GaleFront.Engine.UI.Widgets;

/// <summary>Calls back when it is tapped. With all below it, it sinks while held, lights under the pointer and greys when not interactable.</summary>
public class Button : UiComponent, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPaintModifier
{
    private const float PressTime = 0.07f;
    private const float PressDepth = 0.05f;
    private const float HoverLight = 0.08f;

    private float changedAt = float.NegativeInfinity;

    /// <summary>The whole click event, as a value: add to it, or keep it, put in another and put it back later.</summary>
    public Action? OnClick { get; set; }

    public bool Interactable { get; set; } = true;

    /// <summary>Off for a tap area that should not look like a button, such as the shade behind a dialog.</summary>
    public bool ShowsFeedback { get; set; } = true;

    /// <summary>The sound group played by a click, if any.</summary>
    public string? Sound { get; set; }

    public bool IsPressed { get; private set; }

    public void OnPointerDown(PointerEvent pointer) => SetPressed(Interactable);

    public void OnPointerUp(PointerEvent pointer) => SetPressed(false);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!Interactable)
        {
            return;
        }

        if (Sound is not null)
        {
            Sounds.Play(Sound);
        }

        Clicked();
    }

    public void Modify(ref PaintState state)
    {
        if (!ShowsFeedback)
        {
            return;
        }

        if (!Interactable)
        {
            state.Grey = 1;
        }

        if (Interactable && UiPointer.Hovered?.GetInParents<IPointerClickHandler>() == this)
        {
            state.Highlight += HoverLight;
        }

        var progress = Maths.Clamp01((Clock.RealTime - changedAt) / PressTime);
        if ((IsPressed ? progress : 1 - progress) is > 0 and var depth)
        {
            state.Transform = Matrix4x4.CreateScale(1 - PressDepth * depth, Node.TransformPoint(new Vector3(RectNode.Rect.Center, 0))) * state.Transform;
        }
    }

    protected virtual void Clicked() => OnClick?.Invoke();

    protected override void WhenDisabled() => IsPressed = false;

    private void SetPressed(bool pressed)
    {
        if (pressed != IsPressed)
        {
            (IsPressed, changedAt) = (pressed, Clock.RealTime);
        }
    }
}
