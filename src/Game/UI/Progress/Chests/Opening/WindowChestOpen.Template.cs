/*
 * Builds the widgets of the chest opening window and stores the ones that the window's logic
 * drives later. Build nests the pieces made by Prompt, RewardsLeft, ChestsLeft, RewardGrid and
 * Summary, and wraps them in FadingPiece, so they start hidden and wait for the logic to fade them
 * in. The taps and buttons are wired here to the window's own methods, which decide for themselves
 * whether a tap counts.
 */
using GaleFront.Game.UI.Framework.Tweens;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

public sealed partial class WindowChestOpen
{
    private const float progressTime = 1;
    private const int progressTicksAmount = 12;
    private const float progressDelay = 1.5f;
    /// <summary>
    /// A factor, not a percentage: it sets the height of the grid cells, and FillGrid also scales
    /// the cards by it once there are more than CellsPerRow of them.
    /// </summary>
    private const float scalingPercent = 0.8f;
    /// <summary>
    /// The number of rows built for the list of chests left. UpdateChestsLeft fills them in order,
    /// so a fourth kind of chest would get no row.
    /// </summary>
    private const int ChestKindsListed = 3;
    private const int CellsPerRow = 5;
    private const float GridViewHeight = 640;

    /// <summary>The middle of the reward grid, to the right of the chest.</summary>
    private static readonly Vector2 GridPlace = new(280, 50);

    /// <summary>
    /// Made together with the window object, because ChestsLeft needs the finished rows when it
    /// puts its column together.
    /// </summary>
    private readonly ChestTypeLeftItem[] chestTypeLeftItems = [.. Enumerable.Range(0, ChestKindsListed).Select(_ => ChestTypeLeftItem.Build())];
    private Label chestNameText = null!;
    private FadingPiece pressOnChestTween = null!;
    private FadingPiece instantOpenButtonTween = null!;
    private FadingPiece openAllChestsInstantlyTween = null!;
    private FadingPiece chestsLeftTween = null!;
    private FadingPiece itemsLeftTween = null!;
    private Tween itemsLeftPulse = null!;
    private Label itemsLeftText = null!;
    /// <summary>
    /// The newest reward flies out on this card while fadeCardFromChest carries the one before it
    /// away, which is why two cards are needed.
    /// </summary>
    private CardFromChest flyoutCardFromChest = null!;
    private CardFromChest fadeCardFromChest = null!;
    private FadingPiece finalAlphaTween = null!;
    private TweenPositionUI backTween = null!;
    private Label gridTitle = null!;
    private GridLayout allCardsHolder = null!;
    private ScrollView allCardsScrollRect = null!;
    private KitButton takeRewardsButton = null!;
    private FadingPiece takeRewardButtonTween = null!;
    private FadingPiece allRewardsTween = null!;
    private Node chestsHolder = null!;
    private ScrollView summaryScrollRect = null!;
    /// <summary>
    /// Covers the scene before the window closes. Its delay is CloseDelay - 0.35, or 0.35 seconds,
    /// and the fade takes 0.3, so it is opaque after 0.65 seconds, just before Leave closes the
    /// window at 0.7. Keep that margin when changing either time.
    /// </summary>
    private FadingPiece curtain = null!;

    /// <summary>There is no backdrop: the stage shows through.</summary>
    public static WindowChestOpen Build() => Kit.Widget<WindowChestOpen>(window =>
    [
        Kit.Box().Named("ChestTap").Fill().OnTap(window.Interaction).Tagged(Canvases.OverMapTag),
        CardFromChest.Build(playProgress: false).Into(out window.fadeCardFromChest).Named("FadeCard"),
        CardFromChest.Build(playProgress: true).Into(out window.flyoutCardFromChest).Named("FlyoutCard"),
        window.pressOnChestTween = FadingPiece.Of(window.Prompt()),
        window.itemsLeftTween = FadingPiece.Of(window.RewardsLeft()),
        window.chestsLeftTween = FadingPiece.Of(window.ChestsLeft()),
        window.instantOpenButtonTween = FadingPiece.Of(
            Kit.Button(ChestTexts.Skip, ButtonStyle.Secondary, window.InstantOpenChest, "chest_skip").Named("SkipButton").At(Anchor.BottomRight, Theme.Margin, Theme.Margin)),
        window.openAllChestsInstantlyTween = FadingPiece.Of(
            Kit.Button(ChestTexts.OpenAll, ButtonStyle.Blue, window.InstantOpenAllChests).Named("OpenAllButton").At(Anchor.BottomLeft, Theme.Margin, Theme.Margin)),
        window.finalAlphaTween = FadingPiece.Of(window.RewardGrid()),
        window.takeRewardButtonTween = FadingPiece.Of(
            Kit.Button(ChestTexts.Take, ButtonStyle.Primary, window.TakeReward).Size(440, 112).Named("TakeButton").Into(out window.takeRewardsButton).At(Anchor.Center, GridPlace.X, -430),
            delay: 0.3f),
        window.allRewardsTween = FadingPiece.Of(window.Summary()),
        window.curtain = FadingPiece.Of(Kit.Image(Theme.Backdrop).Named("Curtain").Fill(), delay: CloseDelay - 0.35f),
    ]);

