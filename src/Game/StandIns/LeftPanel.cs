/*
 * A panel component whose Init and Hide calls change nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class LeftPanel : Component
{
    public void Init() { }
    public void Hide() { }
}
