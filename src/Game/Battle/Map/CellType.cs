namespace GaleFront.Game.Battle.Map;

/// <summary>The terrain of a cell, which alone decides who may walk on it.</summary>
public enum CellType
{
    Restricted = 0,
    Debree = 1,
    Free = 2,
}
