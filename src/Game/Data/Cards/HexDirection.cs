namespace GaleFront.Game.Data.Cards;

/// <summary>A direction from a cell. <see cref="C"/> is the cell itself; no side of a hexagon faces north or south.</summary>
public enum HexDirection
{
    C = 0,
    N = 1,
    S = 2,
    W = 3,
    E = 4,
    NE = 5,
    NW = 6,
    SE = 7,
    SW = 8,
}
