/*
 * Builds the resources panel as a widget with no children.
 */
namespace GaleFront.Game.StandIns;

public sealed class ResourcesMenuPanel : Component
{
    public static ResourcesMenuPanel Build() => Kit.Widget(new ResourcesMenuPanel());
}
