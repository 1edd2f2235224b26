using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Grid;

namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>The lie of the land: the flat field with its rocks and water, and the terraces round it that run on into the fog.</summary>
public sealed class Land
{
    /// <summary>The thickness of one layer of rock. Every height is a whole number of them.</summary>
    public const float Stratum = 0.4f;

    public const float FogWidth = 18;

    private const float BaseRadius = 3.4f;

    // Clockwise from the north-east. Corner n of a cell lies between its neighbours n - 1 and n.
    private static readonly (int X, int Z)[] Steps = [(0, 1), (1, 0), (1, -1), (0, -1), (-1, 0), (-1, 1)];

    private readonly Dictionary<(int X, int Z), LandCell> cells = [];
    private readonly MapLayout map;
    private readonly SceneryPlan plan;
    private readonly List<SceneryPlan.Clearing> clearings;
    private readonly float noiseShift;

    public Land(MapLayout map, SceneryPlan plan)
    {
        (this.map, this.plan) = (map, plan);
        Seed = map.Name.Aggregate(0, (sum, letter) => (sum * 31 + letter) % 9973);
        noiseShift = Seed * 0.173f;
        Field = Rect.Between(Vector2.Zero, map.Centre.XZ() * 2);
        ClearOfFog = new Rect(Field.X - 1, Field.Y - 3, Field.Width + 2, Field.Height + 4.5f);
        BaseSites = [.. map.Sides.Select(side => map.PositionOf(side.BaseCells[0]).XZ())];
        clearings = [.. plan.Clearings, .. BaseSites.Select(site => new SceneryPlan.Clearing(site, BaseRadius, 0))];

        AddCells(ClearOfFog.Inflate(FogWidth + 2));
        var field = Cells.Where(cell => cell.IsOnField).ToList();
        foreach (var cell in Cells)
        {
            (cell.Zone, cell.Level) = cell.IsOnField ? OnField(cell) : OffField(cell, field.Min(other => other.Place.DistanceTo(cell.Place)));
        }
    }

    /// <summary>Makes a map look the same in every battle.</summary>
    public int Seed { get; }

    /// <summary>The level of rivers beyond the field.</summary>
    public int WaterLevel => -plan.DropStrata - 1;

    public Rect Field { get; }

    public Rect ClearOfFog { get; }

    public List<Vector2> BaseSites { get; }

    public IEnumerable<LandCell> Cells => cells.Values;

    /// <summary>The neighbour across one side, or the cell itself at the world's end.</summary>
    public LandCell Beside(LandCell cell, int side) =>
        cells.GetValueOrDefault((cell.Place.X + Steps[side % 6].X, cell.Place.Z + Steps[side % 6].Z), cell);

    public IEnumerable<LandCell> Around(LandCell cell) => Enumerable.Range(0, 6).Select(side => Beside(cell, side));

    public LandCell? At(Vector2 point) =>
        HexCoordinates.FromPosition(new Vector3(point.X, 0, point.Y)) is var place ? cells.GetValueOrDefault((place.X, place.Z)) : null;

    /// <summary>Whether a point is kept free for a road, a crop or a building.</summary>
    public bool IsReserved(Vector2 point, float margin) => ClearingAt(point, margin - 0.6f) is not null || IsWorked(point, margin);

    /// <summary>
    /// Where a corner of a cell lies at some level. It depends only on the three cells that meet there, so tops and cliffs join without gaps.
    /// </summary>
    public Vector3 Corner(LandCell cell, int corner, int level)
    {
        LandCell[] meeting = [cell, Beside(cell, corner + 5), Beside(cell, corner)];
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 6);
        var exact = cell.Centre + new Vector2(sin, cos) * HexCoordinates.OUTERRADIUS;
        var key = (X: Maths.RoundToInt(exact.X / HexCoordinates.INNERRADIUS), Y: Maths.RoundToInt(exact.Y * 2));
        var (lowest, highest) = (meeting.Min(one => one.Level), meeting.Max(one => one.Level));
        var point = exact + Jolt(0) * (meeting.Any(one => one.IsWalkable) ? 0 : 0.26f);
        if (lowest != highest)
        {
            // Blunt the tip of the odd cell out, which hides the grid, and lean the cliff back as it rises.
            var uphill = meeting.Aggregate(Vector2.Zero, (sum, one) => sum + (one.Centre - exact) * one.Level).Normalized();
            var bluntness = meeting.Count(one => one.Level == highest) == 1 ? 0.12f : -0.12f;
            point += uphill * (bluntness + MathF.Min((level - lowest) * 0.07f, 0.28f)) + Jolt(level + 50) * 0.1f;
        }

