/*
 * Builds a page with its class name as the title; OpenNewsWindow does nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowBattle : Window
{
    public static WindowBattle Build() => Kit.Page<WindowBattle>(_ => [Kit.Title(nameof(WindowBattle))]);

    public void OpenNewsWindow() { }
}
