/*
 * Builds a page titled with its class name and carries a static callback for changes of game mode.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowBattlePreparation : Window
{
    public static WindowBattlePreparation Build() => Kit.Page<WindowBattlePreparation>(_ => [Kit.Title(nameof(WindowBattlePreparation))]);

    public static Action<GameModeType>? OnGameModeChanged;
}
