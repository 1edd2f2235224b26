/*
 * Steps an Image through a list of sprites at a given rate, once or in a loop. Play starts the
 * routine Run, on request or on enabling, and Stop or disabling ends it.
 */
namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>Plays a list of pictures in the image on its node.</summary>
public sealed class ImageAnimator : Component
{
    public List<Sprite> spritesList = [];
    public float Fps = 30;
    public float StartDelay;
    public bool RandomizeStartingIndex;
    public bool PlayOnEnable = true;
    public bool LoopAnimation = true;

    /// <summary>Between two loops the last picture stays for twice this long.</summary>
    public float LoopInterval;

    private Routine? run;

    /// <summary>
    /// Does nothing on an inactive node or with an empty list. A call during a run starts it over.
    /// </summary>
    public void Play()
    {
        if (!Node.ActiveInHierarchy || spritesList.Count == 0)
        {
            return;
        }

        Stop();
        run = StartRoutine(Run(RandomizeStartingIndex ? Rng.Cosmetic.Next(spritesList.Count) : 0));
    }

    /// <summary>The image keeps the picture that it shows.</summary>
    public void Stop() => StopRoutine(run);

    protected override void WhenEnabled()
    {
        if (PlayOnEnable)
        {
            Play();
        }
    }

    protected override void WhenDisabled() => Stop();

    private IEnumerator<Wait> Run(int index)
    {
        var image = Require<Image>();
        yield return Wait.Seconds(StartDelay);
        image.Sprite = spritesList[index];
        // An index equal to the count means that the pass is over, which ends the routine unless
        // it loops. A random start holds for the first pass only, as later ones begin at 0.
        for (var time = 0f; index < spritesList.Count || LoopAnimation;)
        {
            time += Clock.DeltaTime;
            if (index < spritesList.Count && time > 1 / Fps)
            {
                // Keeps the surplus time, so the rate stays even when frames are uneven.
                time -= 1 / Fps;
                image.Sprite = spritesList[index++];
            }
            else if (index >= spritesList.Count && time > LoopInterval)
            {
                yield return Wait.Seconds(LoopInterval);
                (time, index) = (0, 0);
            }

            yield return Wait.Frame;
        }
    }
}
