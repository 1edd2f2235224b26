/*
 * Builds the missions window from three tabs and keeps one of them current. Open hands the wanted
 * tab to the main window under MissionTypeKey, and OpenWindow looks for that key in its
 * parameters. It initialises the tabs, then leaves the switching to OpenTab.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The missions: a tab each for daily quests, contracts and challenges.</summary>
public sealed class WindowQuests : Window
{
    private const string MissionTypeKey = "MissionType";
    private const MissionsTypeEnum initialTab = MissionsTypeEnum.DailyQuests;

    private Dictionary<MissionsTypeEnum, MissionsTab> missionsTabs = [];
    private MissionsTab? currentTab;

    public static event Action? OnOpen;
    public static event Action? OnClosed;

    public static WindowQuests Build() => Kit.Page<WindowQuests>(window =>
    {
        MissionsTab[] tabs = [DailyQuestsTab.Build(), ContractsTab.Build(), ChallengesTab.Build()];
        window.missionsTabs = tabs.ToDictionary(tab => tab.MissionsTabType);
        return
        [
            Kit.Column(
                Kit.Row([.. tabs.Select(tab => tab.TabButton)]).GrowWidth(),
                Kit.Box([.. tabs.Select(tab => tab.Fill())]).Grow())
                .Fill(MainWindow.TabArea),
            .. tabs.Select(tab => tab.Help),
        ];
    });

    public static void Open(MissionsTypeEnum tab) => MainWindow.Instance?.OpenMissionsWindow(new() { [MissionTypeKey] = tab });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        foreach (var tab in missionsTabs.Values)
        {
            tab.Init();
            // On a reopening the current tab is left active, since OpenTab does nothing when asked
            // for the same type and would not switch it on again.
            if (tab != currentTab)
            {
                tab.ActivateTab(false);
            }
        }

        OpenTab(contentParams.Read<MissionsTypeEnum?>(MissionTypeKey) ?? initialTab);
        OnOpen?.Invoke();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        OnClosed?.Invoke();
    }

    public void OpenTab(MissionsTypeEnum type)
    {
        // With no current tab the left side is null, which differs from any type, so the first
        // call goes through.
        if (currentTab?.MissionsTabType != type)
        {
            currentTab?.ActivateTab(false);
            currentTab = missionsTabs[type];
            currentTab.ActivateTab(true);
        }
    }

    /// <summary>
    /// The events are static and would outlive the window, so its listeners are dropped with it.
    /// </summary>
    protected override void WhenDestroyed() => OnOpen = OnClosed = null;
}
