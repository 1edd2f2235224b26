/*
 * Lays a staggered grid of points over the plan's area and works out how far inland each lies, its
 * height, region, colour and cover. The constructor does this in passes over the same mutable
 * points: coasts, mountains, the blend of regions, patches and lastly the route, with later passes
 * building on what earlier ones left. Strokes and legs find their points through ForEachNear,
 * which picks a box of the grid, and Measure, which gives the distance to a leg. Afterwards
 * callers read points or facets, and may still level ground or mark points as taken.
 */
namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>The shape and the colours of the league map's land, on a grid of roughly equal triangles.</summary>
internal sealed class Terrain
{
    /// <summary>
    /// Rows stand about 0.87 of a step apart, the height of an equilateral triangle, and odd rows
    /// are shifted by half a step.
    /// </summary>
    private const float Spacing = 0.9f, RowSpacing = 0.78f;
    /// <summary>
    /// Shore starts at minus this. A point still there was reached by no coast, so it is never
    /// shaped and keeps a null region.
    /// </summary>
    private const float OpenSea = 6;
    private const float RoadHalfWidth = 1.1f, RoadShoulder = 3.4f;

    /// <summary>The width of the belt in which one region fades into the next.</summary>
    private const float Border = 7;

    private readonly TablePlan plan;
    private readonly int columns, rows;

    public Terrain(TablePlan plan)
    {
        this.plan = plan;
        (columns, rows) = (Maths.CeilToInt(plan.Area.Width / Spacing) + 2, Maths.CeilToInt(plan.Area.Height / RowSpacing) + 1);
        Points = new TerrainPoint[columns * rows];
        for (var i = 0; i < Points.Length; i++)
        {
            Points[i] = Lay(i % columns, i / columns);
        }

        DrawCoasts();
        // This only fills in Rise. Shape turns it into height, so the mountains must be complete
        // before the loop below.
        foreach (var region in plan.Regions)
        {
            RaiseMountains(region);
        }

        foreach (var point in Points)
        {
            if (point.Shore > -OpenSea)
            {
                Shape(point);
            }

            if (point.Shore < -OpenSea / 2)
            {
                point.Cover = plan.Waves;
            }
        }

        foreach (var patch in plan.Regions.SelectMany(region => region.Patches))
        {
            LayPatch(patch);
        }

        // The route comes last because it blends into the finished height; shaping after it would
        // overwrite the grade.
        foreach (var (from, to) in plan.Route.Zip(plan.Route.Skip(1)))
        {
            GradeRoad(from, to);
        }
    }

    public TerrainPoint[] Points { get; }

    /// <summary>Each with its corners clockwise.</summary>
    public void ForEachFacet(Action<TerrainPoint, TerrainPoint, TerrainPoint> visit)
    {
        for (var row = 0; row < rows - 1; row++)
        {
            for (var i = row * columns; i < (row + 1) * columns - 1; i++)
            {
                // Each cell is split along its shorter diagonal. In an even row b stands half a
                // step right of a, so the cut runs from b to d; in an odd row it runs from a to c.
                var (a, b, c, d) = (Points[i], Points[i + columns], Points[i + columns + 1], Points[i + 1]);
                visit(a, b, row % 2 == 0 ? d : c);
                visit(row % 2 == 0 ? b : a, c, d);
            }
        }
    }

    /// <summary>
    /// Undoes the arithmetic of Lay instead of searching. In an odd row, a place 1.8 from the left
    /// edge gives 1.8 / 0.9 + 0.5 - 0.5, which is column 2. Jitter is ignored, so a neighbour may
    /// be slightly nearer. Places outside the area give a point on its rim.
    /// </summary>
    public TerrainPoint Nearest(Vector2 place)
    {
        var row = Math.Clamp(Maths.RoundToInt((place.Y - plan.Area.Y) / RowSpacing), 0, rows - 1);
        return Points[row * columns + Math.Clamp(Maths.RoundToInt((place.X - plan.Area.X) / Spacing + 0.5f - row % 2 * 0.5f), 0, columns - 1)];
    }

    /// <summary>Makes level ground for a building, and gives its height.</summary>
    public float Level(Vector2 centre, float radius)
    {
        const float slope = 1.5f;
        var height = Nearest(centre).Height;
        ForEachNear(centre, centre, radius + slope, point =>
        {
            // Water and the roadside keep their height, so a building next to the route can't
            // break its grade.
            if (point.Shore > 0 && !point.IsRoadside)
            {
                point.Height = float.Lerp(height, point.Height, Smooth(radius, radius + slope, Vector2.Distance(point.Place, centre)));
            }
        });
        return height;
    }

    public void Take(Vector2 centre, float radius) =>
        ForEachNear(centre, centre, radius, point => point.IsTaken |= Vector2.Distance(point.Place, centre) < radius);

    /// <summary>
    /// Eases in and out: a quarter of the way gives about 0.16. Callers pass values well past both
    /// ends and count on InverseLerp to hold them within 0 and 1. The pattern always matches and
    /// only serves to name t.
    /// </summary>
    private static float Smooth(float from, float to, float value) => Maths.InverseLerp(from, to, value) is var t ? t * t * (3 - 2 * t) : 0;

