namespace GaleFront.Engine.UI.Text;

/// <summary>Everything besides the text and the box that decides where a label's letters go.</summary>
internal readonly record struct TextSettings(
    float Size, float MinSize, FontWeight Weight, bool Wrap, bool AllCaps, bool Tags, float LineHeight, TextOverflow Overflow);
