/*
 * Gives its node a fade when created, and a growth unless fromScale is 1, then restarts them at
 * each enabling; Finish jumps to their end.
 */
namespace GaleFront.Game.UI;

/// <summary>Fades and grows its node into place each time it is shown.</summary>
public sealed class Entrance(float fromScale, float delay) : Component
{
    private TweenAlpha fade = null!;
    private TweenScale? growth;

    public void Finish()
    {
        fade.StopAtEnd();
        growth?.StopAtEnd();
    }

    protected override void WhenCreated()
    {
        Node.GetOrAdd<FadeGroup>();
        fade = Node.Add(new TweenAlpha { From = 0, Duration = Theme.EaseTime, Delay = delay, Curve = Curve.EaseOut });
        if (fromScale != 1)
        {
            // Rests at the scale found here: 0.5 with a fromScale of 0.88 grows from 0.44.
            growth = Node.Add(new TweenScale { From = Node.LocalScale * fromScale, To = Node.LocalScale, Duration = Theme.EaseTime, Delay = delay, Curve = Curve.EaseOutBack });
        }
    }

    protected override void WhenEnabled()
    {
        fade.Restart();
        growth?.Restart();
    }
}
