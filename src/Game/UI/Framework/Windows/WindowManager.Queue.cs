using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Social.Leagues.Promotion;
using GaleFront.Game.UI.Social.Seasons;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Framework.Windows;

public sealed partial class WindowManager
{
    /// <summary>Outlives scenes: what is queued in a battle is shown back in the menu.</summary>
    private List<InitialWindowOpenData> initialWindowsData = [];
    private Window? previousInitialWindow;

    /// <summary>Shows a window once the menu is loaded and the queued windows of earlier types have been closed.</summary>
    public void OpenWindowOnMenuLoad(WindowType windowType, Dictionary<string, object>? parameters = null, Action? OnClose = null)
    {
        initialWindowsData = [.. initialWindowsData.Append(new(windowType, parameters, OnClose)).OrderBy(entry => entry.windowType)];
        if (!ManagerUtility.MenuLoaded || initialWindowsData.Count > 1)
        {
            return;
        }

        // A latecomer waits for the queued window that is still being read: were it a tab, it would close that one unseen.
        if (previousInitialWindow is { IsBaseWindow: false } shown && windowsQueue.Contains(shown))
        {
            shown.OnClose += OpenNextWindowInSequence;
        }
        else
        {
            OpenNextWindowInSequence();
        }
    }

    private static Type ClassOf(WindowType type) => type switch
    {
        WindowType.WindowChestOpen => typeof(WindowChestOpen),
        WindowType.WindowGoogleLogin => typeof(WindowGoogleLogin),
        WindowType.WindowLeagueReached => typeof(WindowLeagueReached),
        WindowType.WindowSeasonEnd or WindowType.WindowNewSeason => typeof(WindowStartEndSeason),
        WindowType.WindowSeasonReward => typeof(WindowSeasonRewards),
        WindowType.WindowRateGame => typeof(WindowRateGame),
        WindowType.WindowBattlePass => typeof(WindowBattlePass),
        WindowType.WindowStore => typeof(WindowStore),
        _ => typeof(WindowBattle),
    };

    private void MenuLoaded()
    {
        OpenWindow<WindowBattle>();
        OpenNextWindowInSequence();
    }

    private void OpenNextWindowInSequence()
    {
        previousInitialWindow?.OnClose -= OpenNextWindowInSequence;
        previousInitialWindow = null;

        // A window that can't be shown, or closes itself at once, must not hold up those behind it.
        while (previousInitialWindow == null && ManagerUtility.MenuLoaded && initialWindowsData is [var next, ..])
        {
            initialWindowsData.RemoveAt(0);
            var opened = OpenWindow(ClassOf(next.windowType), next.parameters, next.OnClose);
            previousInitialWindow = windowsQueue.Contains(opened!) ? opened : null;
        }

        if (initialWindowsData.Count > 0)
        {
            previousInitialWindow?.OnClose += OpenNextWindowInSequence;
        }
    }

    private sealed record InitialWindowOpenData(WindowType windowType, Dictionary<string, object>? parameters, Action? OnClose);
}
