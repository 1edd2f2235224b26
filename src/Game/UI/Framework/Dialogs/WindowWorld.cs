using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>News of the other fronts, of which there is none.</summary>
public sealed class WindowWorld : Window
{
    public static WindowWorld Build() => WindowPlaceholder.Notice<WindowWorld>(CommonTexts.WorldTitle, "icon_globe", CommonTexts.WorldEmpty);
}
