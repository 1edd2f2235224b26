namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>A part of the opening scene that fades in and out, and is switched off while it cannot be seen.</summary>
public sealed class FadingPiece : Tween
{
    private readonly FadeGroup group = new();

    public static FadingPiece Of(Component widget, float delay = 0) => widget.Hidden().As(new FadingPiece { Duration = 0.3f, enterDelay = delay }).Set(piece => piece.With(piece.group));

    private float enterDelay { get; init; }

    public void FadeIn()
    {
        SetActive(true);
        (Delay, group.TakesPointer) = (enterDelay, true);
        Restart();
    }

    public void FadeOut()
    {
        (Delay, group.TakesPointer) = (0, false);
        PlayReverse();
    }

    public void Hide()
    {
        StopAtBeginning();
        SetActive(false);
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        group.Alpha = factor;
        if (isFinished && !IsForward)
            SetActive(false);
    }
}
