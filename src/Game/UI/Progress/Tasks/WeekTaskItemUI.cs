/*
 * Builds the row of one weekly task: a caption, its rewards and a box with one of three state
 * nodes. Init colours the row, fills the rewards and sets the first state, and ToggleState changes
 * the state afterwards.
 */
using GaleFront.Game.UI.Progress.Missions;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>Where a week's task stands.</summary>
public enum TaskState
{
    Complete = 0,
    InProgress = 1,
    TakeReward = 2,
}

/// <summary>One task of a week.</summary>
public sealed class WeekTaskItemUI : Component
{
    private static readonly Color usualColor = Theme.Raised;
    /// <summary>
    /// The epic colour is shaded by half, which tells premium rows from usual ones.
    /// </summary>
    private static readonly Color premiumColor = Theme.Epic.Shade(0.5f);

    private RewardSlots rewardItems = null!;
    private Node inProgressHolder = null!;
    private Node takeRewardHolder = null!;
    private Node completeHolder = null!;

    public static WeekTaskItemUI Build()
    {
        var row = new WeekTaskItemUI();
        return Kit.Row(
            Kit.Icon("menu_missions", 72),
            Kit.Heading(TaskTexts.WeekTask, Theme.BodySize).Aligned(Anchor.Left).GrowWidth(),
            row.rewardItems = RewardSlots.Build(Axis.Horizontal),
            Kit.Box(
                Kit.Note(MissionTexts.InProgress).Into(out row.inProgressHolder),
                Kit.Button(MissionTexts.Collect, ButtonStyle.Good).Fill().Into(out row.takeRewardHolder),
                Kit.Icon("icon_check").Into(out row.completeHolder))
                .Size(220, 80))
            .Pad(new Insets(20, 0)).Height(104).GrowWidth().On("ui_plate").As(row);
    }

    public void Init(bool premiumTask, IReadOnlyDictionary<int, int>? rewards)
    {
        // The colour goes on the Image of the row itself, so the row must have one or Require has
        // nothing to return.
        Require<Image>().Color = premiumTask ? premiumColor : usualColor;
        rewardItems.Show(rewards);
        // Each Init puts the row back to Complete, so another state must be set after it.
        ToggleState(TaskState.Complete);
    }

    /// <summary>
    /// Exactly one of the three nodes in the box is left active, whichever was active before.
    /// </summary>
    public void ToggleState(TaskState state)
    {
        completeHolder.SetActive(state == TaskState.Complete);
        inProgressHolder.SetActive(state == TaskState.InProgress);
        takeRewardHolder.SetActive(state == TaskState.TakeReward);
    }
}
