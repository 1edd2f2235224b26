using GaleFront.Game.Core.Levels;

namespace GaleFront.Game.Net.Connectivity;

/// <summary>Covers the screen while the connection is away, and reloads the menu when it comes back there.</summary>
public sealed partial class NoInternetBlocker : Component
{
    private Node holder = null!;
    private TweenAlpha fade = null!;
    private bool internetPresent;

    public bool IsShowing => holder.ActiveSelf;

    protected override void WhenCreated()
    {
        Node.KeepAcrossScenes();
        ManagerUtility.OnManagersInit += Init;
    }

    private void Init()
    {
        ManagerUtility.OnManagersInit -= Init;
        ManagerUtility.EventManager.OnMenuSceneLoaded += MenuSceneLoaded;
        InternetReachability.OnInternetConnected += Connected;
        InternetReachability.OnInternetDisconnected += Disconnected;
        internetPresent = InternetReachability.IsInternetConnected;
        Hide();
    }

    private void Disconnected()
    {
        internetPresent = false;
        Show();
    }

    private void Connected()
    {
        if (!internetPresent && ManagerUtility.loadedScene is LoadedSceneType.Menu or LoadedSceneType.NoInternet)
        {
            ManagerUtility.LevelLoader.GoToMenu();
        }

        Hide();
        internetPresent = true;
    }

    private void MenuSceneLoaded()
    {
        // The menu may load between the connection's return and the monitor's next look; it needs no second load then.
        internetPresent |= InternetReachability.IsInternetConnected;
        if (!internetPresent)
        {
            Show();
        }
    }

    private void Show()
    {
        if (!IsShowing)
        {
            holder.SetActive(true);
            fade.Restart();
        }
    }

    private void Hide() => holder.SetActive(false);
}
