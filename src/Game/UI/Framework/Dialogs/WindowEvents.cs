using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>The board of special operations, of which none is running.</summary>
public sealed class WindowEvents : Window
{
    public static WindowEvents Build() => WindowPlaceholder.Notice<WindowEvents>(CommonTexts.EventsTitle, "icon_flag", CommonTexts.EventsEmpty);
}