        return new Vector3(point.X, level * Stratum, point.Y);

        Vector2 Jolt(int salt) => new Vector2(Noise.Hash(key.X + salt * 977, key.Y), Noise.Hash(key.X, key.Y + 409 + salt * 613)) * 2 - Vector2.One;
    }

    private void AddCells(Rect world)
    {
        for (var z = (int)(world.Y / 1.5f); z < world.YMax / 1.5f; z++)
        {
            for (var x = -(int)world.Width; x < world.Width; x++)
            {
                var place = new HexCoordinates(x, z);
                var isMapped = z >= 0 && z < map.Height && place.Column >= 0 && place.Column < map.Width;
                if (world.Contains(place.Centre.XZ()))
                {
                    cells[(x, z)] = new LandCell(place, isMapped ? map.FeatureOf(z * map.Width + place.Column) : MapFeature.Outside);
                }
            }
        }
    }

    private (Zone, int) OnField(LandCell cell) => cell.Feature switch
    {
        MapFeature.Rough => (IsInRiver(cell.Centre) ? Zone.Ford : Zone.Rough, 0),
        MapFeature.Rock => (Zone.Rock, plan.RockStrata + (plan.RockStrata > 0 && cell.Chance(1) > 0.7f ? 1 : 0)),
        MapFeature.Water => (Zone.Water, -1),
        MapFeature.Trees => (Zone.Trees, 0),
        MapFeature.Building => (Zone.Building, 0),
        MapFeature.Windmill => (Zone.Windmill, 0),
        MapFeature.GunPad => (Zone.GunPad, 0),
        _ => (Zone.Open, 0),
    };

    private (Zone, int) OffField(LandCell cell, int stepsFromField)
    {
        var point = cell.Centre;
        if (IsInRiver(point))
        {
            return (Zone.Water, WaterLevel);
        }

        LandCell[] north = [Beside(cell, 0), Beside(cell, 5)];
        if (north.Any(one => one.IsWalkable))
        {
            return (Zone.Verge, 0);
        }

        var zone = Swell(point, 0.21f, 40) < float.Lerp(0.25f, 0.75f, plan.WoodsShare) ? Zone.Woods : Zone.Wild;
        if (ClearingAt(point, 0) is { } clearing)
        {
            return (zone, clearing.Level);
        }

        if (IsWorked(point, 0.9f))
        {
            return (zone, 0);
        }

        if (point.Y < Swell(point, 0.2f, 80) * 4 - 3 || plan.Rivers.Exists(river => river.Covers(point, 1.2f)))
        {
            return (zone, -plan.DropStrata);
        }

        var northward = Maths.InverseLerp(-3, 9, point.Y);
        var terraces = Math.Clamp((int)((stepsFromField * 0.42f + Swell(point, 0.17f, 0) * 2.4f - 0.55f) * northward), 0, 3);
        var wouldHideField = north.Any(one => Beside(one, 0).IsWalkable || Beside(one, 5).IsWalkable);
        var level = Math.Min(terraces, wouldHideField ? 1 : stepsFromField) * plan.CliffStrata;
        return (zone, level - (level > 0 && cell.Chance(2) > 0.8f ? 1 : 0));
    }

    private bool IsInRiver(Vector2 point) => plan.Rivers.Exists(river => river.Covers(point, 0.25f));

    private bool IsWorked(Vector2 point, float margin) =>
        plan.Roads.Exists(road => road.Covers(point, margin)) || plan.Plots.Exists(plot => plot.Covers(point, margin));

    private SceneryPlan.Clearing? ClearingAt(Vector2 point, float margin) =>
        clearings.Find(clearing => Vector2.Distance(point, clearing.Centre) < clearing.Radius + margin);

    private float Swell(Vector2 point, float frequency, float salt) => Noise.Perlin(point.X * frequency + noiseShift + salt, point.Y * frequency + salt);
}
