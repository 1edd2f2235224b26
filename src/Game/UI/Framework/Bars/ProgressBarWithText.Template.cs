/*
 * Lays a red fill and a red text over the normal pair, so that a shortage can flash without
 * changing the bar's own colours.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Framework.Bars;

public sealed partial class ProgressBarWithText
{
    public static ProgressBarWithText Build() => Kit.Widget<ProgressBarWithText>(bar =>
    [
        Kit.Image("ui_fill").Tinted(Theme.Rare).Fill(4).Into(out bar.progressBarImage),
        Kit.Image("ui_fill").Tinted(Theme.Bad).Fill(4).Into(out bar.notEnoughCardsImage).With(bar.notEnoughCardsTween = Flash()),
        Kit.Heading("", Theme.SmallSize).Fill().Into(out bar.progressText),
        Kit.Heading("", Theme.SmallSize).Tinted(Theme.BadText).Fill().Into(out bar.notEnoughCardsCountText).With(bar.notEnoughCardsTextTween = Flash()),
    ]).On("ui_track").Size(320, 40);

    /// <summary>
    /// Makes a new tween at each call, as the image and the label need their own.
    /// </summary>
    private static TweenAlphaUI Flash() => new() { from = 0, Duration = 0.9f, Curve = Curve.Arc };
}
