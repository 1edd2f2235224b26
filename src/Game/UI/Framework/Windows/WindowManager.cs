using GaleFront.Game.Core.Levels;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Shell.Loading;

namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>
/// The only way in which windows are created, shown and closed. In the menu they form a stack of which only the top is switched on;
/// elsewhere each is simply laid over the last.
/// </summary>
public sealed partial class WindowManager : Component
{
    private const int MostWindowsToClose = 1000;

    private readonly Dictionary<Type, WindowTemplate> windows = [];
    private readonly Dictionary<Type, Window> windowsInstances = [];

    /// <summary>The top comes first.</summary>
    private readonly List<Window> windowsQueue = [];

    /// <summary>The open windows that bypassed the stack; the top comes first.</summary>
    private readonly List<Window> overlaid = [];
    private WindowsHolderController? windowsHolderController;
    private BundlesLoadingScreen? bundlesLoadingScreen;
    private BundlesLoadingScreen? bundlesLoadingInBackgroundScreen;

    /// <summary>The current window has gone, and the one below it, if any, is current again.</summary>
    public static event Action? OnCloseWindow;

    public static event Action<Window>? OnCurrentWindowChange;

    public IReadOnlyList<WindowTemplate> windowsPrefabs { get; init; } = WindowTable.Rows;

    public Window? currentOpenedWindow { get; private set; }

    /// <summary>A window that takes the whole screen is on the stack, be it under a dialog of its own.</summary>
    public bool IsScreenTaken => windowsQueue.Exists(static window => window is { LeaveTopMenu: false, DrawRenderedBackground: false });

    private static bool InMenu => ManagerUtility.loadedScene == LoadedSceneType.Menu;

    private static MainWindow? Shell => InMenu ? MainWindow.Instance : null;

    private WindowsHolderController Holders => windowsHolderController = windowsHolderController.OrNull() ?? Scenes.Find<WindowsHolderController>() ?? AddHolders();

    /// <summary>The instance of this scene, created inactive when first asked for; null when there is no template.</summary>
    public T? GetWindow<T>() where T : Window => (T?)GetWindow(typeof(T));

    /// <summary>Returns null when refused. Asking for the current window changes nothing, and drops the table and the callback.</summary>
    public T? OpenWindow<T>(Dictionary<string, object>? contentParams = null, Action? OnClose = null) where T : Window =>
        (T?)OpenWindow(typeof(T), contentParams, OnClose);

    /// <summary>The same as <see cref="OpenWindow{T}"/>: nothing is queued.</summary>
    public void AddWindowToQueue<T>(Dictionary<string, object>? contentParams = null, WindowPriority _priority = WindowPriority.Normal, Action? OnWindowClose = null)
        where T : Window => OpenWindow<T>(contentParams, OnWindowClose);

    public bool IsWindowOpen<T>() where T : Window => GetOpenWindow<T>() != null;

    public T? GetOpenWindow<T>() where T : Window => windowsInstances.GetValueOrDefault(typeof(T)) is T { Node.ActiveInHierarchy: true } window ? window : null;

    public List<Window> GetAllOpenOverOtherWindows() => [.. windowsInstances.Values.Where(window => window.OpenOverStandartMenu && window.Node.ActiveInHierarchy)];

    public void CloseCurrentWindow() => CloseWindow(currentOpenedWindow, callClose: true);

    public void CloseAllWindows()
    {
        for (var safeBreak = 0; currentOpenedWindow != null; safeBreak++)
        {
            if (safeBreak > MostWindowsToClose)
            {
                Log.Error("Windows system has been broken");
                return;
            }

            CloseCurrentWindow();
        }
    }

    /// <summary>A window that is not the current one is only hidden, and keeps its place on the stack.</summary>
    /// <param name="callClose">Runs the window's own closing too.</param>
    public void CloseWindow(Window? window, bool callClose)
    {
        if (window == null)
        {
            return;
        }

        overlaid.Remove(window);
        if (window != currentOpenedWindow)
        {
            window.SetActive(false);
            return;
        }

        windowsQueue.Remove(window);
        ReturnTo(overlaid.FirstOrDefault() ?? windowsQueue.FirstOrDefault());
        if (WantsBackground(window))
        {
            // The window below was in sight all along, frozen, and would blink if it eased in again.
            currentOpenedWindow?.GetAllInChildren<Entrance>().ForEach(entrance => entrance.Finish());
        }

        if (callClose)
        {
            window.CloseWindow();
        }

        // Its close callback may have opened it again.
        window.SetActive(window == currentOpenedWindow);
        OnCloseWindow?.Invoke();
    }

    /// <summary>Forgets the windows of the scene that has gone.</summary>
    public void Clear()
    {
        foreach (var window in windowsInstances.Values)
        {
            window.backgroundRender?.Dispose();
        }

        windowsInstances.Clear();
        windowsQueue.Clear();
        overlaid.Clear();
        currentOpenedWindow = null;
        windowsHolderController = null;
        canvas = null;
    }

    /// <summary>Builds the tabs while the placeholder still covers the menu.</summary>
    public void PreinitWindowsInstances()
    {
        foreach (var tab in windowsPrefabs.Where(template => template.Flags.isBaseWindow))
        {
            GetWindow(tab.Class);
        }
    }

