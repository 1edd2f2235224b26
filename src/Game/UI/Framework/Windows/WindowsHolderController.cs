namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>The layers in which a scene's windows lie. A scene that has none gets a bare one with its first window.</summary>
public sealed class WindowsHolderController : Component
{
    private readonly List<RectNode> windowsHolders = [];

    public Image? screenshotImage { get; init; }

    public RectNode? baseWindowsHolder { get; init; }

    public RectNode BaseWindowsHolder => baseWindowsHolder ?? GetParentForWindow(0);

    /// <summary>Missing layers are added over everything that the controller holds so far.</summary>
    public RectNode GetParentForWindow(int windowPriority)
    {
        while (windowsHolders.Count <= windowPriority)
        {
            windowsHolders.Add(Kit.Box().Named($"Windows holder for priority {windowsHolders.Count}").Fill().Spawn(Node).RectNode);
        }

        return windowsHolders[windowPriority];
    }

    public void SetScreenshotImage(Texture? texture)
    {
        screenshotImage?.SetActive(texture != null);
        if (texture != null)
        {
            screenshotImage?.Show(texture);
        }
    }
}
