namespace GaleFront.Game.Battle.View.Structures;

public sealed partial class SpotGraphics
{
    private const float Lift = 0.03f;
    private const float RimWidth = 0.17f;
    private const float FloorAlpha = 0.42f;
    private const float GlowWidth = 0.6f;

    /// <summary>A tinted floor with a bold rim round the spot's cells, and a flag in the middle.</summary>
    public static SpotGraphics Build(MapLayout map, List<int> cells)
    {
        var middle = map.MiddleOf(cells);
        var centres = cells.Select(cell => map.PositionOf(cell) - middle).ToList();
        var root = new Node("Spot") { LocalPosition = middle };
        var floor = root.Add(new MeshRenderer
        {
            Mesh = Floor(centres),
            Material = new Material { Blend = BlendMode.Alpha, Lit = false, DoubleSided = true },
            CastShadows = false,
            SortingOrder = GroundOrder.Spot,
        });

        var flag = root.AddChild(Models.Build("spot_flag"));
        return root.Add(new SpotGraphics
        {
            MapPos = cells,
            rend = floor,
            props = flag.GetAllInChildren<MeshRenderer>(),
            captureParticles = flag.GetInChildren<ParticleEmitter>(),
        });
    }

    private static Mesh Floor(List<Vector3> centres)
    {
        var builder = new MeshBuilder { Transform = Matrix4x4.CreateTranslation(0, Lift, 0) };
        foreach (var centre in centres)
        {
            for (var side = 0; side < 6; side++)
            {
                var (a, b) = (centre + Corner(side), centre + Corner(side + 1));
                builder.Polygon(Point(centre, FloorAlpha), Point(a, FloorAlpha), Point(b, FloorAlpha));
                if (Touching(a + b - centre, 0.1f).Any())
                    continue;

                Band(a, b, 0, RimWidth, 1, 1);
                Band(a, b, RimWidth, GlowWidth, 0.4f, 0);
            }
        }

        return builder.Build();

        IEnumerable<Vector3> Touching(Vector3 point, float reach) => centres.Where(centre => Vector3.Distance(centre, point) < reach);

        // Towards the one cell at an outer corner, or along the edge between the two cells at an inner one.
        Vector3 Inside(Vector3 corner, float depth) =>
            corner + Touching(corner, 1.1f).Aggregate(Vector3.Zero, (sum, centre) => sum + centre - corner).Normalized() * depth;

        void Band(Vector3 a, Vector3 b, float from, float to, float outerAlpha, float innerAlpha) => builder.Polygon(
            Point(Inside(a, from), outerAlpha), Point(Inside(b, from), outerAlpha), Point(Inside(b, to), innerAlpha), Point(Inside(a, to), innerAlpha));
    }

    private static Vector3 Corner(int index) => Rotations.Euler(0, 60 * index, 0).Apply(Vector3.UnitZ);

    private static MeshVertex Point(Vector3 position, float alpha) => new(position, Vector3.UnitY, Color.White.WithAlpha(alpha), 1, 0, default);
}
