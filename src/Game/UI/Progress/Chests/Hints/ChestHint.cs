using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>A window that is one bubble about an item, pointing at a place on the screen.</summary>
public abstract class ChestHint : Window
{
    protected const float verticalOffset = 64;

    protected Bubble hintHolder = null!;

    /// <summary>Reads "sid", without which it closes, and "position" in pixels.</summary>
    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (contentParams.Read<int?>("sid") is { } sid)
        {
            Show(sid, contentParams.Read<Vector3?>("position") is { } pixels ? hintHolder.FromScreen(pixels) : null);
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
