/*
 * Drives an image's fill from one amount to another in a routine that waits out startDelay and
 * then steps once a frame; disabling the component stops it and puts the fill back to from.
 */
namespace GaleFront.Game.UI.Framework.Tweens;

/// <summary>Fills or empties an image at an even pace, in game time.</summary>
public sealed class TweenImageFill : Component
{
    public bool playOnAwake;
    public float startDelay;
    public float from;
    public float to = 1;
    public Image image = null!;

    /// <summary>Seconds from empty to full.</summary>
    public float animationTime = 0.3f;

    public void PlayAnimation()
    {
        image.FillAmount = from;
        StartRoutine(Run());
    }

    public void StopAnimation()
    {
        image.FillAmount = from;
        StopAllRoutines();
    }

    public void PlayInstantly() => image.FillAmount = to;

    protected override void WhenEnabled()
    {
        if (playOnAwake)
        {
            PlayAnimation();
        }
    }

    protected override void WhenDisabled() => StopAnimation();

    private IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(startDelay);
        // MoveTowards doesn't pass its goal, so the exact comparison can end the loop. Going from
        // 0.25 to 0.75 with an animationTime of 0.3 takes about 0.15 seconds.
        while ((image.FillAmount = Maths.MoveTowards(image.FillAmount, to, Clock.DeltaTime / animationTime)) != to)
        {
            yield return Wait.Frame;
        }
    }
}
