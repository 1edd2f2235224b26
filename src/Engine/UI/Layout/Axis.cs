/*
 * The values double as Vector2 indices: 0 is X, 1 is Y.
 */
namespace GaleFront.Engine.UI.Layout;

public enum Axis
{
    Horizontal,
    Vertical,
}
