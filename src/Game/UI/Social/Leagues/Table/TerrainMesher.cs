namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>Gives the terrain its faces. Facets are cut along the coast and along the sea's bands of colour, so that these run in smooth lines.</summary>
internal sealed class TerrainMesher(TablePlan plan, MeshChunks flats, MeshChunks heights)
{
    private const float BeachWidth = 0.75f;
    private const float StratumHeight = 0.55f;

    /// <summary>The upward part of a normal below which nothing grows on a face.</summary>
    private const float Steep = 0.74f;

    /// <summary>Land above this throws a shadow.</summary>
    private const float Upland = 1.5f;

    /// <summary>The open sea is one sheet, which lies this far under the coastal water.</summary>
    private const float OpenSeaDepth = 0.04f;

    private readonly TerrainPoint[] facet = new TerrainPoint[3];

    public void Add(Terrain terrain)
    {
        terrain.ForEachFacet(AddFacet);

        var (area, sheet) = (plan.Area, flats.At(plan.Area.Min - Vector2.One * 1000));
        sheet.Color = plan.Sea[^1].Color;
        sheet.Quad(new(area.X, -OpenSeaDepth, area.Y), new(area.X, -OpenSeaDepth, area.YMax), new(area.XMax, -OpenSeaDepth, area.YMax), new(area.XMax, -OpenSeaDepth, area.Y));
    }

    private void AddFacet(TerrainPoint a, TerrainPoint b, TerrainPoint c)
    {
        var (least, most) = (MathF.Min(a.Shore, MathF.Min(b.Shore, c.Shore)), MathF.Max(a.Shore, MathF.Max(b.Shore, c.Shore)));
        (facet[0], facet[1], facet[2]) = (a, b, c);
        var grain = 0.975f + Noise.Hash((int)((a.Place.X + b.Place.X) * 40), (int)(c.Place.Y * 40)) * 0.05f;
        if (most > 0)
            AddLand(a, b, c, least, grain);

        var near = 0f;
        for (var band = 0; band < plan.Sea.Count - 1 && least < near; band++)
        {
            var (reach, color) = plan.Sea[band];
            if (most > -reach)
                AddSlice(flats, -reach, near, color.Shade(float.Lerp(grain, 1, 0.6f)));
            near = -reach;
        }
    }

    private void AddLand(TerrainPoint a, TerrainPoint b, TerrainPoint c, float leastShore, float grain)
    {
        var corner = a.Place.OnGround(a.Height);
        var upright = Vector3.Cross(b.Place.OnGround(b.Height) - corner, c.Place.OnGround(c.Height) - corner).Normalized().Y;
        var (region, height) = (a.Region, (a.Height + b.Height + c.Height) / 3);
        var rock = region.Rock[(int)(height / StratumHeight) % region.Rock.Count];
        var isSteep = upright < Steep;
        if (isSteep)
            a.IsSteep = b.IsSteep = c.IsSteep = true;

        // The snow line is ragged, and lies higher on sheer faces.
        var isSummit = height + (grain - 1) * 14 + (upright - Steep) * 2 > region.Summit.Above;
        var color = isSummit ? region.Summit.Color : isSteep ? rock : Color.Lerp(Color.Lerp(a.Ground, b.Ground, 0.5f), c.Ground, 1 / 3f);
        var chunks = height > Upland ? heights : flats;
        if (leastShore >= BeachWidth || isSteep)
        {
            AddSlice(chunks, 0, float.MaxValue, color.Shade(grain));
            return;
        }

        AddSlice(chunks, 0, BeachWidth, region.Beach.Shade(grain));
        AddSlice(chunks, BeachWidth, float.MaxValue, color.Shade(grain));
    }

    /// <summary>Adds the part of the facet that lies between two distances from the shore.</summary>
    private void AddSlice(MeshChunks chunks, float low, float high, Color color)
    {
        Span<Vector3> corners = stackalloc Vector3[6];
        var count = 0;
        for (var i = 0; i < facet.Length; i++)
        {
            var (from, to) = (facet[i], facet[(i + 1) % facet.Length]);
            if (from.Shore >= low && from.Shore <= high)
                corners[count++] = from.Place.OnGround(from.Height);

            var (first, second) = from.Shore < to.Shore ? (low, high) : (high, low);
            if (from.Shore < first != to.Shore < first)
                corners[count++] = Crossing(from, to, first);
            if (from.Shore < second != to.Shore < second)
                corners[count++] = Crossing(from, to, second);
        }

        var mesh = chunks.At(facet[0].Place);
        mesh.Color = color;
        mesh.Polygon(corners[..count]);
    }

    /// <summary>The point of an edge at a distance from the shore. Land begins to rise at the waterline, not at the edge's wet end.</summary>
    private static Vector3 Crossing(TerrainPoint from, TerrainPoint to, float shore)
    {
        var height = shore <= 0 ? 0 : float.Lerp(from.Height, to.Height, Maths.InverseLerp(MathF.Max(from.Shore, 0), MathF.Max(to.Shore, 0), shore));
        return Vector2.Lerp(from.Place, to.Place, Maths.InverseLerp(from.Shore, to.Shore, shore)).OnGround(height);
    }
}