    /// <summary>About 0 to 1, with features so many units wide. Each layer is unrelated to the others.</summary>
    private static float Swell(Vector2 place, float width, int layer) => Noise.Perlin(place.X / width + layer * 17.3f, place.Y / width - layer * 9.1f);

    /// <summary>How far along a leg its nearest point lies, from 0 to 1, and how far away that is.</summary>
    private static (float Along, float Distance) Measure(Vector2 from, Vector2 to, Vector2 place)
    {
        var leg = to - from;
        // A leg of no length would divide zero by zero and spread NaN into the heights, so its
        // start is taken as the nearest point.
        var along = leg == Vector2.Zero ? 0 : Maths.Clamp01(Vector2.Dot(place - from, leg) / leg.LengthSquared());
        return (along, Vector2.Distance(place, from + leg * along));
    }

    private TerrainPoint Lay(int column, int row)
    {
        var jitter = new Vector2(Noise.Hash(column, row) - 0.5f, Noise.Hash(row + 500, column) - 0.5f) * 0.42f;
        // Even rows start half a step left of the area and odd rows on its edge; the spare columns
        // cover the right side.
        var place = plan.Area.Min + new Vector2((column - 0.5f + row % 2 * 0.5f) * Spacing, row * RowSpacing) + jitter;
        var wander = new Vector2(Swell(place, 6.5f, 1), Swell(place, 6.5f, 2)) * 2 - Vector2.One;
        return new TerrainPoint { Place = place, Wandered = place + wander * 1.7f, Shore = -OpenSea };
    }

    /// <summary>
    /// Visits a box of the grid round the leg, clipped to the grid, so it also reaches points
    /// farther off than asked. Visitors must test the distance themselves.
    /// </summary>
    private void ForEachNear(Vector2 from, Vector2 to, float reach, Action<TerrainPoint> visit)
    {
        var cell = new Vector2(Spacing, RowSpacing);
        var (min, max) = ((Vector2.Min(from, to) - new Vector2(reach) - plan.Area.Min) / cell, (Vector2.Max(from, to) + new Vector2(reach) - plan.Area.Min) / cell);
        for (var row = Math.Max((int)min.Y, 0); row <= Math.Min((int)max.Y + 1, rows - 1); row++)
        {
            for (var column = Math.Max((int)min.X, 0); column <= Math.Min((int)max.X + 1, columns - 1); column++)
            {
                visit(Points[row * columns + column]);
            }
        }
    }

    /// <summary>Visits the points in and round a stroke, with how far each is inside its edge and the stroke's radius there.</summary>
    private void Stamp(Stroke stroke, float margin, Action<TerrainPoint, float, float> visit)
    {
        foreach (var (from, to) in stroke.Legs)
        {
            var (start, end) = (from.XY(), to.XY());
            // Each leg visits its own box, so a point near a joint comes up more than once.
            // Visitors therefore combine results with a maximum or minimum; adding would leave
            // bumps at the joints.
            ForEachNear(start, end, MathF.Max(from.Z, to.Z) + margin + 1, point =>
            {
                var (along, distance) = Measure(start, end, point.Wandered);
                var radius = float.Lerp(from.Z, to.Z, along);
                visit(point, radius - distance, radius);
            });
        }
    }

    private void DrawCoasts()
    {
        foreach (var land in plan.Lands)
        {
            Stamp(land, OpenSea, static (point, inside, _) => point.Shore = MathF.Max(point.Shore, inside));
        }

        foreach (var region in plan.Regions)
        {
            region.Isles.ForEach(isle => Stamp(isle, OpenSea, (point, inside, _) => Claim(point, inside, region)));
        }

        foreach (var point in Points)
        {
            // Only the coast is roughened, by up to about 1.1 either way. The open sea must stay
            // at exactly its starting value, or the constructor would begin to shape it.
            if (point.Shore is > -OpenSea and < 4)
            {
                point.Shore += (Swell(point.Place, 2.7f, 3) - 0.5f) * 2.2f;
            }
        }

        // Rivers have narrower banks than the sea.
        foreach (var water in plan.Waters)
        {
            // One unit inside a river gives -1.6, and two give -2.8, the deepest it goes. That
            // stops short of the -3 below which a point is covered with waves. Taking the minimum
            // leaves deeper sea as it is.
            Stamp(water, 3, static (point, inside, _) => point.Shore = MathF.Min(point.Shore, MathF.Max(-inside * 1.6f, -2.8f)));
        }

        static void Claim(TerrainPoint point, float inside, Region region)
        {
            if (inside > point.Shore)
            {
                (point.Shore, point.Region) = (inside, region);
            }
        }
    }

