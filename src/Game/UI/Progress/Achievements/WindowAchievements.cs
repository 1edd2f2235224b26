/*
 * Lists the enabled achievements in order of id, one AchievementsItemUI each, inside a scrolling
 * dialog. Each opening calls ReloadAchievements, which joins the achievement definitions with the
 * player's progress by id. It discards the old rows and builds new ones, so no reference to a row
 * should be kept across a reload.
 */
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Tasks;

namespace GaleFront.Game.UI.Progress.Achievements;

/// <summary>The achievements of the game data, with the player's progress. No screen leads here.</summary>
public sealed class WindowAchievements : Window
{
    private const int RewardSid = 3;
    private const int RewardCount = 100;

    private Node content = null!;

    public static WindowAchievements Build() => Kit.Dialog<WindowAchievements>(DialogSize.Large, window =>
    [
        Kit.Header(TaskTexts.Achievements, window.CloseWindow),
        Kit.Box(Kit.Scroll(Axis.Vertical, Kit.Column().Pad(Theme.Gap).Into(out window.content)).Fill(4)).Height(616).GrowWidth().On(PanelStyle.Well),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        ReloadAchievements();
    }

    public void ReloadAchievements()
    {
        content.DestroyChildren();
        foreach (var achievement in DataUtility.Ach.achs.Values.Where(achievement => achievement.enable).OrderBy(achievement => achievement.id))
        {
            if (!DataUtility.Ach.achsProgress.TryGetValue(achievement.id, out var progress))
            {
                Log.Info("achievements progress is null");
            }

            var row = AchievementsItemUI.Build().Spawn(content);
            // Missing progress and negative grades both count as grade 0.
            var grade = Math.Max(progress?.currentGrade ?? 0, 0);
            if (grade < achievement.needs.Count)
            {
                // The grade is also the index of the next goal: with needs 5, 20, 50 and grade 1,
                // the goal is 20.
                row.Init(achievement.title, achievement.needs[grade], progress?.currentProgress ?? 0, grade, RewardSid, RewardCount);
            }
            else
            {
                // Past the last goal the bar gets the same number twice, or zeros if there are no
                // goals, and the grade Grades makes the row say Done.
                var last = achievement.needs.LastOrDefault();
                row.Init(achievement.title, last, last, AchievementsItemUI.Grades, RewardSid, RewardCount);
            }
        }
    }
}
