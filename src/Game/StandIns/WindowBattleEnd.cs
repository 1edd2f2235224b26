/*
 * Builds a page titled with its class name and takes reward data without showing it.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowBattleEnd : Window
{
    public static WindowBattleEnd Build() => Kit.Page<WindowBattleEnd>(_ => [Kit.Title(nameof(WindowBattleEnd))]);

    public void ShowReward(JObject data) { }
}
