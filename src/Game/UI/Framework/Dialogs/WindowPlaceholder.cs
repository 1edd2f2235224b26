/*
 * Builds small windows made of a header, a glowing icon and one paragraph.
 */
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Framework.Dialogs;

/// <summary>Stands in for a screen that has nothing to show.</summary>
public sealed class WindowPlaceholder : Window
{
    public static WindowPlaceholder Build() => Notice<WindowPlaceholder>(CommonTexts.PlaceholderTitle, "icon_clock", SystemMessage.ComingSoonText);

    /// <summary>
    /// WindowEvents and WindowWorld build themselves with this too, so a change of layout here
    /// alters all three windows. Title and text are passed as text keys.
    /// </summary>
    internal static T Notice<T>(string title, string icon, string text) where T : Window, new() => Kit.Dialog<T>(DialogSize.Small, window =>
    [
        Kit.Header(title, window.CloseWindow),
        Kit.Box(Kit.Glow(Theme.Rare, 300), Kit.Icon(icon, 160)).Height(176),
        Kit.Paragraph(text, Theme.LeadSize),
    ]);
}
