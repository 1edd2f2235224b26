/*
 * A panel whose Init and visibility calls change nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class TopPanel : Component
{
    public void Init() { }
    public void SetPanelVisible(bool visible) { }
}
