/*
 * Builds an empty panel of 864 by 230 in the plain style; Init and UnsubscribeReload change
 * nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class OpenChestsPanelController : Component
{
    public static OpenChestsPanelController Build() => Kit.Widget(new OpenChestsPanelController()).Size(864, 230).On(PanelStyle.Plain);
    public void Init() { }
    public void UnsubscribeReload() { }
}
