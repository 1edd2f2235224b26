/*
 * Builds a widget with a background image that fills it; Init and CloseGlobalMap change nothing.
 */
namespace GaleFront.Game.StandIns;

public sealed class WindowGlobalMap : Component
{
    public static WindowGlobalMap Build() => Kit.Widget(new WindowGlobalMap(), Kit.Image("gf_bg").Fill());
    public void Init() { }
    public void CloseGlobalMap() { }
}
