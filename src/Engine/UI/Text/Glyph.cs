namespace GaleFront.Engine.UI.Text;

/// <summary>A painted character, with its corners measured from the pen in font sizes. A blank has no texture.</summary>
internal readonly record struct Glyph(TextureRegion Region, Vector2 Min, Vector2 Max);
