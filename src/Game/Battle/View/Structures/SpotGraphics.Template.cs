using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.View.Marks;

namespace GaleFront.Game.Battle.View.Structures;

public sealed partial class SpotGraphics
{
    private const float Lift = 0.03f;
    private const float RimWidth = 0.24f;
    private const float OutlineWidth = 0.07f;

    // The plates take little of the owner's colour, or the owner's squads would vanish on them.
    private static readonly Paint Seam = new(Color.Hex("#5A6070"), Tint: 0.3f);
    private static readonly Paint Plate = new(Color.Hex("#C4BFB2"), Tint: 0.28f);
    private static readonly Paint Marking = new(Color.Hex("#9C9A96"), Tint: 0.6f);
    private static readonly Paint Outline = new(Theme.Backdrop);
    private static readonly Paint Lamp = new(Color.Hex("#E6E2D6"), Tint: 1, Glow: 1);

    /// <summary>Concrete plates on the spot's cells, with a lit rim and a flag in the owner's colour.</summary>
    public static SpotGraphics Build(MapLayout map, List<int> cells)
    {
        var middle = map.MiddleOf(cells);
        var centres = cells.Select(cell => map.PositionOf(cell) - middle).ToList();
        var root = new Node("Spot") { LocalPosition = middle };
        var floor = root.Add(new MeshRenderer
        {
            Mesh = Floor(centres),
            Material = new Material { Blend = BlendMode.Alpha, DoubleSided = true },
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
        var edges = centres.SelectMany(centre => Enumerable.Range(0, 6).Select(side => (centre, a: Corner(side), b: Corner(side + 1)))).ToList();
        foreach (var (centre, a, b) in edges)
        {
            Ring(Seam, 1, 0.94f);
            Ring(Plate, 0.94f, 0.56f);
            Ring(Marking, 0.56f, 0.46f);
            builder.Polygon(Plate.At(centre), Plate.At(centre + a * 0.46f), Plate.At(centre + b * 0.46f));

            void Ring(Paint paint, float outer, float inner) =>
                builder.Polygon(paint.At(centre + a * inner), paint.At(centre + a * outer), paint.At(centre + b * outer), paint.At(centre + b * inner));
        }

        // The rim lies mostly outside the cells, where no squad covers it.
        foreach (var (centre, a, b) in edges.Where(edge => !Touching(edge.centre + edge.a + edge.b, 0.1f).Any()))
        {
            Band(Outline, centre + a, centre + b, -RimWidth - OutlineWidth, 2 * OutlineWidth);
            Band(Lamp, centre + a, centre + b, -RimWidth, OutlineWidth);
        }

        return builder.Build();

        IEnumerable<Vector3> Touching(Vector3 point, float reach) => centres.Where(centre => Vector3.Distance(centre, point) < reach);

        // Towards the one cell at an outer corner, or along the edge between the two cells at an inner one.
        Vector3 Inside(Vector3 corner, float depth) =>
            corner + Touching(corner, 1.1f).Aggregate(Vector3.Zero, (sum, centre) => sum + centre - corner).Normalized() * depth;

        void Band(Paint paint, Vector3 a, Vector3 b, float from, float to) =>
            builder.Polygon(paint.At(Inside(a, from)), paint.At(Inside(b, from)), paint.At(Inside(b, to)), paint.At(Inside(a, to)));
    }

    private static Vector3 Corner(int index) => Rotations.Euler(0, 60 * index, 0).Apply(Vector3.UnitZ);

    private readonly record struct Paint(Color Color, float Tint = 0, float Glow = 0)
    {
        public MeshVertex At(Vector3 position) => new(position, Vector3.UnitY, Color, Tint, Glow);
    }
}
