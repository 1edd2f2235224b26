namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>The drawn shape of a cell: a hexagon a little smaller than the cell, so that neighbours show a gap.</summary>
public static class HexMetrics
{
    public const float outerRadius = HexCoordinates.OUTERRADIUS;
    public const float innerRadius = HexCoordinates.INNERRADIUS;

    private const float Tip = outerRadius * 0.9f;
    private const float Side = innerRadius * 0.9f;
    private const float Depth = 2f;

    /// <summary>Clockwise from the north, the first repeated at the end.</summary>
    public static IReadOnlyList<Vector3> corners { get; } =
    [
        new(0, 0, Tip), new(Side, 0, Tip / 2), new(Side, 0, -Tip / 2), new(0, 0, -Tip), new(-Side, 0, -Tip / 2), new(-Side, 0, Tip / 2),
        new(0, 0, Tip),
    ];

    /// <summary>The top face, over vertices that alternate between a corner and the point below it.</summary>
    public static IReadOnlyList<int> triagles { get; } = [0, 2, 10, 8, 10, 2, 8, 2, 4, 6, 8, 4];

    public static Mesh GetHexMesh(float Scale, Vector3 GlobalPos)
    {
        var points = corners.Select(corner => corner * Scale + GlobalPos).SelectMany(top => new[] { top, top - Vector3.UnitY * Depth });
        return new Mesh([.. points.Select(point => new MeshVertex(point, Vector3.UnitY, Color.White))], [.. triagles]);
    }
}
