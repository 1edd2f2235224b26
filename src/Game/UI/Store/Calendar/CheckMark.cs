/*
 * Puts an image-fill tween and this component on one icon node, so that the owner of the tick can
 * draw it, show it finished or stop it without knowing the tween.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Store.Calendar;

/// <summary>A tick that is drawn from left to right.</summary>
public sealed class CheckMark : Component
{
    private TweenImageFill markFillTween = null!;

    public static CheckMark Build(float size)
    {
        var tick = Kit.Icon("icon_check", size);
        var fill = new TweenImageFill { image = tick };
        return tick.With(fill).As(new CheckMark { markFillTween = fill });
    }

    public void Play() => markFillTween.PlayAnimation();

    public void PlayInstantly() => markFillTween.PlayInstantly();

    public void Stop() => markFillTween.StopAnimation();
}
