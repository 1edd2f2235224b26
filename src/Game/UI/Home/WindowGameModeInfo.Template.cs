/*
 * Builds the pages that explain the ranked battle as one horizontal strip, with a fixed title over
 * it. Each entry of the pages table becomes a full page with a picture, a counter, texts and
 * arrows to its neighbours. Build also hands the scroll controller and the page count to the
 * window's logic, which initialises them on opening.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.UI.Framework.Helpers;
using GaleFront.Game.UI.Framework.Scrolling;

namespace GaleFront.Game.UI.Home;

public sealed partial class WindowGameModeInfo
{
    /// <summary>
    /// The table decides the number of pages: the counters, the arrows and the count given to the
    /// controller follow its length.
    /// </summary>
    private readonly (string Title, string Text, Sprite? Figure, string Icon, Color Light)[] pages =
    [
        (HomeTexts.ModeGoalTitle, HomeTexts.ModeGoalText, CardArt.EnemyBase, "icon_clock", Theme.Bad),
        (HomeTexts.ModeSpotsTitle, HomeTexts.ModeSpotsText, CardArt.HeldSpot, "hud_cannon", Theme.Rare),
        (HomeTexts.ModeRewardsTitle, HomeTexts.ModeRewardsText, Pictures.Get("brass_chest_preview"), "icon_trophy", Theme.Gold),
    ];

    /// <summary>
    /// The pages are built before scrollController is assigned. That works because the arrows read
    /// the field when clicked, not when created.
    /// </summary>
    public static WindowGameModeInfo Build() => Kit.Page<WindowGameModeInfo>(window =>
    {
        var strip = Kit.Scroll(Axis.Horizontal, Kit.Row([.. Enumerable.Range(0, window.pages.Length).Select(window.Page)]).Gap(0).Named("TabsContent")).Fill();
        (window.scrollController, window.defaultPosition) = (strip.Node.Add(new ScrollTabsControll { scrollRect = strip }), window.pages.Length);
        return [strip, Kit.Title(TermTexts.RankedBattle).At(Anchor.TopLeft, 160, 36)];
    });

    /// <summary>
    /// Takes an index from 0, while the counter starts from 1: index 0 of three pages reads "1 /
    /// 3".
    /// </summary>
    private Box Page(int index)
    {
        var (title, text, figure, icon, light) = pages[index];
        var card = Kit.Row(
            Kit.Box(Kit.Glow(light, 620), Kit.Rays(light, 620), Kit.Icon(figure, 440), Kit.Icon(icon, 160).At(Anchor.Center, 180, -170)).Size(560, 560),
            Kit.Column(
                Kit.Note($"{index + 1} / {pages.Length}").FontSize(Theme.BodySize),
                Kit.Title(title).Set(heading => heading.Gradient = Theme.Brass),
                Kit.Paragraph(text, Theme.LeadSize).Aligned(Anchor.TopLeft)).Aligned(Anchor.Left).GrowWidth())
            .Gap(56).Pad(56).Width(1480).On(PanelStyle.Plain);
        return Kit.Box(Kit.Row(Arrow("icon_arrow_left", index - 1), card, Arrow("icon_arrow_right", index + 1).Named("NextButton")).Gap(Theme.Margin).At(Anchor.Center, 0, -40))
            .Size(1920, 1080).With(new LayoutElementCorrector()).Named($"Page{index}");
    }

    /// <summary>
    /// The cast to uint checks both ends at once: -1 turns into 4294967295, which fails the test
    /// just as 3 does with three pages. An end page gets a space instead of a button, which holds
    /// the arrow's place beside the card.
    /// </summary>
    private Component Arrow(string icon, int page) => (uint)page < pages.Length
        ? Kit.IconButton(icon, ButtonStyle.Secondary, () => scrollController.ScrollToTab(page))
        : Kit.Space(Theme.ButtonHeight);
}