    public BundlesLoadingScreen OpenBundlesLoading() =>
        bundlesLoadingScreen = bundlesLoadingScreen.OrNull() ?? BundlesLoadingScreen.Build().Spawn(Holders.GetParentForWindow(WindowTable.TopLayer));

    public BundlesLoadingScreen OpenBundlesLoadingInBackground() => bundlesLoadingInBackgroundScreen =
        bundlesLoadingInBackgroundScreen.OrNull() ?? BundlesBackgroundLoadingScreen.Build().Spawn(Holders.GetParentForWindow(WindowTable.TopLayer));

    protected override void WhenCreated()
    {
        foreach (var template in windowsPrefabs)
        {
            if (!windows.TryAdd(template.Class, template))
            {
                Log.Error($"Key already exist {template.Class.Name} on {template.Name}");
            }
        }

        Window.OnOpenWindow += OnWindowOpen;
        ManagerUtility.EventManager.OnMenuLoaded += MenuLoaded;
    }

    protected override void WhenDestroyed()
    {
        Window.OnOpenWindow -= OnWindowOpen;
        ManagerUtility.EventManager.OnMenuLoaded -= MenuLoaded;
    }

    private static WindowsHolderController AddHolders()
    {
        var holders = Kit.Widget(new WindowsHolderController()).Fill();
        Kit.Canvas(Canvases.WindowsOrder, holders).Named("Windows");
        return (ManagerUtility.currentLoadedScene ?? Scenes.Active).Add(holders);
    }

    private static void ShowBackButtonFor(Window window)
    {
        if (window.ShowCloseButton)
        {
            Shell?.HidePlayerInfo();
        }
        else
        {
            Shell?.ShowPlayerInfo();
        }
    }

    private static bool WantsBackground(Window window) => InMenu && window is { IsBaseWindow: false, DrawRenderedBackground: true };

    private static void PaintBackground(Window window)
    {
        if (window.backgroundRender is not { } picture || picture.Width != Screen.Width || picture.Height != Screen.Height)
        {
            window.backgroundRender?.Dispose();
            window.backgroundRender = picture = new RenderTexture(Screen.Width, Screen.Height);
        }

        // A toast or the blocker must not freeze into the picture.
        var system = Canvases.Find(Canvases.SystemTag);
        system?.Enabled = false;
        Graphics.Capture(picture);
        system?.Enabled = true;
    }

    private Window? GetWindow(Type type)
    {
        if (windowsInstances.TryGetValue(type, out var window))
        {
            return window;
        }

        if (!windows.TryGetValue(type, out var template))
        {
            Log.Error($"{windows.Count}");
            foreach (var (known, row) in windows)
            {
                Log.Error($"{known} {row.Name}");
            }

            Log.Error($"No window prefab {type.FullName}");
            return null;
        }

        if (WindowErrorsController.GetScript(template.Build().Node.Root) is not { } created)
        {
            return null;
        }

        created.Flags = template.Flags;
        windowsInstances[type] = created;
        return created.Fill().Spawn(HolderOf(created));
    }

    private RectNode HolderOf(Window window) => window.IsBaseWindow ? Holders.BaseWindowsHolder : Holders.GetParentForWindow(window.Priority);

    private Window? OpenWindow(Type type, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        if (InMenu && !ManagerUtility.MenuLoaded)
        {
            Log.Info("Should wait untill menu is fully loaded, use EventManager.OnMenuLoaded");
            return null;
        }

        if (GetWindow(type) is not { } window)
        {
            return null;
        }

        var usesStack = ManagerUtility.loadedScene is LoadedSceneType.Menu or LoadedSceneType.Pregame;
        if (window != currentOpenedWindow && (!usesStack || Push(window)))
        {
            window.SetActive(true);
            window.OpenWindow(0, contentParams, OnClose);
        }

        return window;
    }

    /// <returns>False when the window was open lower down already, and has only come to the top.</returns>
    private bool Push(Window window)
    {
        if (window.IsBaseWindow)
        {
            CloseAllWindows();
        }
        else if (WantsBackground(window))
        {
            PaintBackground(window);
        }

        var wasOpen = windowsQueue.Contains(window);
        currentOpenedWindow?.SetActive(false);
        windowsQueue.Insert(0, window);
        ReturnTo(window);
        return !wasOpen;
    }

    /// <summary>Makes a window current without opening it.</summary>
    private void ReturnTo(Window? window)
    {
        currentOpenedWindow = window;
        Shell?.ToggleTopHolder(window?.LeaveTopMenu ?? true);
        Holders.SetScreenshotImage(window != null && WantsBackground(window) ? window.backgroundRender : null);
        if (window != null)
        {
            ShowBackButtonFor(window);
            window.SetActive(true);
        }
    }

    private void OnWindowOpen(Window window)
    {
        if (windowsQueue.FirstOrDefault() != window)
        {
            overlaid.Remove(window);
            overlaid.Insert(0, window);
        }

        currentOpenedWindow = window;
        ManagerUtility.EventManager.Event(new WindowOpenedEventData(window));
        if (!window.IgnoreCloseButton)
        {
            ShowBackButtonFor(window);
        }

        OnCurrentWindowChange?.Invoke(window);
        window.Node.SetParent(HolderOf(window), keepWorldPose: false);
        window.Node.MoveToLastSibling();
    }
}
