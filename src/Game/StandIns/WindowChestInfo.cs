/*
 * Builds a widget that fills its parent and holds one box.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowChestInfo : Component
{
    /// <summary>
    /// Set while Build runs; an instance made in another way has null here.
    /// </summary>
    public Node holderObject = null!;
    /// <summary>
    /// Accepts handlers without storing them.
    /// </summary>
    public static event Action? OnChestOpen { add { } remove { } }

    public static WindowChestInfo Build() => Kit.Widget<WindowChestInfo>(panel => [Kit.Box().Into(out panel.holderObject)]).Fill();

    public void OpenWindow(Dictionary<string, object> contentParams, Action? OnClose) { }
}
