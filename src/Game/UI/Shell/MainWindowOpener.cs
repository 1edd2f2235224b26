using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Shell;

/// <summary>Opens the shell as a window, for a scene that is built without it. The menu has its own.</summary>
public sealed class MainWindowOpener : Component
{
    private const float Delay = 0.1f;

    public void Open() => ManagerUtility.WindowManager.AddWindowToQueue<MainWindow>([], WindowPriority.EndOfQueue);

    protected override void FirstFrame() => After(Delay, Open);
}
