/*
 * Moves a shine image from left to right over its parent in an endless routine. WhenEnabled starts
 * Sweep, which waits out startDelay with the image off, then repeats a sweep and a pause of
 * cycleDelay. Each frame of a sweep sets Offset, which places the image, and a ClipMask hides what
 * lies outside the bounds.
 */
namespace GaleFront.Game.UI.Cards.Previews;

/// <summary>Sweeps a shine across its parent every so often.</summary>
public sealed class BloomSpriteSlider : UiComponent
{
    private Image image = null!;

    /// <summary>Seconds of one sweep.</summary>
    public float time { get; set; } = 0.7f;

    public float cycleDelay { get; set; } = 1.4f;

    public float startDelay { get; set; } = 3;

    /// <summary>From -1, where the shine is out of sight on the left, to 1.</summary>
    public float Offset
    {
        get;
        private set => image.RectNode.AnchoredPosition = new Vector2((field = value) * (RectNode.Width + image.RectNode.Width) / 2, 0);
    }

    public static BloomSpriteSlider Build(Insets insets) => Kit.Widget<BloomSpriteSlider>(slider =>
    [
        Kit.Image("ui_shine").Tinted(Color.White.Shade(0.45f)).Set(shine => shine.Additive = true).Width(140).Along(Anchor.Left).Into(out slider.image)
            .Set(shine => (shine.RectNode.AnchorMin, shine.RectNode.AnchorMax) = (new(0.5f, 0), new(0.5f, 1))).Pivot(Anchor.Center),
    ]).Fill(insets).With(new ClipMask());

    protected override void WhenEnabled() => StartRoutine(Sweep());

    private IEnumerator<Wait> Sweep()
    {
        image.Enabled = false;
        yield return Wait.Seconds(startDelay);
        image.Enabled = true;
        while (true)
        {
            for (var timer = 0f; timer < time;)
            {
                timer += Clock.DeltaTime;
                // Maps 0 to time onto -1 to 1: with a time of 0.7, a timer of 0.35 gives 0, the
                // middle. The last frame may pass 1, which only puts the shine further out of
                // sight.
                Offset = timer / (time / 2) - 1;
                yield return Wait.Frame;
            }

            yield return Wait.Seconds(cycleDelay);
        }
    }
}
