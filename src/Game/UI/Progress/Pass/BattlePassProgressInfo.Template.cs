/*
 * Builds the progress panel: the pass star, the level with its bar, a plus button and the endless
 * chest. The widgets land in the fields that Reload later fills with values. The tap blocker goes
 * back to the caller instead of joining the row.
 */
using GaleFront.Game.UI.Progress.Pass.Help;
using GaleFront.Game.UI.Progress.Pass.Purchases;

namespace GaleFront.Game.UI.Progress.Pass;

public sealed partial class BattlePassProgressInfo
{
    /// <param name="tapBlocker">To be laid over the whole window.</param>
    public static BattlePassProgressInfo Build(BuyBattlePassPoints purchase, out Box tapBlocker)
    {
        var panel = new BattlePassProgressInfo { buyBattlePassPoints = purchase };
        // Starts hidden; SetClaiming shows it while a claim is under way and hides it after the
        // reply or the failure.
        tapBlocker = Kit.Box().Fill().Blocking().Hidden().Into(out panel.endlessChestTapBlocker);
        return Kit.Row(panel.Points(), panel.endlessChest = EndlessChest.Build()).Grow().As(panel);
    }

    private LinearLayout Points() => Kit.Row(
        BattlePassItemUI.Build(),
        Kit.Column(
            Kit.Heading("", Theme.SubtitleSize).Into(out levelText),
            Kit.Box(
                Kit.Image("ui_fill").Tinted(Theme.Energy).Fill(4).Into(out progressFill),
                Kit.Heading("", Theme.CaptionSize).Fill().Into(out commonProgressText))
                .On("ui_track").Height(48).GrowWidth())
            .Gap(8).Aligned(Anchor.Left).GrowWidth(),
        Kit.IconButton("icon_plus", ButtonStyle.Good, OpenBuyWindow, 80).Into(out OpenBuyWindowButton))
        .Pad(new Insets(20, 0, 24, 0)).Grow().On(PanelStyle.Plain);
}