    /// <summary>
    /// The name set here is also the source of the grid's title: ShowFinalChestReward copies it
    /// from chestNameText after the prompt has begun to fade.
    /// </summary>
    private Box Prompt() => Kit.Box(
        Kit.Title().FontSize(Theme.TitleSize).Set(title => title.Gradient = Theme.Brass).At(Anchor.Top, 0, Theme.Margin).Into(out chestNameText),
        Kit.Row(Kit.Heading(ChestTexts.TapTheChest, Theme.LeadSize)).Pad(new Insets(32, 0)).Height(60).On("ui_pill", Theme.Ink.WithAlpha(0.85f))
            .At(Anchor.Bottom, 0, 56).Pivot(Anchor.Center).Pulsing()).Named("Prompt").Fill();

    /// <summary>
    /// Two tweens work on this picture: itemsLeftPulse changes its scale at each new count, while
    /// the FadingPiece around it handles its opacity.
    /// </summary>
    private Image RewardsLeft() => Kit.Image("chest_cards_left").Named("RewardsLeft").At(Anchor.Center, 300, -320)
        .With(itemsLeftPulse = new TweenScale(1, 1.25f) { Curve = Curve.Arc })
        .Holding(Kit.Heading("", Theme.TitleSize).At(Anchor.Center, 8, -2).Into(out itemsLeftText));

    private LinearLayout ChestsLeft() => Kit.Column([Kit.Note(ChestTexts.SLeft), .. chestTypeLeftItems])
        .Gap(4).Pad(24).On("ui_panel").Named("ChestsLeft").At(Anchor.TopLeft, Theme.Margin, Theme.Margin);

    /// <summary>
    /// The panel is 80 units taller than the scroll view it holds. backTween carries it from x 1180
    /// to x 280 at a constant y of 50, so GridPlace, not the anchor alone, decides where it comes
    /// to rest.
    /// </summary>
    private Image RewardGrid()
    {
        // Cells are as tall as a card at the reduced scale. FillGrid reads this cell size back to
        // work out how much room the rows take.
        var cells = Kit.Grid(CellsPerRow, CardForFinalOpenChest.Width, CardForFinalOpenChest.Height * scalingPercent).Gap(8).Into(out allCardsHolder);
        return Kit.Panel(
                PanelStyle.Plain,
                Kit.Scroll(Axis.Vertical, cells).Into(out allCardsScrollRect).Height(GridViewHeight).Along(Anchor.Bottom, 20, 16),
                Kit.Ribbon(gridTitle = Kit.Title(), 860).At(Anchor.Top, 0, -64))
            .Named("RewardGrid").Size(1264, GridViewHeight + 80).At(Anchor.Center)
            .With(backTween = new TweenPositionUI { from = GridPlace + new Vector2(900, 0), to = GridPlace, Duration = 0.45f, Curve = Curve.EaseOut });
    }

    /// <summary>
    /// The inner box is anchored to the middle horizontally and to both ends vertically, so it
    /// keeps the width of one ChestRewardItem and follows the height of the screen. The insets of
    /// 168 keep the list clear of the ribbon above and the button below.
    /// </summary>
    private Box Summary() => Kit.Box(
            Kit.Backdrop(),
            Kit.Box(
                    Kit.Scroll(Axis.Vertical, Kit.Column().Into(out chestsHolder)).Into(out summaryScrollRect).Fill(new Insets(0, 168, 0, 168)),
                    Kit.Ribbon(Kit.Title(ChestTexts.AllRewards), 860).At(Anchor.Top, 0, Theme.Margin),
                    Kit.Button(ChestTexts.TakeAll, ButtonStyle.Primary, TakeAllRewards).Size(440, 112).Named("TakeAllButton").At(Anchor.Bottom, 0, Theme.Margin))
                .Fill().Set(column => (column.RectNode.AnchorMin, column.RectNode.AnchorMax) = (new(0.5f, 0), new(0.5f, 1))).Width(ChestRewardItem.Width))
        .Named("Summary").Fill();
}
