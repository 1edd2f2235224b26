namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>Darkens the screen round one circle, with a frame and an arrow on it. It blocks nothing.</summary>
public sealed class TutorialFocusManager : Component
{
    /// <summary>In percent, as is the speed, which counts frames.</summary>
    private const int shadeOpacity = 62;
    private const int shadeTransferSpeed = 4;

    /// <summary>The arrow's tip, in diameters above the middle.</summary>
    private const float ArrowHeight = 0.43f;
    private const float ArrowRoom = 130;

    private Node holder = null!;
    private RectNode focusHolder = null!;
    private RectNode arrowHolder = null!;
    private FocusShade shadeImage = null!;
    private Tween arrowTweenAlpha = null!;
    private Tween frameTweenAlpha = null!;
    private Tween frameTweenScale = null!;
    private Routine? change;
    private ScreenTarget? shownTarget;
    private int currentShadeOpacity;

    /// <summary>What is in focus or about to be; null once it is told to hide.</summary>
    public ScreenTarget? Target { get; private set; }

    /// <summary>In canvas units.</summary>
    public float Diameter { get; private set; }

    /// <summary>Off while something else points at the same place.</summary>
    public bool ShowsArrow
    {
        get => arrowHolder.ActiveSelf;
        set => arrowHolder.SetActive(value);
    }

    public static TutorialFocusManager Build() => Kit.Widget<TutorialFocusManager>(focus =>
    [
        Kit.Box(
                Kit.Widget(focus.shadeImage = new FocusShade { Color = Color.Black.WithAlpha(0) }).Fill(),
                Kit.Box(Kit.Image("tutorial_focus").Fill(-28), Kit.Image("tutorial_focus_ticks").Fill(-28).Spinning(20)).Fill().Named("Frame")
                    .With(new FadeGroup()).With(focus.frameTweenAlpha = new TweenAlpha { From = 0, Duration = Theme.EaseTime })
                    .With(focus.frameTweenScale = new TweenScale(1.5f, 1) { Duration = 0.35f, Curve = Curve.EaseOut }),
                Kit.Box(TutorialMessage.BobbingArrow()).Size(0, 0).Into(out focus.arrowHolder)
                    .With(new FadeGroup()).With(focus.arrowTweenAlpha = new TweenAlpha { From = 0, Duration = 0.12f }))
            .Into(out focus.focusHolder).Into(out focus.holder).Hidden(),
    ]).Fill();

    public void ActivateFocusAreaOnUI(RectNode widget, float diameter) => ActivateFocusArea(widget, diameter);

    /// <param name="target">A point or a node of the world, or a widget.</param>
    public void ActivateFocusArea(ScreenTarget target, float diameter)
    {
        StopRoutine(change);
        Target = target;
        Diameter = diameter;
        change = StartRoutine(Activate(target, diameter));
    }

    public void Hide()
    {
        StopRoutine(change);
        Target = null;
        change = holder.ActiveSelf ? StartRoutine(Deactivate(switchOff: true)) : null;
    }

    protected override void LateUpdate()
    {
        if (shownTarget is not { Point: var point })
        {
            return;
        }

        focusHolder.Position = new Vector3(point, 0);
        var reach = focusHolder.Height * ArrowHeight;
        var room = new Vector2(point.X, Screen.Height - point.Y) / Node.WorldScale.XY() - new Vector2(reach);

        // Over a side button the arrow would seem to point at the next one up, so there it comes from the right.
        var (side, angle) = room.X < ArrowRoom ? (Vector2.UnitX, -90) : room.Y < ArrowRoom ? (-Vector2.UnitY, 180) : (Vector2.UnitY, 0);
        arrowHolder.AnchoredPosition = side * reach;
        arrowHolder.LocalEulerAngles = new Vector3(0, 0, angle);
    }

    private IEnumerator<Wait> Activate(ScreenTarget target, float diameter)
    {
        if (holder.ActiveSelf)
        {
            yield return Wait.For(Deactivate(switchOff: false));
        }

        holder.SetActive(true);
        shownTarget = target;
        focusHolder.Size = new Vector2(diameter);
        frameTweenAlpha.Restart();
        frameTweenScale.Restart();
        arrowTweenAlpha.Restart();
        yield return Wait.For(TransferShade(shadeOpacity));
    }

    private IEnumerator<Wait> Deactivate(bool switchOff)
    {
        arrowTweenAlpha.PlayReverse();
        yield return Wait.RealSeconds(arrowTweenAlpha.Duration);

        frameTweenAlpha.PlayReverse();
        yield return Wait.For(TransferShade(0));

        shownTarget = null;
        holder.SetActive(!switchOff);
    }

    private IEnumerator<Wait> TransferShade(int opacity)
    {
        while (Math.Abs(opacity - currentShadeOpacity) > shadeTransferSpeed + 1)
        {
            SetShade(currentShadeOpacity + Math.Sign(opacity - currentShadeOpacity) * shadeTransferSpeed);
            yield return Wait.Frame;
        }

        SetShade(opacity);
    }

    private void SetShade(int opacity)
    {
        currentShadeOpacity = opacity;
        shadeImage.Alpha = opacity / 100f;
    }
}
