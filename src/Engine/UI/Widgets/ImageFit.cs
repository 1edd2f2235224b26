namespace GaleFront.Engine.UI.Widgets;

/// <summary>How a picture without nine-slice borders meets a rectangle of another shape.</summary>
public enum ImageFit
{
    Stretch,

    /// <summary>Whole, in the middle.</summary>
    Contain,

    /// <summary>Cropped to fill the rectangle.</summary>
    Cover,
}
