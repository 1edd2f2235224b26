/*
 * Builds the pictures shown while the game or its menu loads. The artwork and the progress bar are
 * built apart, so that a screen can join them, as BundlesLoadingScreen does, or take the bar
 * alone, as LoaderWait does. Nothing is kept here: the label and bar go back through out
 * parameters, and the caller has to update them.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI.Shell.Loading;

/// <summary>The game's face while it loads: the front at dawn, two commanders and the logo.</summary>
public static class TitleScreen
{
    public static Box Build() => Kit.Box(
        Kit.Image("title_front").Fill().Blocking().Set(image => image.Fit = ImageFit.Cover),
        Commander("uoker_full_blue").At(Anchor.BottomLeft, 24, -40),
        Commander("torn_full_red").At(Anchor.BottomRight, -16, -40),
        Kit.Image("title_shade").Along(Anchor.Bottom).Height(320),
        Logo().At(Anchor.Center, 0, 200)).Named("Title").Fill();

    public static LinearLayout Progress(out Label text, out ProgressBarDefault bar) => Kit.Column(
        Kit.Row(Kit.Spinner(44), Kit.Heading("", Theme.BodySize).Into(out text)).Height(48),
        Kit.Bar(Theme.Gold).Size(760, 40).Into(out bar)).At(Anchor.Bottom, 0, 72);

    /// <summary>Covers the menu while it is built: the first time as if the title screen had never left.</summary>
    public static Node Placeholder(bool first)
    {
        if (!first)
        {
            // The logo's box of 1000 by 470 shrinks to 600 by 282, and no bar goes with it.
            return Kit.Backdrop().Holding(Logo().Scaled(0.6f)).Named("LoadingPlaceholder").Node;
        }

        // No load is followed here, so the text and a full bar are set once and stay as they are.
        var cover = Build().Holding(Progress(out var text, out var bar)).Named("LoadingPlaceholder");
        (text.Text, bar.Value) = (TextTranslate.GetTextByPath(ShellTexts.Loading), 1);
        return cover.Node;
    }

    private static Box Logo() => Kit.Box(
        Kit.Image("title_emblem").At(Anchor.Top),
        Kit.Heading("GALE FRONT", Theme.GiantSize).Set(name => name.Gradient = Theme.Brass).At(Anchor.Bottom, 0, 0)).Size(1000, 470).Named("Logo");

    /// <summary>
    /// Finds the sprite by its exact name; when none matches, the icon is given null.
    /// </summary>
    private static Image Commander(string picture) => Kit.Icon(CardArt.ColoredHeroes.FirstOrDefault(sprite => sprite.Name == picture)).Size(544, 680);
}
