namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>How one sound or piece of music is made: its layers, and how it is to be played. The format is in docs/sound-format.md.</summary>
public sealed class Recipe
{
    private const float RoomTail = 0.9f;

    private readonly List<string> events = [];

    private Recipe(Outline source)
    {
        if (source.Keyword != "sound")
        {
            throw source.Error("a sound is expected here");
        }

        var words = source.Read();
        Name = words.Word();
        var (beat, loopBeats) = (1f, 0f);
        while (words.HasMore)
        {
            switch (words.Word())
            {
                case "bus": Bus = words.Word(); break;
                case "event": events.Add(words.Word()); break;
                case "playlist": Playlist = words.Word(); break;
                case "peak": Peak = words.Number(); break;
                case "vary": PitchVariation = words.Number(); break;
                case "voices": Voices = words.Integer(); break;
                case "room": Room = words.Number(); break;
                case "tempo": beat = 60 / words.Number(); break;
                case "loop": loopBeats = words.Number(); break;
                case var word: throw words.Unknown(word);
            }
        }

        Layers = source.Children.Count > 0 ? [.. source.Children.Select(line => new Layer(line, beat))] : throw source.Error("a sound needs a layer");
        Loops = loopBeats > 0;
        Seconds = Loops ? loopBeats * beat : Layers.Max(layer => layer.End) + (Room > 0 ? RoomTail : 0);
    }

    public string Name { get; }

    public string Bus { get; } = "SFX";

    /// <summary>The named events that make this sound at an object without one of its own.</summary>
    public IReadOnlyList<string> Events => events;

    public string? Playlist { get; }

    /// <summary>The level of the loudest sample, to which the whole is scaled.</summary>
    public float Peak { get; } = 0.4f;

    /// <summary>Each playing is up to this share higher or lower.</summary>
    public float PitchVariation { get; }

    /// <summary>How many may sound at once; one more replaces the oldest.</summary>
    public int Voices { get; } = 3;

    public float Room { get; }

    public bool Loops { get; }

    public float Seconds { get; }

    internal IReadOnlyList<Layer> Layers { get; }

    public static IEnumerable<Recipe> Parse(string text, string file) => Outline.Parse(text, file).Select(source => new Recipe(source));
}