    private void RaiseMountains(Region region)
    {
        foreach (var (height, ridge) in region.Ridges)
        {
            Stamp(ridge, 0, (point, inside, radius) =>
            {
                // Beyond the edge the power below would have a negative base and give NaN.
                if (inside <= 0)
                {
                    return;
                }

                // Crests run where the noise passes through its middle value, which gives 1, and
                // the slopes fall away on both sides.
                var crests = 1 - MathF.Abs(Swell(point.Place, 4.2f, 4) - 0.5f) * 2.2f;
                point.Rise = MathF.Max(point.Rise, height * MathF.Pow(inside / radius, 1.15f) * crests);
            });
        }

        foreach (var (height, mesa) in region.Mesas)
        {
            // Climbs in two steps. A mesa 5 high reaches a ledge at 1.5 by 0.7 inside its edge,
            // and its flat top at 1.2.
            Stamp(mesa, 0, (point, inside, _) => point.Rise = MathF.Max(point.Rise, height * (Smooth(0, 0.7f, inside) * 0.3f + Smooth(0.8f, 1.2f, inside) * 0.7f)));
        }
    }

    /// <summary>
    /// Must run once for each point: it sets Region, and a region that is already set is taken to
    /// mean an isle, which blends with no neighbour.
    /// </summary>
    private void Shape(TerrainPoint point)
    {
        var (region, neighbour, share) = point.Region is { } isle ? (isle, isle, 0) : MainlandRegionsAt(point.Wandered);
        // Colours and heights blend, but a point's cover needs a single region, so the border is
        // dithered. A share of a half gives the neighbour about half the points, and a quarter
        // only one in eight.
        point.Region = Noise.Hash((int)(point.Place.X * 50), (int)(point.Place.Y * 50)) < share * share * 2 ? neighbour : region;
        var hill = Smooth(0.35f, 0.8f, Swell(point.Place, 5.5f, 5));
        var tone = Smooth(0.3f, 0.7f, Swell(point.Place, 3.6f, 6) * 0.7f + hill * 0.3f);
        point.Ground = Color.Lerp(Color.Lerp(region.Ground.Low, region.Ground.High, tone), Color.Lerp(neighbour.Ground.Low, neighbour.Ground.High, tone), share);
        if (point.Shore <= 0)
        {
            return;
        }

        point.Rise *= Smooth(0, 1.6f, point.Shore);
        // The level rises right at the shore, hills only from 1 to 4 units inland, so beaches stay
        // low.
        point.Height = float.Lerp(region.Level, neighbour.Level, share) * Smooth(-0.3f, 1.2f, point.Shore)
            + float.Lerp(region.Hills, neighbour.Hills, share) * hill * Smooth(1, 4, point.Shore)
            + point.Rise;

        var woods = point.Region.Woods;
        // A share of zero still leaves a threshold of 0.22, so it has to be ruled out separately.
        var isWooded = Swell(point.Place, 4.6f, 7) < float.Lerp(0.22f, 0.78f, woods.Share) && woods.Share > 0;
        point.Cover = isWooded ? woods.Cover : point.Region.Open;
        if (isWooded)
        {
            point.Ground = Color.Lerp(point.Ground, woods.Floor, 0.7f);
        }
    }

    /// <summary>The nearest region, the next nearest, and the latter's share of the place, which is at most a half.</summary>
    private (Region Region, Region Neighbour, float Share) MainlandRegionsAt(Vector2 place)
    {
        (Region Region, float Distance) first = (plan.Regions[0], float.MaxValue), second = first;
        foreach (var region in plan.Regions)
        {
            // Regions with isles get the greatest distance, which is never less than another, so
            // they can't win land here.
            var distance = region.Isles.Count > 0 ? float.MaxValue : Vector2.Distance(place, region.Centre);
            if (distance < first.Distance)
            {
                (first, second) = ((region, distance), first);
            }
            else if (distance < second.Distance)
            {
                second = (region, distance);
            }
        }

        // Equal distances give a half, a difference of 3.5 gives about 0.16, and from 7 on the
        // neighbour has no share.
        return (first.Region, second.Region, 1 - Smooth(-Border, Border, second.Distance - first.Distance));
    }

    private void LayPatch(Region.Patch patch) => ForEachNear(patch.Centre, patch.Centre, patch.Radius + 1, point =>
    {
        var inside = patch.Radius - Vector2.Distance(point.Place, patch.Centre);
        point.Ground = Color.Lerp(point.Ground, patch.Floor, Smooth(-0.8f, 0.6f, inside));
        if (inside > 0)
        {
            point.Cover = patch.Cover;
        }
    });

    /// <summary>Cuts and fills the land so that a straight leg of the route lies on it.</summary>
    private void GradeRoad(Vector3 from, Vector3 to) => ForEachNear(from.XZ(), to.XZ(), RoadShoulder, point =>
    {
        var (along, distance) = Measure(from.XZ(), to.XZ(), point.Place);
        // Marked before the check for water, so points under a crossing count as roadside too.
        point.IsRoadside |= distance < RoadHalfWidth + 0.35f;
        if (point.Shore <= 0)
        {
            return;
        }

        // Zero on the roadway, where the route's own height holds, and one at the shoulder, where
        // the land is untouched.
        var wild = Smooth(RoadHalfWidth, RoadShoulder, distance);
        point.Height = float.Lerp(float.Lerp(from.Y, to.Y, along) * Smooth(-0.3f, 1.2f, point.Shore), point.Height, wild);
        point.Rise *= wild;
    });
}
