/*
 * Fades a widget through its FadeGroup and ties the fade to whether the widget is active and takes
 * taps. Of hides the widget and attaches the tween; FadeIn and FadeOut then run it forwards or
 * backwards, and OnUpdate turns progress into opacity.
 */
namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>A part of the opening scene that fades in and out, and is switched off while it cannot be seen.</summary>
public sealed class FadingPiece : Tween
{
    private readonly FadeGroup group;
    private readonly float enterDelay;

    private FadingPiece(FadeGroup group, float enterDelay) => (this.group, this.enterDelay, Duration) = (group, enterDelay, 0.3f);

    public static FadingPiece Of(Component widget, float delay = 0) => widget.Hidden().As(new FadingPiece(widget.Node.Add<FadeGroup>(), delay));

    public void FadeIn()
    {
        // Switched on before the tween restarts, because an earlier fade-out or Hide has left the
        // widget inactive.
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
        // A finished fade-in must stay visible, so the widget is switched off at the end of a
        // backward run alone.
        if (isFinished && !IsForward)
        {
            SetActive(false);
        }
    }
}
