/*
 * Runs two streaks of light over a button by means of two routines that start each other.
 * WhenEnabled starts SweepFlare, which starts SweepLight part of the way through; SweepLight waits
 * after its sweep and then starts SweepFlare again. With the default times the light sets off
 * about 0.21 seconds after the flare, and the next flare about 3.4 seconds after that.
 */
namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>A flare and then a light sweep across a button, over and over.</summary>
public sealed class BattleButtonSlidingEffect : Component
{
    public Image flare = null!;
    public Image highlight = null!;
    public float FlareStartPosition;
    public float FlareEndPosition;
    public float LightStartPosition;
    public float LightEndPosition;
    public float FlareSlidingTime = 0.7f;
    public float LightSlidingTime = 0.9f;
    public float waitingTime = 2.5f;

    /// <summary>The share of the flare's run after which the light follows.</summary>
    public float delayStart = 0.3f;

    /// <summary>An overlay for the face of a button of this width.</summary>
    public static BattleButtonSlidingEffect Build(float width)
    {
        // Places the ends of the run outside the face, where the clip mask hides the streaks. A
        // width of 400 gives a run from -360 to 360.
        var reach = width / 2 + 160;
        var effect = Kit.Widget<BattleButtonSlidingEffect>(effect =>
        [
            Streak(56, 0.55f).Into(out effect.flare),
            Streak(160, 0.35f).Into(out effect.highlight),
        ]);
        effect.FlareStartPosition = effect.LightStartPosition = -reach;
        effect.FlareEndPosition = effect.LightEndPosition = reach;
        return effect.With(new ClipMask()).Fill(new Insets(16, 4, 16, 12));

        Image Streak(float thickness, float alpha) =>
            Kit.Image("ui_shine").Size(thickness, 320).Rotated(-20).Tinted(Color.White.WithAlpha(alpha)).At(Anchor.Center, -reach);
    }

    // The sweeps end when the button is hidden, so they start again with it.
    protected override void WhenEnabled()
    {
        // Puts the light back at its start, since it may have been stopped halfway and doesn't
        // move until the flare is under way.
        Place(highlight, LightStartPosition, LightEndPosition, 0);
        StartRoutine(SweepFlare());
    }

    private static void Place(Image image, float start, float end, float progress)
    {
        image.Node.LocalPosition = image.Node.LocalPosition with { X = Maths.Lerp(start, end, progress) };
        image.Highlight = progress;
    }

    private IEnumerator<Wait> SweepFlare()
    {
        var lightFollows = false;
        for (var timer = 0f; timer < FlareSlidingTime;)
        {
            var progress = timer / FlareSlidingTime;
            Place(flare, FlareStartPosition, FlareEndPosition, progress);
            timer += Clock.DeltaTime;
            yield return Wait.Frame;

            // Keep delayStart well below 1: the loop ends before progress gets there, and only
            // SweepLight starts the next round.
            if (!lightFollows && progress >= delayStart)
            {
                lightFollows = true;
                StartRoutine(SweepLight());
            }
        }

        flare.Highlight = 0;
    }

    private IEnumerator<Wait> SweepLight()
    {
        for (var timer = 0f; timer < LightSlidingTime;)
        {
            // Fast at first and slowing towards the end: at half the time the light has covered
            // 0.75 of its way.
            Place(highlight, LightStartPosition, LightEndPosition, 1 - MathF.Pow(timer / LightSlidingTime - 1, 2));
            timer += Clock.DeltaTime;
            yield return Wait.Frame;
        }

        highlight.Highlight = 0;
        yield return Wait.Seconds(waitingTime);
        StartRoutine(SweepFlare());
    }
}
