/*
 * Lays out the panel as a header over a row, in which the slides share one box between the arrows.
 * The slides' nodes are kept in the order given, which is the order of turning.
 */
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.UI.Framework.Items;

public sealed partial class InfoHolder
{
    /// <summary>Hidden until it is shown. Each slide fills the room between the arrows.</summary>
    public static InfoHolder Build(string title, params Component[] slides) => Kit.Dialog<InfoHolder>(DialogSize.Medium, holder =>
    [
        Kit.Header(title, holder.Close),
        Kit.Row(
            Arrow("icon_arrow_left", holder.PreviousSlide, out holder.previousSliderArrowTween).Named("PreviousButton"),
            Kit.Box([.. slides.Select(slide => slide.Fill().Appearing(fromScale: 1))]).Grow(),
            Arrow("icon_arrow_right", holder.NextSlide, out holder.nextSliderArrowTween).Named("NextButton")).Gap(24).Height(440).GrowWidth(),
    ]).Set(holder => holder.slides = [.. slides.Select(slide => slide.Node)]).Hidden();

    /// <summary>
    /// Hands the fade out to the holder's field, because the holder plays it later to show or hide
    /// the arrow.
    /// </summary>
    private static KitButton Arrow(string icon, Action turn, out TweenAlphaUI fade) =>
        Kit.IconButton(icon, ButtonStyle.Secondary, turn).With(fade = new TweenAlphaUI { from = 0, _childInclude = true });
}
