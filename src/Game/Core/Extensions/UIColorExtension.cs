namespace GaleFront.Game.Core.Extensions;

/// <summary>Colours from numbers such as 0xFF8000.</summary>
public static class UIColorExtension
{
    public static Color fromHex(this Color _, int hex, float alpha = 1) =>
        Color.FromBytes((hex >> 16) & 0xFF, (hex >> 8) & 0xFF, hex & 0xFF).WithAlpha(alpha);
}
