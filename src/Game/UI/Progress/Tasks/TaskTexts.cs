namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>The keys of the texts on the task and achievement screens, to which the menu does not lead.</summary>
internal static class TaskTexts
{
    public const string Achievements = "velmar:tasksAchievements";
    public const string WeekTasks = "velmar:tasksOfWeek";
    public const string WeekTask = "velmar:tasksWeekTask";
    public const string UsualTasks = "velmar:tasksUsual";
    public const string PremiumTasks = "velmar:tasksPremium";
    public const string Week = "velmar:tasksWeek";
    public const string NotAvailable = "velmar:tasksNotAvailable";
    public const string NextTaskIn = "velmar:tasksNextIn";
    public const string Cancel = "velmar:tasksCancel";
}
