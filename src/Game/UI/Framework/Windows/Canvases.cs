using GaleFront.Game.Battle.Hud;

namespace GaleFront.Game.UI.Framework.Windows;

/// <summary>The tags by which the canvases are found, and the order of those that lie over a scene's own.</summary>
public static class Canvases
{
    public const string MenuTag = "MenuCanvas";
    public const string LoadingTag = "LoadingCanvas";
    public const string SystemTag = "SystemCanvas";

    /// <summary>A widget with this tag keeps a drag that starts on it from the league map.</summary>
    public const string OverMapTag = BattleCanvas.PointerOverUITag;

    public const int VersusOrder = 4_000;
    public const int WindowsOrder = 5_000;
    public const int TutorialOrder = 6_000;
    public const int SystemOrder = 20_000;

    public static Canvas? Find(string tag) => Scenes.FindAll<Canvas>().Find(canvas => canvas.Node.Tag == tag);
}
