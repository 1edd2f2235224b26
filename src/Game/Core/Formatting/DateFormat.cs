namespace GaleFront.Game.Core.Formatting;

/// <summary>A standard date or time pattern; the name is its format letter.</summary>
public enum DateFormat
{
    d,
    D,
    T,
    t,
}
