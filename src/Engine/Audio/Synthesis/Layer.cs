namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>One instrument of a recipe: a wave with its envelope and filters, and the notes that it plays.</summary>
internal sealed class Layer
{
    public Layer(Outline source, float beat)
    {
        Wave = Enum.TryParse<Wave>(source.Keyword, ignoreCase: true, out var wave) ? wave : throw source.Read().Unknown(source.Keyword);
        var words = source.Read();
        var (start, step, repeats) = (0f, beat, 1);
        while (words.HasMore)
        {
            switch (words.Word())
            {
                case "pitch": Pitch = words.Range(); break;
                case "attack": Attack = words.Number(); break;
                case "hold": Hold = words.Number(); break;
                case "decay": Decay = words.Number(); break;
                case "lowpass": LowPass = words.Range(); break;
                case "highpass": HighPass = words.Range(); break;
                case "bandpass": BandPass = words.Range(); break;
                case "resonance": Resonance = words.Number(); break;
                case "drive": Drive = words.Number(); break;
                case "detune": Detune = words.Number(); break;
                case "tremolo": Tremolo = words.Vector2(); break;
                case "vibrato": Vibrato = words.Vector2(); break;
                case "gain": Gain = words.Number(); break;
                case "pan": Pan = words.Number(); break;
                case "legato": Legato = true; break;
                case "at": start = words.Number() * beat; break;
                case "step": step = words.Number() * beat; break;
                case "times": repeats = words.Integer(); break;
                case var word: throw words.Unknown(word);
            }
        }

        Notes = Score.Read(source, start, step, repeats);
    }

    public Wave Wave { get; }

    /// <summary>Hertz at the start and the end of a stroke; for a named note, their ratio is its glide.</summary>
    public Vector2 Pitch { get; } = new(440);

    public float Attack { get; } = 0.002f;

    public float Hold { get; }

    public float Decay { get; } = 0.2f;

    public Vector2? LowPass { get; }

    public Vector2? HighPass { get; }

    public Vector2? BandPass { get; }

    public float Resonance { get; } = 0.7f;

    public float Drive { get; }

    /// <summary>Cents by which two more voices of the wave lie above and below.</summary>
    public float Detune { get; }

    /// <summary>Hertz and depth.</summary>
    public Vector2 Tremolo { get; }

    /// <summary>Hertz and depth.</summary>
    public Vector2 Vibrato { get; }

    public float Gain { get; } = 1;

    public float Pan { get; }

    /// <summary>A note is held for its written length.</summary>
    public bool Legato { get; }

    public IReadOnlyList<Note> Notes { get; }

    public float End => Notes.Max(note => note.Start + SustainOf(note) + Decay);

    /// <summary>Seconds from a note's start to where it begins to die away.</summary>
    public float SustainOf(Note note) => Legato ? MathF.Max(Attack, note.Length) : Attack + Hold;
}
