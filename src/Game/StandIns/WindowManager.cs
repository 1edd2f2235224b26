/*
 * Takes requests to open, queue and close windows, and converts positions for the canvas. Opening
 * gives null and no window counts as open, so callers must check for null; an OnClose callback
 * passed in is not invoked.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowManager : Component
{
    public void OpenWindowOnMenuLoad(WindowType windowType, Dictionary<string, object>? parameters = null, Action? OnClose = null) { }
    public Window? OpenWindow<T>(Dictionary<string, object>? parameters = null, Action? OnClose = null) => null;
    public Window? currentOpenedWindow => null;
    public Node? CanvasRectTransform => null;
    public void Clear() { }
    public Vector2 CurrentResolution => Screen.Size;
    /// <summary>
    /// Moves the origin to the middle of the screen: at 1000 by 600, the point (500, 300) becomes
    /// (0, 0).
    /// </summary>
    public Vector2 GetCanvasRelatedPosition(Vector3 worldPosition) => worldPosition.XY() - Screen.Size / 2;
    public void PreinitWindowsInstances() { }
    /// <summary>
    /// Makes a new screen on each call, so callers must keep the one they want to report progress
    /// to.
    /// </summary>
    public BundlesLoadingScreen OpenBundlesLoadingInBackground() => new();
    public void AddWindowToQueue<T>(Dictionary<string, object>? parameters, WindowPriority priority, Action? OnClose) { }
    public static void BlockEnable() { }
    public static void BlockDisable() { }
    public void CloseCurrentWindow() { }
    public T? GetOpenWindow<T>() where T : Window => null;
}
