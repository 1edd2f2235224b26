/*
 * Supplies the daily quest rows, the timer and the counter of free changes to MissionsTab, and
 * replaces the default star chest and star with the daily ones. Build fills both fields while the
 * arguments of Compose are evaluated, so it must run before LoadMissions. Each load rewrites the
 * counter, redraws the rows and badge through the base class and restarts the timer.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Items;
using GaleFront.Game.UI.Progress.Missions.Rows;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The day's quests, with the time to the next and the free changes used.</summary>
public sealed class DailyQuestsTab : MissionsTab
{
    private const int Rows = 4;

    private Label avialableQuestChangesText = null!;
    private MissionTimer questsRefreshTimer = null!;

    public override MissionsTypeEnum MissionsTabType => MissionsTypeEnum.DailyQuests;

    public override int MissionChestStarSid => (int)MaterialType.DailyChestStar;

    protected override StarChest? Chest => StarChest.Daily;

    public static DailyQuestsTab Build() => new DailyQuestsTab().Set(tab => tab.Compose(
        MissionTexts.Dailies,
        "icon_star_daily",
        Kit.Column([.. Enumerable.Range(1, Rows).Select(row => QuestItemUI.Build().Named($"Quest{row}"))]),
        [
            Fact(MissionTexts.NewDailiesIn, "icon_clock", MissionTimer.Build().Into(out tab.questsRefreshTimer)),
            Fact(MissionTexts.FreeChanges, "icon_refresh", Kit.Heading("", Theme.BodySize).Into(out tab.avialableQuestChangesText)),
        ],
        HelpPage.Build(MissionTexts.HelpDailies, MissionTexts.HelpDailiesText, "icon_clock", "menu_missions", "icon_refresh"),
        HelpPage.Build(MissionTexts.HelpDailyStars, MissionTexts.HelpDailyStarsText, "icon_star_daily", "daily_star_chest_preview", "icon_star_pass")));

    public override void LoadMissions()
    {
        // Paid changes are counted too, and would make it "3/1".
        var free = DataUtility.Options.DailyOptions.changeCount;
        // With one free change, a count of 0 gives "0/1", and counts of 1 and 3 both give "1/1".
        avialableQuestChangesText.Text = $"{Math.Min(Quests.ChangeDaylicsCount, free)}/{free}";
        base.LoadMissions();
        questsRefreshTimer.RunTo(Quests.QuestsUpdateTime);
    }

    /// <summary>
    /// Ids beyond the rows are dropped and missing ones padded with NoMission by the base class.
    /// </summary>
    protected override IEnumerable<int> MissionIds(int rows) => Quests.CurrentQuests();
}
