using GaleFront.Game.Battle.View.Scenery;

namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>Gives the terrain its faces. Facets are cut along the coast and along the sea's bands of colour, so that these run in smooth lines.</summary>
internal sealed class TerrainMesher(TablePlan plan, MeshChunks flats, MeshChunks heights)
{
    private const float BeachWidth = 0.75f;
    private const float StratumHeight = 0.55f;
    private const int MostCorners = 6;

    /// <summary>The upward part of a normal below which nothing grows on a face.</summary>
    private const float Steep = 0.74f;

    /// <summary>Land above this throws a shadow.</summary>
    private const float Upland = 1.5f;

    /// <summary>The open sea is one sheet, which lies this far under the coastal water.</summary>
    private const float OpenSeaDepth = 0.04f;

    private static readonly Func<TerrainPoint, float> ByShore = point => point.Shore, ByHeight = point => point.Height;

    private readonly TerrainPoint[] facet = new TerrainPoint[3];

    public void Add(Terrain terrain)
    {
        terrain.ForEachFacet(AddFacet);

        // In a chunk of its own, or it would keep a piece of coast from ever being culled.
        var (area, sheet) = (plan.Area, flats.At(plan.Area.Min - plan.Area.Size));
        sheet.Color = plan.Sea[^1].Color;
        sheet.Quad(new(area.X, -OpenSeaDepth, area.Y), new(area.X, -OpenSeaDepth, area.YMax), new(area.XMax, -OpenSeaDepth, area.YMax), new(area.XMax, -OpenSeaDepth, area.Y));
    }

    private void AddFacet(TerrainPoint a, TerrainPoint b, TerrainPoint c)
    {
        var (least, most) = (MathF.Min(a.Shore, MathF.Min(b.Shore, c.Shore)), MathF.Max(a.Shore, MathF.Max(b.Shore, c.Shore)));
        (facet[0], facet[1], facet[2]) = (a, b, c);
        var grain = 0.975f + Noise.Hash((int)((a.Place.X + b.Place.X) * 40), (int)(c.Place.Y * 40)) * 0.05f;
        if (most > 0)
        {
            AddLand(a, b, c, least, grain);
        }

        // Each band shades from the colour of the one before it, so the sea has no hard edges to break into steps.
        var (near, nearColor) = (0f, plan.Sea[0].Color);
        for (var band = 0; band < plan.Sea.Count - 1 && least < near; band++)
        {
            var (reach, color) = plan.Sea[band];
            if (most > -reach)
            {
                AddWater(-reach, near, color, nearColor);
            }

            (near, nearColor) = (-reach, color);
        }
    }

    private void AddLand(TerrainPoint a, TerrainPoint b, TerrainPoint c, float leastShore, float grain)
    {
        var corner = a.Place.OnGround(a.Height);
        var upright = Vector3.Cross(b.Place.OnGround(b.Height) - corner, c.Place.OnGround(c.Height) - corner).Normalized().Y;
        var (region, height) = (a.Region ?? b.Region ?? c.Region!, (a.Height + b.Height + c.Height) / 3);
        var rock = region.Rock[(int)(height / StratumHeight) % region.Rock.Count];
        var isSteep = upright < Steep;
        if (isSteep)
        {
            a.IsSteep = b.IsSteep = c.IsSteep = true;
        }

        // The snow line is ragged, and lies higher on sheer faces.
        var isSummit = height + (grain - 1) * 14 + (upright - Steep) * 2 > region.Summit.Above;
        var color = isSummit ? region.Summit.Color : isSteep ? rock : Color.Lerp(Color.Lerp(a.Ground, b.Ground, 0.5f), c.Ground, 1 / 3f);
        var chunks = height > Upland ? heights : flats;
        if (isSteep && region.HasStrata && leastShore > 0)
        {
            AddStrata(chunks, region.Rock, grain);
            return;
        }

        if (leastShore >= BeachWidth || isSteep)
        {
            AddSlice(chunks, ByShore, 0, float.MaxValue, color.Shade(grain));
            return;
        }

        AddSlice(chunks, ByShore, 0, BeachWidth, region.Beach.Shade(grain));
        AddSlice(chunks, ByShore, BeachWidth, float.MaxValue, color.Shade(grain));
    }

    private void AddStrata(MeshChunks chunks, List<Color> rock, float grain)
    {
        var (foot, top) = (facet.Min(ByHeight), facet.Max(ByHeight));
        for (var stratum = (int)(foot / StratumHeight); stratum * StratumHeight < top; stratum++)
        {
            AddSlice(chunks, ByHeight, stratum * StratumHeight, (stratum + 1) * StratumHeight, rock[stratum % rock.Count].Shade(grain));
        }
    }

    private void AddWater(float far, float near, Color farColor, Color nearColor)
    {
        Span<Vector3> corners = stackalloc Vector3[MostCorners];
        Span<float> shores = stackalloc float[MostCorners];
        Span<MeshVertex> vertices = stackalloc MeshVertex[Slice(ByShore, far, near, corners, shores)];
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new MeshVertex(corners[i], Vector3.UnitY, Color.Lerp(farColor, nearColor, Maths.InverseLerp(far, near, shores[i])));
        }

        flats.At(facet[0].Place).Polygon(vertices);
    }

    private void AddSlice(MeshChunks chunks, Func<TerrainPoint, float> measure, float low, float high, Color color)
    {
        Span<Vector3> corners = stackalloc Vector3[MostCorners];
        var count = Slice(measure, low, high, corners, stackalloc float[MostCorners]);
        var mesh = chunks.At(facet[0].Place);
        mesh.Color = color;
        mesh.Polygon(corners[..count]);
    }

    /// <summary>Finds the corners of the part of the facet where a measure lies between two values, and the measure at each.</summary>
    private int Slice(Func<TerrainPoint, float> measure, float low, float high, Span<Vector3> corners, Span<float> values)
    {
        var count = 0;
        for (var i = 0; i < facet.Length; i++)
        {
            var (from, to) = (facet[i], facet[(i + 1) % facet.Length]);
            var (start, end) = (measure(from), measure(to));
            if (start >= low && start <= high)
            {
                values[count] = start;
                corners[count++] = from.Place.OnGround(from.Height);
            }

            var (first, second) = start < end ? (low, high) : (high, low);
            if (start < first != end < first)
            {
                values[count] = first;
                corners[count++] = Between(from, to, Maths.InverseLerp(start, end, first));
            }

            if (start < second != end < second)
            {
                values[count] = second;
                corners[count++] = Between(from, to, Maths.InverseLerp(start, end, second));
            }
        }

        return count;
    }

    /// <summary>A point of an edge. Land begins to rise at the waterline, not at the edge's wet end.</summary>
    private static Vector3 Between(TerrainPoint from, TerrainPoint to, float along)
    {
        var climbed = from.Shore > 0 == to.Shore > 0
            ? along
            : Maths.InverseLerp(MathF.Max(from.Shore, 0), MathF.Max(to.Shore, 0), float.Lerp(from.Shore, to.Shore, along));
        return Vector2.Lerp(from.Place, to.Place, along).OnGround(float.Lerp(from.Height, to.Height, climbed));
    }
}
