/*
 * Covers its parent with a backdrop, fades it to clear from the first frame on and then destroys
 * its own node.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Framework.Effects;

/// <summary>A cover that fades away and removes itself.</summary>
public sealed class Fade : Component
{
    private const float Linger = 0.1f;

    private Image fadeImage = null!;
    private TweenAlphaUI tween = null!;
    private float fadeTime;

    public static Fade Build(float seconds) =>
        Kit.Widget<Fade>(fade => [Kit.Image(Theme.Backdrop).Fill().Into(out fade.fadeImage).With(fade.tween = new TweenAlphaUI { to = 0 })])
            .Fill().Set(fade => fade.fadeTime = seconds);

    protected override void FirstFrame()
    {
        fadeImage.Enabled = true;
        tween.Duration = fadeTime;
        tween.PlayForward();
        // The extra 0.1 lets the tween finish: a fade of 1 second is removed after 1.1.
        Node.Destroy(fadeTime + Linger);
    }
}
