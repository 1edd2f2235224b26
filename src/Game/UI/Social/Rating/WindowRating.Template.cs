/*
 * Lays out the season window: a side panel with the countdown and help button, a row of tab
 * buttons over the tab contents, and the help pages. Build keeps references only to the timer
 * label and the help panel. The tabs and their buttons are left for RegisterTabs to find in the
 * tree and pair by RatingTabType.
 */
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social.Rating;

public sealed partial class WindowRating
{
    /// <summary>
    /// Set by SeasonPanel while the page is built, and rewritten by UpdateSesonTimer on each change
    /// of the season timer.
    /// </summary>
    private Label endSeasonTimerText = null!;
    private InfoHolder infoPanel = null!;

    /// <summary>
    /// A new tab needs both a button and a content widget with the same RatingTabType. The Clan
    /// button has no content in the box, so OpenTab finds no tab for that type and returns.
    /// </summary>
    public static WindowRating Build() => Kit.Page<WindowRating>(window =>
    [
        Kit.Row(
                window.SeasonPanel(),
                Kit.Column(
                        Kit.Row(
                                RatingTabButton.Build(RatingTabType.PlayersTop, RatingTexts.TopTab, "icon_season"),
                                RatingTabButton.Build(RatingTabType.Rewards, RatingTexts.RewardsTab, "icon_gift"),
                                RatingTabButton.Build(RatingTabType.Archive, RatingTexts.ArchiveTab, "icon_clock"),
                                RatingTabButton.Build(RatingTabType.Clan, RatingTexts.ClansTab, "icon_lock")
                                    .Set(tab => tab.With(new ClansRatingButtonLocker(tab.Require<KitButton>().Icon))))
                            .Gap(12).GrowWidth(),
                        Kit.Box(SeasonTopHolder.Build(), RewardSeasonHolder.Build(), SeasonsArchive.Build()).Grow().On(PanelStyle.Plain))
                    .Grow())
            .Gap(24).Fill(MainWindow.TabArea),
        InfoHolder.Build(
                RatingTexts.HelpTitle,
                HelpPage.Build(RatingTexts.HelpSeasonTitle, RatingTexts.HelpSeason, "icon_fight", "icon_season", "icon_clock"),
                HelpPage.Build(RatingTexts.HelpRewardsTitle, RatingTexts.HelpRewards, "rating_place_2", "rating_place_1", "rating_place_3"),
                HelpPage.Build(RatingTexts.HelpBotsTitle, RatingTexts.HelpBots, "icon_avatar", "icon_bot", "icon_season"))
            .With(new Canvas { SortingOrder = Canvases.WindowsOrder }).Into(out window.infoPanel),
    ]);

    /// <summary>
    /// An instance method, since it stores the timer label in this window and binds the help button
    /// to its OpenInfoPanel.
    /// </summary>
    private LinearLayout SeasonPanel() => Kit.Column(
            Kit.Title(RatingTexts.Title),
            Kit.Box(Kit.Rays(Theme.Gold.WithAlpha(0.22f), 640), Kit.Glow(Theme.Gold.WithAlpha(0.35f), 480), Kit.Icon("season_end").Size(384, 300)).Grow(),
            Kit.Paragraph(RatingTexts.Pitch, Theme.CaptionSize).Tinted(Theme.QuietText),
            Kit.Column(
                    Kit.Note(RatingTexts.EndsIn),
                    Kit.Row(Kit.Icon("icon_clock", 48), Kit.Heading().Tinted(Theme.Gold).Into(out endSeasonTimerText)).Gap(8))
                .Gap(4).Pad(16).GrowWidth().On(PanelStyle.Well),
            Kit.Button(RatingTexts.HelpButton, ButtonStyle.Secondary, OpenInfoPanel, "icon_info").GrowWidth().Named("InfoButton"))
        .Gap(20).Pad(24).Width(432).GrowHeight().On(PanelStyle.Raised).With(new ClipMask());
}
