/*
 * Draws one task row in one of four states: in progress, complete, waiting or empty. Each Init
 * method fills the texts it needs and then names the nodes to show to ShowHolders, which hides the
 * rest. A press of the refresh button goes through RefreshTask to the owning WindowTasks, which
 * answers by calling RefreshedTask on its rows. The row itself keeps no task data beyond what its
 * widgets display.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>One row of <see cref="WindowTasks"/>: a task in progress or complete, or the wait for the next.</summary>
public sealed class DailyTaskItemUI : Component
{
    private Node holder = null!;
    private Node holderInProgress = null!;
    private Node holderComplete = null!;
    private Node holderWait = null!;
    private Node refreshButton = null!;
    private Image taskIconImage = null!;
    private Label taskDescriptionText = null!;
    private ProgressBarWithText taskProgress = null!;
    private Label experienceRewardAmountText = null!;
    private Label softCardsRewardAmountText = null!;
    private Label waitForTastTimer = null!;
    /// <summary>
    /// Null until ShowTask has run, so a row that has only waited or been empty has no window to
    /// report to.
    /// </summary>
    private WindowTasks? windowTasks;

    /// <summary>
    /// Both outer rows start hidden, so a new row is blank until an Init method is called. The
    /// progress and check nodes share the width of 260, which keeps the description and rewards in
    /// place when a task is completed.
    /// </summary>
    public static DailyTaskItemUI Build() => Kit.Widget<DailyTaskItemUI>(row =>
    [
        Kit.Row(
            Kit.Icon((Sprite?)null, 80).Into(out row.taskIconImage),
            Kit.Heading("", Theme.BodySize).Aligned(Anchor.Left).GrowWidth().Into(out row.taskDescriptionText),
            Kit.Chip(Kit.Icon("icon_experience", 48), Kit.Heading("", Theme.CaptionSize).Into(out row.experienceRewardAmountText)),
            Kit.Chip(Kit.Icon("icon_cards", 48), Kit.Heading("", Theme.CaptionSize).Into(out row.softCardsRewardAmountText)),
            Kit.Row(
                ProgressBarWithText.Build().GrowWidth().Into(out row.taskProgress),
                Kit.IconButton("icon_refresh", ButtonStyle.Secondary, row.RefreshTask, Theme.SmallButtonHeight).Into(out row.refreshButton))
                .Width(260).Into(out row.holderInProgress),
            Kit.Icon("icon_check").Width(260).Into(out row.holderComplete))
            .Pad(new Insets(20, 0)).On(PanelStyle.Raised).Fill().Into(out row.holder).Hidden(),
        Kit.Row(Kit.Label(TaskTexts.NextTaskIn).Tinted(Theme.QuietText), Kit.Icon("icon_clock", 48), Kit.Heading().Into(out row.waitForTastTimer))
            .On(PanelStyle.Well).Fill().Into(out row.holderWait).Hidden(),
    ]).Height(112).GrowWidth();

    /// <param name="preview">A picture's name.</param>
    /// <param name="description">A text or its key.</param>
    public void InitTaskInProgress(
        bool refreshed, string preview, string description, int experienceReward, int secondReward, int amountComplete, int amountNeeded, WindowTasks window)
    {
        ShowTask(preview, description, experienceReward, secondReward, window);
        // The progress node lies inside holder, so both must be named; with only the inner one
        // active nothing would be seen.
        ShowHolders(holder, holderInProgress);
        // The button is offered only while the refresh is unused. This has to be set on each call
        // because RefreshedTask may have hidden it earlier.
        refreshButton.SetActive(!refreshed);
        taskProgress.Init(amountComplete, amountNeeded);
    }

    public void InitComplete(string preview, string description, int experienceReward, int secondReward, WindowTasks window)
    {
        ShowTask(preview, description, experienceReward, secondReward, window);
        ShowHolders(holder, holderComplete);
    }

    /// <param name="taskAvialableTime">The seconds until the next task.</param>
    public void InitWaitForTask(int taskAvialableTime)
    {
        // The task's own texts and picture are left as they were, since their holder is hidden.
        // The time is written once and does not count down by itself here.
        ShowHolders(holderWait);
        waitForTastTimer.Text = DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(taskAvialableTime));
    }

    /// <summary>
    /// With no nodes named, all four holders are switched off and the row keeps its place in the
    /// column.
    /// </summary>
    public void InitEmpty() => ShowHolders();

    public void RefreshTask() => windowTasks?.RefreshTask(this);

    public void RefreshedTask() => refreshButton.SetActive(false);

    /// <summary>
    /// Sets every holder on each call, so a row can go from any state to any other without
    /// clean-up. For a complete task, holder and holderComplete go on, and holderInProgress and
    /// holderWait go off.
    /// </summary>
    private void ShowHolders(params Node[] shown) =>
        Array.ForEach([holder, holderInProgress, holderComplete, holderWait], node => node.SetActive(shown.Contains(node)));

    private void ShowTask(string preview, string description, int experienceReward, int secondReward, WindowTasks window)
    {
        windowTasks = window;
        // A picture that is not found falls back to the general missions icon.
        taskIconImage.Sprite = Pictures.Find(preview) ?? Pictures.Get("menu_missions");
        taskDescriptionText.Saying(description);
        experienceRewardAmountText.Text = $"x{IntegerCut.CutInteger(experienceReward)}";
        softCardsRewardAmountText.Text = $"x{IntegerCut.CutInteger(secondReward)}";
    }
}
