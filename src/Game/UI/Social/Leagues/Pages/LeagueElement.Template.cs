/*
 * Lays out a league's page: the summary on the left, the card and chest tabs on the right, and an
 * arrow at each edge. The Into calls and out parameters store the widgets in the page's fields, so
 * a page has to come from Build before Init can fill it. Both lists sit in one scroll view, and a
 * tab only changes which of them is active.
 */
namespace GaleFront.Game.UI.Social.Leagues.Pages;

public sealed partial class LeagueElement
{
    /// <summary>
    /// The width leaves 1856 - 1632 = 224 beside the panel, 112 for the arrow on each side.
    /// </summary>
    public const float Width = 1856, Height = 792;

    /// <summary>What the two arrows leave between them.</summary>
    public const float PanelWidth = 1632;

    /// <summary>
    /// Shared with the grid of unlocked cards, so that cards and chests stand in the same columns.
    /// </summary>
    internal const int Columns = 4;
    internal const float CellWidth = 236;

    private const float ChestHeight = 288;

    public static LeagueElement Build() => Kit.Widget<LeagueElement>(page =>
    [
        Kit.Row(page.Summary(), page.Sections()).Gap(Theme.Margin).Pad(Theme.Margin).On(PanelStyle.Plain).Size(PanelWidth, Height - Theme.Gap),
        Kit.IconButton("icon_arrow_left", ButtonStyle.Secondary).At(Anchor.Left).Into(out page.leftScrollBtn),
        Kit.IconButton("icon_arrow_right", ButtonStyle.Secondary).At(Anchor.Right).Into(out page.rightScrollBtn),
    ]).Size(Width, Height);

    private LinearLayout Summary() => Kit.Column(
        Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.3f), 400), Kit.Icon("ui_clear", 288).Into(out leagueIcon)).Size(288, 304),
        Kit.Title().FontSize(Theme.SubtitleSize).GrowWidth().Into(out leagueName),
        Kit.Paragraph("", Theme.CaptionSize).Tinted(Theme.QuietText).Into(out leagueDescription),
        Kit.Chip(Kit.Icon("icon_trophy", 52), Kit.Heading().Into(out leagueRangeRatingText)),
        Kit.Paragraph("", Theme.SmallSize).Tinted(Theme.Gold).Into(out leagueDropToRatingText),
        Kit.Spacer(),
        Kit.Row(Kit.Label(LeagueTexts.DailyWinReward, Theme.CaptionSize), Kit.Heading("", Theme.BodySize).Into(out leagueWinLimitText), Kit.Icon("icon_orens", 48))
            .Gap(8).Pad(Theme.Gap).On(PanelStyle.Well).GrowWidth())
        .Gap(12).Width(496).GrowHeight();

    private LinearLayout Sections()
    {
        var touches = new PointerRelay();
        // A press ends the glide to the top; otherwise the routine would go on setting the
        // position each frame against the player's drag.
        touches.Pressed += StopScrolling;
        var lists = Kit.Column(
            Kit.Column().GrowWidth().Into(out cardItemsHolder),
            Kit.Grid(Columns, CellWidth, ChestHeight).Into(out chestItemsHolder));
        // Only the cards button is kept in a field, because SetTopInfo hides it for rating
        // leagues.
        return Kit.Column(
            Kit.Row(
                SectionButton(LeagueTexts.Cards, OpenCardsTab, out activatedCardsBack).Into(out cardsBtn),
                SectionButton(LeagueTexts.Chests, OpenChestsTab, out activatedChestsBack).Named("ChestsBtn")).Gap(8).Height(Theme.SmallButtonHeight).GrowWidth(),
            Kit.Column(
                Kit.Icon("ui_clear", 320).Tinted(Color.White.WithAlpha(0.08f)).At(Anchor.Bottom, 0, Theme.Gap).Into(out watermark),
                Kit.Scroll(Axis.Vertical, lists.Pad(new Insets(0, 12))).With(touches)).Pad(4).On(PanelStyle.Well).Grow())
            .Gap(8).Grow();
    }

    /// <summary>
    /// Gives out the node of the highlighted picture, which OpenSection switches on and off
    /// together with its list.
    /// </summary>
    private Button SectionButton(string caption, Action open, out Node chosenLook)
    {
        var chosen = Kit.Image("ui_tab_on").Fill();
        chosenLook = chosen.Node;
        var look = Kit.Image("ui_tab").Grow().Holding(chosen, Kit.Heading(caption, Theme.BodySize).Fill(new Insets(20, 0)));
        // The joined actions run in order, so the section is switched before the scroll to the top
        // begins. The button's own sound is taken away because OpenSection plays the click.
        return Kit.Tappable(look, open + TryScrollToTop).Set(button => button.Sound = null);
    }
}
