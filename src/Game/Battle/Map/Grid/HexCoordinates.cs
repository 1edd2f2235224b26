namespace GaleFront.Game.Battle.Map.Grid;

/// <summary>The axial position of a pointy-top hexagon on a grid whose odd rows are shifted east.</summary>
public readonly struct HexCoordinates(int x, int z) : IHexCoordinates
{
    public const float OUTERRADIUS = 1f;
    public const float INNERRADIUS = 0.8660254f;
    public const float CELLSIZE = 1f;

    private const float ColumnStep = INNERRADIUS * 2f;
    private const float RowStep = OUTERRADIUS * 1.5f;

    public int X => x;

    public int Y => -x - z;

    public int Z => z;

    public int Column => x + z / 2;

    /// <summary>The centre of the hexagon on a grid of cell size 1.</summary>
    public Vector3 Centre => new((x + z * 0.5f) * ColumnStep, 0f, z * RowStep);

    public static HexCoordinates FromOffsetCoordinates(int x, int z) => new(x - z / 2, z);

    public static HexCoordinates FromIndex(int cell, int width) => FromOffsetCoordinates(cell % width, cell / width);

    /// <summary>The hexagon under a position on a grid of cell size 1.</summary>
    public static HexCoordinates FromPosition(Vector3 position)
    {
        var offset = position.Z / (RowStep * 2f);
        var x = position.X / ColumnStep - offset;
        var y = -position.X / ColumnStep - offset;
        var z = -x - y;
        var (iX, iY, iZ) = ((int)MathF.Round(x), (int)MathF.Round(y), (int)MathF.Round(z));

        // Near an edge the three roundings disagree: rebuild the one that was rounded furthest.
        if (iX + iY + iZ != 0)
        {
            var (dX, dY, dZ) = (MathF.Abs(x - iX), MathF.Abs(y - iY), MathF.Abs(z - iZ));
            if (dX > dY && dX > dZ)
            {
                iX = -iY - iZ;
            }
            else if (dZ > dY)
            {
                iZ = -iX - iY;
            }
        }

        return new HexCoordinates(iX, iZ);
    }

    /// <summary>The steps to another hexagon with nothing in the way.</summary>
    public int DistanceTo(HexCoordinates other) => (Math.Abs(X - other.X) + Math.Abs(Y - other.Y) + Math.Abs(Z - other.Z)) / 2;

    public override string ToString() => FormattableString.Invariant($"({X}, {Y}, {Z})");

    public string ToStringOnSeparateLines() => FormattableString.Invariant($"{X}\n{Y}\n{Z}");
}
