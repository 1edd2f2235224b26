/*
 * Places props on the terrain and bakes them into mesh chunks, roads into the flat ones and models
 * into the others. SetLandmarks comes first, since it levels and claims ground that Strew then
 * leaves free. Strew comes last and fills what is left by chance. Landmarks, posts and strewn
 * props all end in Set, which bakes them or puts them into Moving for the caller to handle.
 */
using GaleFront.Game.Battle.View.Scenery;

namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>Stands the landmarks, the route's roads and bridges, and the woods and towns on the terrain.</summary>
internal sealed class TableDresser(TablePlan plan, Terrain terrain, MeshChunks flats, MeshChunks heights)
{
    /// <summary>
    /// A fixed seed makes the same plan and terrain come out alike every time. An added or dropped
    /// draw changes all that is strewn after it.
    /// </summary>
    private const int Seed = 7;
    private const float SpanLength = 1.3f;
    private const float RoadHalfWidth = 0.62f;

    /// <summary>Nothing is strewn nearer to the waterline than this.</summary>
    private const float Strand = 0.9f;

    private readonly Random random = new(Seed);

    /// <summary>The props that could not be baked.</summary>
    public List<TableProp> Moving { get; } = [];

    /// <summary>Changes the terrain, and so comes before its meshing.</summary>
    public void SetLandmarks()
    {
        foreach (var prop in plan.Props)
        {
            // A prop with a height of its own stands there as it is, and the terrain under it is
            // neither claimed nor levelled.
            if (prop.Height is not null)
            {
                Set(prop);
                continue;
            }

            var radius = Footprint(prop);
            terrain.Take(prop.Point, radius + 0.4f);
            Set(prop with { Height = terrain.Level(prop.Point, radius) });
        }
    }

    public void LayRoute()
    {
        // The route runs on through all regions, so the last stop of one is also joined to the
        // first of the next.
        foreach (var (from, to) in plan.Route.Zip(plan.Route.Skip(1)))
        {
            LayLeg(from, to);
        }

        foreach (var stop in plan.Route)
        {
            Set(new TableProp("map_post", stop.XZ(), 0, 1, Color.White, stop.Y));
        }
    }

    /// <summary>Keeps off the steep ground, and so comes after the meshing, which finds that.</summary>
    public void Strew()
    {
        foreach (var point in terrain.Points)
        {
            // The draw stands last, so that points which are ruled out use up no random number.
            // Shore is compared on both sides of zero, so points further out at sea may be strewn
            // too.
            if (point.IsTaken || point.IsRoadside || point.IsSteep || point.Shore is > -Strand and < Strand || Draw(point.Cover) is not { } rule)
            {
                continue;
            }

            var model = rule.Models[random.Next(rule.Models.Count)];
            var prop = new TableProp(model, point.Place, random.Range(rule.Yaw.X, rule.Yaw.Y), random.Range(rule.Size.X, rule.Size.Y), rule.PickTint(random), point.Height);
            // Plants may crowd together, but other props claim the ground around them, to about
            // twice their own reach.
            if (!rule.IsPlant)
            {
                terrain.Take(prop.Point, Footprint(prop) * 2.1f);
            }

            Set(prop);
        }
    }

    /// <summary>
    /// Half the longer horizontal side, after scaling: a model of 4 by 6 at size 0.5 gives 1.5. The
    /// pattern only names the size and always matches, so the 0 is never returned.
    /// </summary>
    private static float Footprint(TableProp prop) => Models.Get(prop.Model).Merged.Bounds.Size is var size ? MathF.Max(size.X, size.Z) * prop.Size / 2 : 0;

    private Scatter? Draw(List<Scatter> cover)
    {
        // Each rule's Count is its chance for one point. With counts of 0.2 and 0.3, a lot of 0.1
        // picks the first, 0.4 the second, and 0.7 outlasts both and leaves the point bare.
        var lot = random.NextSingle();
        foreach (var rule in cover)
        {
            lot -= rule.Count;
            if (lot < 0)
            {
                return rule;
            }
        }

        return null;
    }

    private void LayLeg(Vector3 from, Vector3 to)
    {
        // Rounded up, so that no piece is longer than SpanLength: a leg of 5 gets four pieces of
        // 1.25.
        var pieces = Maths.CeilToInt(Vector3.Distance(from, to) / SpanLength);
        var step = (to - from) / pieces;
        var side = Vector3.Cross(Vector3.UnitY, step).Normalized() * RoadHalfWidth;
        for (var i = 0; i < pieces; i++)
        {
            var start = from + step * i + Vector3.UnitY * 0.07f;
            var middle = start + step / 2;
            var ground = terrain.Nearest(middle.XZ());
            // Over water and close to the shore the piece is a bridge span; further inland it is a
            // strip of road in the region's colour.
            if (ground.Shore < Strand)
            {
                // A step that climbs by 0.6 of its length is pitched by about -37 degrees. The
                // heading is measured from the z axis, so a step along x gives 90.
                var slope = -MathF.Asin(step.Normalized().Y) * Maths.RadToDeg;
                var rotation = Rotations.Euler(slope, MathF.Atan2(step.X, step.Z) * Maths.RadToDeg, 0);
                heights.At(middle.XZ()).Bake(Models.Get("map_span").Merged, middle, rotation, 1, Color.White);
                continue;
            }

            var road = flats.At(middle.XZ());
            road.Color = ground.Region!.Road;
            road.Quad(start - side, start + step - side, start + step + side, start + side);
        }
    }

    private void Set(TableProp prop)
    {
        var model = Models.Get(prop.Model);
        // What is baked can no longer move on its own, so a model that moves is kept out of the
        // chunks unless the prop is marked as still.
        if (!prop.IsStill && model.Moves)
        {
            Moving.Add(prop);
        }
        else
        {
            heights.At(prop.Point).Bake(model.Merged, prop.Point.OnGround(prop.Height ?? 0), Rotations.Euler(0, prop.Yaw, 0), prop.Size, prop.Tint);
        }
    }
}
