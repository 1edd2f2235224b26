/*
 * Takes a title and a description through a static call that shows nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowDescription : Window
{
    public static void ShowDescription(string title, string description) { }
}
