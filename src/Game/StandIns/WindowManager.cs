namespace GaleFront.Game.StandIns;

public sealed class WindowManager
{
    public void OpenWindowOnMenuLoad(WindowType windowType, Dictionary<string, object>? parameters = null, Action? OnClose = null) { }
}
