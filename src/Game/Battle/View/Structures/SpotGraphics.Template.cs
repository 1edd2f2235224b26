using GaleFront.Game.Battle.Map;

namespace GaleFront.Game.Battle.View.Structures;

public sealed partial class SpotGraphics
{
    /// <summary>A little more than from the middle of a cell to its corners.</summary>
    private const float CornerReach = 1.1f;

    // The kerb in section, from the ground outside to the floor inside: how far in from the cells' edge, how high, and the paint that
    // leads to the next point. It lies outside the cells, where no squad covers it, and it alone takes the owner's colour.
    private static readonly (float Depth, float Height, Paint Paint)[] Kerb =
    [
        (-0.44f, 0, new(Color.Hex("#1B2230"))),
        (-0.38f, 0.04f, new(Color.Hex("#69727F"))),
        (-0.32f, 0.17f, new(Color.White, Tint: 1, Glow: 0.75f)),
        (-0.06f, 0.17f, new(Color.Hex("#2A313D"))),
        (0, 0, default),
    ];

    /// <summary>A low concrete platform on the spot's cells, with a kerb and a pennant in the owner's colour.</summary>
    public static SpotGraphics Build(MapLayout map, List<int> cells)
    {
        var middle = map.MiddleOf(cells);
        var centres = cells.Select(cell => map.PositionOf(cell) - middle).ToList();
        var rim = RimOf(centres);
        var root = new Node("Spot") { LocalPosition = middle };
        var platform = root.Add(new MeshRenderer { Mesh = Platform(centres, rim), CastShadows = false });

        var flag = root.AddChild(Models.Build("spot_flag"));
        var back = rim.Select(edge => edge.From)
            .MaxBy(corner => (!TouchesRock(map, middle + corner.Place), MathF.Round(corner.Place.Z, 1), corner.Place.X));
        flag.Find("Mast")!.LocalPosition = back.At(Kerb[2].Depth / 2, 0);
        return root.Add(new SpotGraphics
        {
            MapPos = cells,
            rend = platform,
            props = flag.GetAllInChildren<MeshRenderer>(),
            captureParticles = flag.GetInChildren<ParticleEmitter>(),
        });
    }

    private static bool TouchesRock(MapLayout map, Vector3 corner) => Enumerable.Range(0, map.Width * map.Height)
        .Any(cell => map.FeatureOf(cell) == MapFeature.Rock && Vector3.Distance(map.PositionOf(cell), corner) < CornerReach);

    private static Mesh Platform(List<Vector3> centres, List<(RimCorner From, RimCorner To)> rim)
    {
        var builder = new MeshBuilder();
        centres.ForEach(centre => builder.Append(Models.Get("spot_plate").Merged, Matrix4x4.CreateTranslation(centre)));
        foreach (var (from, to) in rim)
        {
            foreach (var (outer, inner) in Kerb.Zip(Kerb.Skip(1)))
            {
                (builder.Color, builder.Tint, builder.Glow) = outer.Paint;
                builder.Polygon(
                    from.At(outer.Depth, outer.Height), to.At(outer.Depth, outer.Height),
                    to.At(inner.Depth, inner.Height), from.At(inner.Depth, inner.Height));
            }

            builder.Append(Models.Get("spot_clamp").Merged, Matrix4x4.CreateWorld(from.Place, from.Inwards, Vector3.UnitY));
        }

        return builder.Build();
    }

    /// <summary>The edges that have a cell on one side only, each running clockwise.</summary>
    private static List<(RimCorner From, RimCorner To)> RimOf(List<Vector3> centres)
    {
        return
        [
            .. from centre in centres
               from side in Enumerable.Range(0, 6)
               where !Near(centre + Corner(side) + Corner(side + 1), 0.1f).Any()
               select (RimCornerAt(centre + Corner(side)), RimCornerAt(centre + Corner(side + 1))),
        ];

        IEnumerable<Vector3> Near(Vector3 point, float reach) => centres.Where(centre => Vector3.Distance(centre, point) < reach);

        // Inwards is towards the one cell at an outer corner, or along the edge between the two cells at an inner one.
        RimCorner RimCornerAt(Vector3 place) =>
            new(place, Near(place, CornerReach).Aggregate(Vector3.Zero, (sum, centre) => sum + centre - place).Normalized());
    }

    private static Vector3 Corner(int index) => Rotations.Euler(0, 60 * index, 0).Apply(Vector3.UnitZ);

    private readonly record struct RimCorner(Vector3 Place, Vector3 Inwards)
    {
        public Vector3 At(float depth, float height) => Place + Inwards * depth + Vector3.UnitY * height;
    }

    private readonly record struct Paint(Color Color, float Tint = 0, float Glow = 0);
}
