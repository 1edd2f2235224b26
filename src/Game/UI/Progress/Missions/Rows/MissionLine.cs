/*
 * Gives daily quests and challenges one shared row layout and one rule for their state. A derived
 * class creates its row and passes it to Build with a medal tint and the widget for the action
 * slot. Init then shows one of three things in that slot: that widget, the take button or the
 * "done" mark.
 */
namespace GaleFront.Game.UI.Progress.Missions.Rows;

/// <summary>A mission that runs by itself and stays listed once it is taken: a daily quest or a challenge.</summary>
public abstract class MissionLine : MissionItemBase
{
    private const float ActionWidth = 232;

    private Node contentHolder = null!;
    private Node checkmark = null!;
    private Node inProgressHolder = null!;
    private FadeGroup details = null!;

    public override void Init(int questId, MissionsTab window)
    {
        base.Init(questId, window);
        contentHolder.SetActive(currentQuestData is not null);
        // An empty row hides its content and stops here, which keeps the widgets below from being
        // filled without a mission.
        if (currentQuestData is not { } quest)
        {
            return;
        }

        var taken = Quests.GetMissionRewardTaken(questId);
        // A taken mission counts as complete whatever its progress now reads. With a need of 5,
        // progress 3 is in progress and 5 can be taken; once taken, it is done even if the
        // progress reads 0.
        var complete = taken || Quests.GetMissionProgress(questId) >= quest.need;
        NotificationEnabled = complete && !taken;
        Show(quest, quest.title, canTake: NotificationEnabled, full: complete);
        checkmark.SetActive(taken);
        inProgressHolder.SetActive(!complete);
        // The fade covers the medal, text, bar and reward tiles, but not the action slot, so the
        // "done" mark keeps its full strength.
        details.Alpha = taken ? 0.5f : 1;
    }

    /// <param name="whileInProgress">Stands where the take button will.</param>
    protected static T Build<T>(T row, Color medal, Component whileInProgress) where T : MissionLine => Kit.Widget(
        row,
        Kit.Row(
            row.Highlights(),
            Kit.Row(
                Kit.Box(Kit.Icon("mission_medal", 136).Tinted(medal), row.GoalIcon(84)).Size(136, 136),
                Kit.Column(row.Description(Kit.Heading("", Theme.LeadSize).Aligned(Anchor.Left).GrowWidth()), row.Bar()).Gap(12).GrowWidth(),
                row.RewardTiles())
                .Gap(20).GrowWidth().With(row.details = new FadeGroup()),
            Kit.Box(
                row.TakeButton().Fill(),
                Kit.Row(Kit.Icon("icon_check", 64), Kit.Heading(MissionTexts.Done, Theme.BodySize).Tinted(Theme.Good)).Gap(8).Fill().Into(out row.checkmark),
                Kit.Box(whileInProgress.Fill()).Fill().Into(out row.inProgressHolder))
                .Size(ActionWidth, Theme.ButtonHeight))
            .Gap(20).Pad(new Insets(20, 0, 24, 0)).On(PanelStyle.Raised).Fill().Into(out row.contentHolder))
        .Grow();
}
