using GaleFront.Game.Battle.Map;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.Battle.View.Scenery;

/// <summary>
/// How one map is dressed: the ".landscape" file of its kind of country, then the ".scenery" file of its own name, which adds to it and
/// overrides it. docs/scenery.md describes both.
/// </summary>
public sealed class SceneryPlan
{
    /// <summary>From the south-west, so that the walls which face the player are lit and their shadows fall in plain sight.</summary>
    public static readonly Vector3 SunDirection = new(0.64f, -0.69f, 0.34f);

    private readonly Dictionary<string, List<Color>> paints = [];

    private SceneryPlan()
    {
    }

    /// <summary>The height of one terrace round the field, in strata.</summary>
    public int CliffStrata { get; private set; }

    /// <summary>How far the land falls away in the south, in strata.</summary>
    public int DropStrata { get; private set; }

    /// <summary>The height of rock cells on the field, in strata.</summary>
    public int RockStrata { get; private set; }

    /// <summary>The share of the country that is <see cref="Zone.Woods"/>.</summary>
    public float WoodsShare { get; private set; }

    public Dictionary<Zone, List<Scatter>> Cover { get; } = [];

    public List<Course> Roads { get; } = [];

    public List<Course> Rivers { get; } = [];

    public List<Clearing> Clearings { get; } = [];

    public List<Plot> Plots { get; } = [];

    public List<Placement> Props { get; } = [];

    public List<Journey> Journeys { get; } = [];

    public Lighting Lighting => new()
    {
        SunDirection = SunDirection,
        SunColor = Paint("sun"),
        SkyColor = Paint("sky"),
        HazeColor = Paint("fog").WithAlpha(0.3f),
        HazeStart = 41,
        HazeEnd = 66,
    };

    public static SceneryPlan For(MapLayout map)
    {
        var plan = new SceneryPlan();
        var kind = $"{map.Landscape.ToLowerInvariant()}.landscape";
        foreach (var path in new[] { Content.Find(kind) ?? Content.Find("steppe.landscape"), Content.Find($"{map.Name}.scenery") }.OfType<string>())
        {
            foreach (var line in Outline.Parse(Content.ReadText(path), path))
            {
                plan.Read(line);
            }
        }

        return plan;
    }

    public Color Paint(string name) => paints[name][0];

    public List<Color> Paints(string name) => paints[name];

    private void Read(Outline line)
    {
        var words = line.Read();
        switch (line.Keyword)
        {
            case "paint":
                var colours = paints[words.Word()] = [];
                while (words.HasMore)
                {
                    colours.Add(words.Color());
                }

                break;
            case "cliffs": CliffStrata = words.Integer(); break;
            case "drop": DropStrata = words.Integer(); break;
            case "rocks": RockStrata = words.Integer(); break;
            case "woods": WoodsShare = words.Number(); break;
            case "cover": Cover[Enum.Parse<Zone>(words.Word())] = [.. line.Children.Select(Scatter.Read)]; break;
            case "road": Roads.Add(Course.Read(words)); break;
            case "river": Rivers.Add(Course.Read(words)); break;
            case "clearing": Clearings.Add(new Clearing(words.Vector2(), words.Number(), words.HasNumber ? words.Integer() : 0)); break;
            case "plot": Plots.Add(new Plot(words.Vector2(), words.Vector2(), words.Number(), words.Color())); break;
            case "place": ReadProps(words); break;
            case "journey": Journeys.Add(new Journey(words.Word(), words.Vector3(), words.Vector3(), words.Number())); break;
            default: throw words.Unknown(line.Keyword);
        }
    }

    private void ReadProps(Outline.Reader words)
    {
        var prop = new Placement(words.Word(), words.Vector2(), words.Take("turn") ? words.Number() : 0, words.Take("size") ? words.Number() : 1);
        var (count, step) = words.Take("repeat") ? (words.Integer(), words.Vector2()) : (1, Vector2.Zero);
        Props.AddRange(Enumerable.Range(0, count).Select(i => prop with { Point = prop.Point + step * i }));
    }

    /// <summary>A round piece of level land on which nothing grows.</summary>
    public sealed record Clearing(Vector2 Centre, float Radius, int Level);

    /// <summary>A ploughed or sown rectangle.</summary>
    public sealed record Plot(Vector2 Centre, Vector2 Size, float Yaw, Color Crop)
    {
        /// <summary>The point at a place in the plot, which runs from -0.5 to 0.5 both ways.</summary>
        public Vector2 At(float across, float along) =>
            Centre + Vector2.Transform(new Vector2(across, along) * Size, Matrix3x2.CreateRotation(-Yaw * Maths.DegToRad));

        public bool Covers(Vector2 point, float margin) =>
            Vector2.Abs(Vector2.Transform(point - Centre, Matrix3x2.CreateRotation(Yaw * Maths.DegToRad))) - Size / 2 is var outside
            && MathF.Max(outside.X, outside.Y) < margin;
    }

    public sealed record Placement(string Model, Vector2 Point, float Yaw, float Size);

    /// <summary>The way of a <see cref="MovingProp"/>.</summary>
    public sealed record Journey(string Model, Vector3 From, Vector3 To, float Speed);
}
