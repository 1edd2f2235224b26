using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>A window that is one bubble about an item, pointing at a place on the screen.</summary>
public abstract class ChestHint : Window
{
    private const string SidKey = "sid";
    private const string PositionKey = "position";
    protected const float verticalOffset = 64;

    protected Bubble hintHolder = null!;

    /// <param name="pixels">Where on the screen the bubble points.</param>
    public static T? Open<T>(int sid, Vector2 pixels) where T : ChestHint =>
        ManagerUtility.WindowManager.OpenWindow<T>(new() { [SidKey] = sid, [PositionKey] = new Vector3(pixels, 0) });

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (contentParams.Read<int?>(SidKey) is { } sid)
        {
            Show(sid, contentParams.Read<Vector3?>(PositionKey) is { } pixels ? hintHolder.FromScreen(pixels) : null);
        }
        else
        {
            CloseWindow();
        }
    }

    protected abstract void Show(int sid, Vector2? point);

    protected override void Update()
    {
        if (hintHolder.PressedOutside)
        {
            CloseWindow();
        }
    }
}
