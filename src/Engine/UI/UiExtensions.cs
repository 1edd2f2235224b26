namespace GaleFront.Engine.UI;

/// <summary>Short ways to the rectangle of a widget.</summary>
public static class UiExtensions
{
    extension(Component component)
    {
        /// <summary>The node of a component that is known to sit in a canvas.</summary>
        public RectNode RectNode => (RectNode)component.Node;
    }

    extension(Anchor anchor)
    {
        /// <summary>From (0, 0) at the bottom left to (1, 1) at the top right.</summary>
        public Vector2 Point => new Vector2((int)anchor % 3, (int)anchor / 3) / 2;
    }
}
