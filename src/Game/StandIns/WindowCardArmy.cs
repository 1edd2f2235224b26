/*
 * Builds a page that holds only its class name as a title.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowCardArmy : Window
{
    public static WindowCardArmy Build() => Kit.Page<WindowCardArmy>(_ => [Kit.Title(nameof(WindowCardArmy))]);
}
