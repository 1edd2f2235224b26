/*
 * Builds the squad upgrade page, which holds only a title.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowSquadUpgrade : Window
{
    public static WindowSquadUpgrade Build() => Kit.Page<WindowSquadUpgrade>(_ => [Kit.Title(nameof(WindowSquadUpgrade))]);
}
