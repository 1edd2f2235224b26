using GaleFront.Game.Battle.View.Scenery;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Social.Leagues.Table;

/// <summary>The league map as "war_table.plan" lays it out. docs/league-map.md describes the file.</summary>
public sealed class TablePlan
{
    private const string FileName = "war_table.plan";

    private static readonly Lazy<TablePlan> Loaded = new(() => new TablePlan());

    private TablePlan()
    {
        var path = Content.Find(FileName) ?? throw new FileNotFoundException($"There is no content file \"{FileName}\".");
        foreach (var line in Outline.Parse(Content.ReadText(path), path))
        {
            Read(line);
        }
    }

    public static TablePlan Current => Loaded.Value;

    /// <summary>What lies inside the rim.</summary>
    public Rect Area { get; private set; }

    /// <summary>From the shore outwards: each colour reaches so far, and the last is that of the open sea.</summary>
    public List<(float Reach, Color Color)> Sea { get; } = [];

    /// <summary>What is strewn over the open sea.</summary>
    public List<Scatter> Waves { get; } = [];

    public List<Stroke> Lands { get; } = [];

    public List<Stroke> Waters { get; } = [];

    /// <summary>The training area, and then one for each league.</summary>
    public List<Region> Regions { get; } = [];

    public List<TableProp> Props { get; } = [];

    public List<Round> Rounds { get; } = [];

    public IEnumerable<Vector3> Route => Regions.SelectMany(region => region.Route);

    private void Read(Outline line)
    {
        var words = line.Read();
        switch (line.Keyword)
        {
            case "size":
                var size = words.Vector2();
                Area = new Rect(-size / 2, size);
                break;
            case "sea":
                while (words.Take("|") || words.HasMore)
                {
                    Sea.Add((words.Number(), words.Color()));
                }

                Waves.AddRange(line.Children.Select(Scatter.Read));
                break;
            case "land": Lands.Add(Stroke.Read(words)); break;
            case "water": Waters.Add(Stroke.Read(words)); break;
            case "region": Regions.Add(new Region(line)); break;
            case "place": Props.Add(TableProp.Read(words)); break;
            case "round": Rounds.Add(new Round(words.Word(), words.Vector3(), words.Vector2(), words.Number(), words.Number(), words.Number(), words.Take("drifting"))); break;
            default: throw words.Unknown(line.Keyword);
        }
    }

    /// <summary>The oval on which a ship, an airship or a cloud travels.</summary>
    /// <param name="Seconds">For one lap; negative goes clockwise.</param>
    /// <param name="Start">The share of a lap at which it begins, counted from the east.</param>
    /// <param name="Drifts">It keeps facing the same way.</param>
    public sealed record Round(string Model, Vector3 Centre, Vector2 Radii, float Seconds, float Start, float Size, bool Drifts);
}
