/*
 * Lays out the page of the pass: the season and the progress on top, and below them the heads of
 * the two tracks beside a row of levels that scrolls sideways. Build creates the dialog for buying
 * points first, because the progress panel is built with it. The dialog and the claim blocker
 * follow the main column, to lie over it. Season name, timer and level cells are left empty here.
 */
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Progress.Pass.Purchases;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Pass;

public sealed partial class WindowBattlePass
{
    private const float HeadHeight = 168;
    private const float TrackHeadWidth = 288;

    public static WindowBattlePass Build() => Kit.Page<WindowBattlePass>(window =>
    {
        window.buyBattlePassPoints = BuyBattlePassPoints.Build();
        // The panel makes the blocker but does not hold it; it is handed out so that it can be
        // placed at the level of the page.
        window.progressInfo = BattlePassProgressInfo.Build(window.buyBattlePassPoints, out var claimBlocker);
        return
        [
            Kit.Column(
                Kit.Row(window.Season(), window.progressInfo).Height(HeadHeight).GrowWidth(),
                Kit.Row(window.TrackHeads(), window.Levels()).Gap(8).Grow())
                .Fill(MainWindow.TabArea),
            window.buyBattlePassPoints,
            claimBlocker,
        ];
    });

    private LinearLayout Season() => Kit.Row(
        Kit.Column(
            Kit.Heading().Set(name => name.Gradient = Theme.Brass).Aligned(Anchor.Left).GrowWidth().Into(out seasonNameText),
            Kit.Chip(Kit.Icon("icon_clock", 48), Kit.Heading("", Theme.BodySize).Into(out seasonEndTimer)))
            .Gap(10).Aligned(Anchor.Left).GrowWidth(),
        Kit.IconButton("icon_info", ButtonStyle.Secondary, ShowHint, Theme.SmallButtonHeight).Named("RulesButton"))
        .Pad(new Insets(28, 0, 24, 0)).Width(480).GrowHeight().On(PanelStyle.Plain);

    /// <summary>
    /// Uses the same BattlePassLayout strip as the progress bar, so the level caption lines up with
    /// the bar. It stands outside the scroll view and stays in place while the levels move.
    /// </summary>
    private BattlePassLayout TrackHeads() => BattlePassLayout.Build(
        top: Kit.Box(
            Kit.Image("pass_cell_elite").Fill(),
            Kit.Column(
                Kit.Box(Kit.Glow(Theme.Gold.WithAlpha(0.6f), 280), Kit.Icon("pass_ticket", 200).Rotated(8)).Size(200, 112),
                bPPremiumLabel = BPPremiumLabel.Build(),
                Kit.Paragraph(PassTexts.UnlockHint, Theme.SmallestSize).Into(out hintText),
                Kit.Button(PassTexts.Unlock, ButtonStyle.Primary, OpenBuyWindow).Height(80).GrowWidth().Into(out eliteUnlockButton))
                .Gap(8).Fill(Theme.Gap)),
        bottom: Kit.Box(
            Kit.Image("pass_cell_free").Fill(),
            Kit.Column(Kit.Icon("icon_gift", 112), Kit.Heading(PassTexts.FreeTrack, Theme.BodySize)).Gap(8).Fill(Theme.Gap)))
        .Holding(BattlePassLayout.OnStrip(Kit.Row(Kit.Icon("icon_star_pass", 52), Kit.Heading(PassTexts.Level, Theme.BodySize)).Gap(8)))
        .Width(TrackHeadWidth).GrowHeight();

    private Box Levels()
    {
        // The text holder fills the levels holder, so the texts scroll along with the cells.
        var content = Kit.Box(Kit.Box().Fill().Into(out rewardLevelTextHolder)).Into(out levelsHolder);
        var view = Kit.Scroll(Axis.Horizontal, content).Fill().Named("Levels");
        // The bar keeps the view to scroll it, so the view has to exist first; the bar is then
        // added to the content that the view already has.
        initialBPAnimation = InitialBPAnimation.Build(view, out var skip);
        content.Holding(initialBPAnimation);
        // The skip box lies beside the view and not in its content, so it covers the visible part
        // wherever the row is scrolled.
        return Kit.Box(view.Holding(handPointer = HandPointer.Build()), skip).Grow();
    }
}
