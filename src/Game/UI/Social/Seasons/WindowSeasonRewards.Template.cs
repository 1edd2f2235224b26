/*
 * Lays out the season result window: the season's name on a ribbon, the player's place on the
 * left, the reward on the right and the button that takes it below. Build only creates the widgets
 * and stores them in fields. OpenWindow later fills the texts and tiles, and switches the parts
 * that depend on whether a reward is to be taken.
 */
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Social.Rating;

namespace GaleFront.Game.UI.Social.Seasons;

public sealed partial class WindowSeasonRewards
{
    private Label seasonFinishedText = null!;
    private Label seasonNameText = null!;
    private Label playerPlaceText = null!;
    private Image placeEmblem = null!;
    private Label positionsRangeText = null!;
    private Label rewardDescription = null!;
    private Node cardsHolder = null!;
    private Node materialsHolder = null!;
    private Node breakdownHolder = null!;
    private Node emptyHolder = null!;
    /// <summary>
    /// Built without a caption or a click action; OpenWindow sets the one and ArmButton the other.
    /// </summary>
    private KitButton GetRewardButton = null!;
    private Button BackCloseButton = null!;

    /// <summary>
    /// BackCloseButton covers the whole page, so a tap beside the content closes the window.
    /// SetMode disables it while a reward waits.
    /// </summary>
    public static WindowSeasonRewards Build() => Kit.Page<WindowSeasonRewards>(window =>
    [
        Kit.Box().Fill().Blocking().As(new Button { OnClick = window.CloseWindow, ShowsFeedback = false }).Into(out window.BackCloseButton),
        Kit.Column(
                Kit.Heading("", Theme.LeadSize).Tinted(Theme.QuietText).Into(out window.seasonFinishedText),
                Kit.Ribbon(Kit.Title().Into(out window.seasonNameText), 1040),
                Kit.Row(window.PlacePanel(), window.RewardPanel()).Gap(24).Size(1680, 624),
                Kit.Button("", ButtonStyle.Primary).Width(480).Into(out window.GetRewardButton))
            .Gap(20).Fill(),
        Kit.CloseButton(window.CloseWindow).At(Anchor.TopRight, Theme.Margin, Theme.Margin).Into(out window.closeButton),
    ]);

    /// <summary>
    /// The plus is 28 wide and reaches 31 past the tile, which leaves 3 on either side of it in the
    /// 34 gap of cardsHolder. Change these numbers together.
    /// </summary>
    private static ItemIconText RewardTile(float size) =>
        ItemIconText.BuildTile(size).Set(tile => tile.Holding(Kit.Icon("icon_plus", 28).At(Anchor.Right, -31).Into(out tile.divider)));

    private LinearLayout PlacePanel() => Kit.Column(
            Kit.Heading(SeasonTexts.YourPlace, Theme.LeadSize),
            Kit.Box(
                    Kit.Rays(Theme.Gold.WithAlpha(0.3f), 620),
                    Kit.Icon("season_wreath").Size(400, 340).Into(out placeEmblem),
                    Kit.Heading("", Theme.GiantSize).Size(176, 200).Set(place => place.Gradient = Theme.Brass).Into(out playerPlaceText))
                .Grow(),
            Kit.Paragraph().Into(out rewardDescription))
        .Pad(Theme.Margin).Width(480).GrowHeight().On(PanelStyle.Raised).With(new ClipMask());

    /// <summary>
    /// The three holders are switched separately: cardsHolder needs at least three rewards,
    /// breakdownHolder at least one tile, and emptyHolder shows only when there are no rewards.
    /// </summary>
    private LinearLayout RewardPanel() => Kit.Column(
            Kit.Heading().Tinted(Theme.Gold).Into(out positionsRangeText),
            Kit.Row().Gap(34).Into(out cardsHolder),
            Kit.Column(Kit.Row(Kit.Divider(), Kit.Note(SeasonTexts.AtLeast), Kit.Divider()).GrowWidth(), Kit.Row().Into(out materialsHolder))
                .Gap(24).GrowWidth().Into(out breakdownHolder),
            Kit.Column(Kit.Icon("season_start").Size(440, 310), Kit.Paragraph(RatingTexts.Pitch)).Width(800).Into(out emptyHolder))
        .Gap(36).Pad(Theme.Margin).Grow().On(PanelStyle.Plain);
}
