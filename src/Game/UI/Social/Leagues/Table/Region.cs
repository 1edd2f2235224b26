using GaleFront.Game.Battle.View.Scenery;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>One league's country: its points on the route, the lie of its land, its colours and what grows and stands there.</summary>
public sealed class Region
{
    internal Region(Outline outline)
    {
        Centre = outline.Read().Vector2();
        foreach (var line in outline.Children)
        {
            Read(line);
        }
    }

    /// <summary>The mainland belongs to the region whose centre is nearest.</summary>
    public Vector2 Centre { get; }

    /// <summary>A region that has islands has no share in the mainland.</summary>
    public List<Stroke> Isles { get; } = [];

    public Vector3[] Route { get; private set; } = [];

    /// <summary>The text that is lettered on the sea, and where.</summary>
    public (string Key, Vector3 Point)? Title { get; private set; }

    /// <summary>The height of the plain.</summary>
    public float Level { get; private set; }

    /// <summary>How far the hills rise over the plain.</summary>
    public float Hills { get; private set; }

    public (Color Low, Color High) Ground { get; private set; }

    public Color Beach { get; private set; }

    public Color Road { get; private set; }

    /// <summary>The colours of steep faces, which take turns with the height.</summary>
    public List<Color> Rock { get; } = [];

    /// <summary>The rock lies in level bands, instead of a colour to a facet.</summary>
    public bool HasStrata { get; private set; }

    public (float Above, Color Color) Summit { get; private set; } = (float.MaxValue, Color.White);

    public List<(float Height, Stroke Stroke)> Ridges { get; } = [];

    public List<(float Height, Stroke Stroke)> Mesas { get; } = [];

    /// <summary>The share of the land that is wooded, and the colour of the ground under the trees.</summary>
    public (float Share, Color Floor, List<Scatter> Cover) Woods { get; private set; } = (0, Color.Clear, []);

    public List<Scatter> Open { get; private set; } = [];

    public List<Patch> Patches { get; } = [];

    private static List<Scatter> Cover(Outline line) => [.. line.Children.Select(Scatter.Read)];

    private void Read(Outline line)
    {
        var words = line.Read();
        switch (line.Keyword)
        {
            case "route": Route = Stroke.Read(words).Knots; break;
            case "title": Title = (words.Word(), words.Vector3()); break;
            case "plain": (Level, Hills) = (words.Number(), words.Number()); break;
            case "ground": Ground = (words.Color(), words.Color()); break;
            case "beach": Beach = words.Color(); break;
            case "road": Road = words.Color(); break;
            case "isle": Isles.Add(Stroke.Read(words)); break;
            case "rock" or "strata":
                HasStrata = line.Keyword == "strata";
                while (words.HasMore)
                {
                    Rock.Add(words.Color());
                }

                break;
            case "summit": Summit = (words.Number(), words.Color()); break;
            case "ridge": Ridges.Add((words.Number(), Stroke.Read(words))); break;
            case "mesa": Mesas.Add((words.Number(), Stroke.Read(words))); break;
            case "woods": Woods = (words.Number(), words.Color(), Cover(line)); break;
            case "open": Open = Cover(line); break;
            case "patch": Patches.Add(new Patch(words.Vector2(), words.Number(), words.Color(), Cover(line))); break;
            default: throw words.Unknown(line.Keyword);
        }
    }

    /// <summary>A round piece of land with a colour and a cover of its own: a town, an oasis, a grove.</summary>
    public sealed record Patch(Vector2 Centre, float Radius, Color Floor, List<Scatter> Cover);
}
