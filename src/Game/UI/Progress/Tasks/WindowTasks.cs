/*
 * Stacks daily task rows and allows one refresh among them: a row reports its press to
 * RefreshTask, which then takes the button away from all rows.
 */
namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>A panel of daily tasks, of which one may be refreshed. No screen shows it.</summary>
public sealed class WindowTasks : Component
{
    private bool refreshedTask;

    public IReadOnlyList<DailyTaskItemUI> tasksItems { get; private set; } = [];

    public static WindowTasks Build(int rows) =>
        Kit.Column([.. Enumerable.Range(0, rows).Select(_ => DailyTaskItemUI.Build())]).Gap(8).Pad(Theme.Gap).Width(1100).On(PanelStyle.Plain).As(new WindowTasks());

    public void RefreshTask(DailyTaskItemUI item)
    {
        // The flag is never cleared here, so only the first call has an effect.
        if (refreshedTask)
        {
            return;
        }

        refreshedTask = true;
        foreach (var task in tasksItems)
        {
            task.RefreshedTask();
        }
    }

    /// <summary>
    /// The rows are collected when the panel is enabled; until then tasksItems is empty.
    /// </summary>
    protected override void WhenEnabled() => tasksItems = GetAllInChildren<DailyTaskItemUI>();
}
