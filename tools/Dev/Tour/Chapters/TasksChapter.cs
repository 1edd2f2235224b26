/*
 * Fills achievement and task screens with made-up progress and takes a picture of each. The first
 * two are opened as windows over the home screen. The task panels and the mission change dialog
 * are built by hand on a canvas above the menu, and the last reward stands in the world before the
 * camera. The local Show lets one second pass before each shot, so the widgets must be set up
 * before it is called.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Core.Localisation;
using GaleFront.Game.Data;
using GaleFront.Game.UI.Progress.Tasks;
using GaleFront.Game.UI.Shell;
using Newtonsoft.Json.Linq;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The achievements, and the task screens to which the menu does not lead.</summary>
internal sealed class TasksChapter : Chapter
{
    private const int OverMenu = 1000;

    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        DataUtility.Ach.LoadAchievementsProgress(JObject.Parse("""
            { "1": [1600000000, 1600000001, 64], "2": [1600000000, 5], "3": [1600000000, 1600000001, 1600000002, 1600000003, 900] }
            """));
        MainWindow.Instance!.OpenAchievementsWindow();
        Show("achievements");
        game.PressBack();

        ManagerUtility.WindowManager.OpenWindow<WindowWeekTasks>();
        Dictionary<int, int> rewards = new() { [Sid.Gold] = 20, [Sid.Orens] = 400 };
        foreach (var (index, task) in game.Visible<WeekTaskItemUI>().Index())
        {
            // The first two tasks are ordinary and the rest premium, while the states repeat in
            // threes: tasks 0 and 3 share one.
            task.Init(premiumTask: index >= 2, rewards);
            task.ToggleState((TaskState)(index % 3));
        }

        Show("week");
        game.PressBack();

        var (panel, change) = (WindowTasks.Build(3), RefreshMissionWindow.Build());
        // One item for each mode. The loop below casts the item's index back to a mode, which
        // relies on the enum's values running from 0 without gaps.
        WeekItemUI[] weeks = [.. Enum.GetValues<WeekTaskMode>().Select(_ => WeekItemUI.Build())];
        var sheet = Kit.Canvas(OverMenu, Kit.Backdrop(), Kit.Column(Kit.Row(weeks), panel).Gap(Theme.Margin), change).Spawn();
        foreach (var (index, week) in weeks.Index())
        {
            week.Init(index, rewards);
            week.ToggleMode((WeekTaskMode)index);
        }

        panel.tasksItems[0].InitTaskInProgress(refreshed: false, "icon_trophy", "velmar:quest:11:title", 40, 12, 3, 4, panel);
        panel.tasksItems[1].InitComplete("icon_chest", "velmar:quest:4:title", 25, 8, panel);
        panel.tasksItems[2].InitWaitForTask(9000);
        Show("panels");

        var (title, quest) = (TextTranslate.GetTextByPath("velmar:missionsDailies"), TextTranslate.GetTextByPath("velmar:quest:11:title"));
        change.Init(title, quest, null, null, freeResets: 1, replaceCost: 10);
        Show("free-change");
        change.Init(title, quest, null, null, freeResets: 0, replaceCost: 10);
        Show("paid-change");
        // The sheet has a backdrop and lies over the menu, so it has to go before the reward in
        // the world can be seen.
        sheet.Node.Destroy();

        var camera = Camera.Main!.Node;
        var reward = MissionRewardItem.Build().Spawn();
        // The offset is in the camera's own space, so the reward keeps its place in the picture
        // wherever the camera stands.
        reward.Node.Position = camera.TransformPoint(new Vector3(-1, -0.2f, 12));
        reward.Init(Sid.Gold, 1500);
        Show("world-reward");

        void Show(string name)
        {
            game.Pass(1);
            Shot(name);
        }
    }
}
