/*
 * A panel whose Init neither keeps nor calls the capitulate action.
 */
namespace GaleFront.Game.StandIns;

public sealed class RightPanel : Component
{
    public void Init(Action capitulateAction) { }
    public void Hide() { }
}
