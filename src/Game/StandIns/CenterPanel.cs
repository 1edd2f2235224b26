/*
 * Accepts the start and time-over calls of a battle panel without acting on them.
 */
namespace GaleFront.Game.StandIns;

public sealed class CenterPanel : Component
{
    public void Init(int startTimer) { }
    public void ShowTimeIsOverText() { }
}
