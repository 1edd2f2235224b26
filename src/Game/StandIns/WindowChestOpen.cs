/*
 * Builds a page titled with its class name and reports that no chest is opening.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowChestOpen : Window
{
    public static bool ChestIsOpening => false;

    public static WindowChestOpen Build() => Kit.Page<WindowChestOpen>(_ => [Kit.Title(nameof(WindowChestOpen))]);
}
