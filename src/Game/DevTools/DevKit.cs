using GaleFront.Game.Battle.Hud;

namespace GaleFront.Game.DevTools;

/// <summary>What the panels of the developer's scenes add to the kit.</summary>
internal static class DevKit
{
    /// <summary>Over the battle's own canvas, and under every window.</summary>
    public const int PanelOrder = 100;

    /// <summary>A low button that takes its share of its row or the width of its column.</summary>
    public static KitButton Tool(string caption, Action onClick, ButtonStyle style = ButtonStyle.Secondary, string? icon = null)
    {
        var button = Kit.Button(caption, style, onClick, icon).Height(Theme.SmallButtonHeight).GrowWidth();
        button.Caption.FontSize(Theme.BodySize);
        button.Icon.Size(40, 40);
        return button;
    }

    public static KitButton SmallIcon(string icon, Action onClick) => Kit.IconButton(icon, ButtonStyle.Secondary, onClick, Theme.SmallButtonHeight);

    /// <summary>An amber frame for the widget that is chosen.</summary>
    public static Image Highlight() => Kit.Image("ui_frame").Tinted(Theme.Gold).Fill(-2).Hidden();

    /// <summary>Makes a panel of a row or column, through which no touch reaches the field.</summary>
    public static T OverField<T>(this T group) where T : Component => group.Pad(Theme.Gap).On(PanelStyle.Plain).CoveringField();
}
