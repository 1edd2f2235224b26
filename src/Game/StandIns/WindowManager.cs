namespace GaleFront.Game.StandIns;

public sealed class WindowManager
{
    public void OpenWindowOnMenuLoad(WindowType windowType, Dictionary<string, object>? parameters = null, Action? OnClose = null) { }
    public void OpenWindow<T>(Dictionary<string, object>? parameters = null, Action? OnClose = null) { }
    public void AddWindowToQueue<T>(Dictionary<string, object>? parameters, WindowPriority priority, Action? OnClose) { }
    public static void BlockEnable() { }
    public static void BlockDisable() { }
    public void CloseCurrentWindow() { }
}
