/*
 * Builds a page whose only content is its class name as a title.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowLeagues : Window
{
    public static WindowLeagues Build() => Kit.Page<WindowLeagues>(_ => [Kit.Title(nameof(WindowLeagues))]);
}
