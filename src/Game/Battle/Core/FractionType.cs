namespace GaleFront.Game.Battle.Core;

/// <summary>The side of a unit or player. <see cref="Default"/> is neutral; <see cref="Undefined"/> is no side, and a draw.</summary>
public enum FractionType
{
    Default = 0,
    Red = 1,
    Blue = 2,
    Green = 3,
    Yellow = 4,
    Purple = 5,
    Orange = 6,
    Gray = 7,
    Undefined = 8,
}
