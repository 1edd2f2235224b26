namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>Cube coordinates of a hexagon; the three always sum to zero.</summary>
public interface IHexCoordinates
{
    int X { get; }

    int Y { get; }

    int Z { get; }
}
