/*
 * Lays out a week's tasks in two sections, one usual and one premium. Opening the window builds
 * the rows through Reload and closing it destroys them, so they exist only while it is open. The
 * rows carry no rewards, and no actions are attached to them here.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>The layout of a week's tasks: two for everybody and three for a ticket's owner. No data stands behind them.</summary>
public sealed class WindowWeekTasks : Window
{
    private const int UsualTasks = 2;
    private const int PremiumTasks = 3;
    private const float elementsSpacing = 8;

    private Node usualTasksHolder = null!;
    private Node premiumTasksHolder = null!;

    public static WindowWeekTasks Build() => Kit.Dialog<WindowWeekTasks>(DialogSize.Medium, window =>
    [
        Kit.Header(TaskTexts.WeekTasks, window.CloseWindow),
        Section("icon_gift", TaskTexts.UsualTasks, Kit.Column().Into(out window.usualTasksHolder)),
        Section("icon_crown", TaskTexts.PremiumTasks, Kit.Column().Into(out window.premiumTasksHolder)),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Runs after the base has opened the window, and builds the rows anew on each opening.
        Reload();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        DeleteItems();
    }

    public void Reload()
    {
        // The old rows go first, or a second Reload would add five more below them.
        DeleteItems();
        for (var row = 0; row < UsualTasks + PremiumTasks; row++)
        {
            // With two usual tasks, rows 0 and 1 go to the usual section and rows 2, 3 and 4 to
            // the premium one.
            var premium = row >= UsualTasks;
            // Null leaves the reward widgets hidden, and Init shows the row as complete.
            WeekTaskItemUI.Build().Spawn(premium ? premiumTasksHolder : usualTasksHolder).Init(premium, null);
        }
    }

    public void DeleteItems()
    {
        usualTasksHolder.DestroyChildren();
        premiumTasksHolder.DestroyChildren();
    }

    private static LinearLayout Section(string icon, string caption, LinearLayout rows) =>
        Kit.Column(Kit.Row(Kit.Icon(icon, 48), Kit.Heading(caption, Theme.BodySize)).Gap(12), rows.Gap(elementsSpacing).GrowWidth())
            .Gap(12).Aligned(Anchor.Left).GrowWidth();
}
