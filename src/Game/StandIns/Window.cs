/*
 * Declares the base of the game's windows, whose open and close methods do nothing until
 * overridden, along with some small screens and an enum. The support, settings and main windows
 * derive from it, while the loading screen and the version view are plain components.
 */
namespace GaleFront.Game.StandIns;

public class Window : Component
{
    public bool IsBaseWindow => false;
    public bool IgnoreHardwareBack => false;

    public virtual void OpenWindow(int id, Dictionary<string, object>? contentParams = null, Action? OnClose = null) { }
    public virtual void CloseWindow() { }
}

public sealed class WindowSupport : Window;

public sealed class WindowSettings : Window;

public sealed class MainWindow : Window
{
    /// <summary>
    /// Searches the scenes on each read and is null when none holds the window.
    /// </summary>
    public static MainWindow? Instance => Scenes.Find<MainWindow>();

    public void Init() { }
    /// <summary>
    /// Accepts handlers without storing them, so a subscriber is not called.
    /// </summary>
    public static event Action? OnWindowBattleOpen { add { } remove { } }
    public void OpenChestInfo(Dictionary<string, object> contentParams, Action? OnClose) { }
}

public sealed class BundlesLoadingScreen : Component
{
    public void Init() { }
    public static event Action? OnWindowBattleOpen { add { } remove { } }
    public void OpenChestInfo(Dictionary<string, object> contentParams, Action? OnClose) { }
    public void ShowSceneLoadProgress(SceneOperation ao) { }
}

public sealed class AppVersionView : Component
{
    public void Initialize() { }
}

public enum SimpleCallbackType { YesNo }
