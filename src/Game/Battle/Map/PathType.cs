namespace GaleFront.Game.Battle.Map;

/// <summary>The style of a grid. Only <see cref="Hex"/> has a geometry.</summary>
public enum PathType
{
    Quad = 0,
    Hex = 1,
}
