/*
 * Builds the player item as a widget with no children.
 */
namespace GaleFront.Game.StandIns;

public sealed class PlayerItem : Component
{
    public static PlayerItem Build() => Kit.Widget(new PlayerItem());
}
