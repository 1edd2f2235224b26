namespace GaleFront.Engine.UI.Layout;

/// <summary>Where one side of a rectangle gets its length.</summary>
public enum Sizing
{
    /// <summary>From its own size and anchors.</summary>
    Fixed,

    /// <summary>From its text or its laid-out children; inside a row or column, no more than there is room for.</summary>
    Hug,

    /// <summary>From the room that its row or column has left.</summary>
    Grow,
}
