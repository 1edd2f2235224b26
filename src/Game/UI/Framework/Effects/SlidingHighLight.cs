/*
 * Moves a gleam across a widget again and again, with a pause between sweeps. Enabling the node
 * starts the routine Sweep, which sets position and alpha every frame.
 */
namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>A gleam that keeps sliding across its parent, fading in and out on the way.</summary>
public sealed class SlidingHighLight : UiComponent
{
    public Image rend = null!;
    public float StartPosition;
    public float EndPosition;

    /// <summary>Seconds of one sweep.</summary>
    public float tiiime = 0.9f;
    public float waitingTime = 2;
    public float startDelay;

    /// <summary>A gleam for a widget of this size.</summary>
    public static SlidingHighLight Build(float width, float height)
    {
        // The gleam is a third of the widget wide, so its edges stay inside: for a width of 300
        // its centre runs from -100 to 100.
        var gleam = Kit.Image("ui_shine").Size(width / 3, height).At(Anchor.Center).Tinted(Color.White.Shade(0.3f));
        gleam.Additive = true;
        return gleam.As(new SlidingHighLight { rend = gleam, StartPosition = -width / 3, EndPosition = width / 3 });
    }

    protected override void WhenEnabled()
    {
        // Hidden until startDelay has passed.
        rend.Enabled = false;
        StartRoutine(Sweep());
    }

    private IEnumerator<Wait> Sweep()
    {
        yield return Wait.Seconds(startDelay);
        (rend.Alpha, rend.Enabled) = (0, true);
        while (true)
        {
            for (var timer = 0f; timer < tiiime;)
            {
                timer += Clock.DeltaTime;
                var progress = Maths.Clamp01(timer / tiiime);
                // Position slows towards the end while alpha rises and falls: at half time the
                // gleam is 0.75 across and at full alpha. Clamped progress ends at alpha 0, so the
                // pause shows nothing.
                RectNode.AnchoredPosition = RectNode.AnchoredPosition with { X = Maths.Lerp(StartPosition, EndPosition, 1 - MathF.Pow(progress - 1, 2)) };
                rend.Alpha = MathF.Pow(MathF.Sin(progress * MathF.PI), 2);
                yield return Wait.Frame;
            }

            yield return Wait.Seconds(waitingTime);
        }
    }
}
