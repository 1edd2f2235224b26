namespace GaleFront.Engine.UI.Widgets;

/// <summary>The way in which an image grows with its fill amount.</summary>
public enum FillMethod
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>From twelve o'clock.</summary>
    Clockwise,
    Anticlockwise,
}
