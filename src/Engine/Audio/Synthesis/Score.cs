/*
 * Turns the words under a layer into timed notes. WordsOf gathers them with the line each came
 * from, for error messages, and Read walks through them as many times as the layer repeats, moving
 * time on by one step a word. HertzOf turns a note's name into its frequency.
 */
namespace GaleFront.Engine.Audio.Synthesis;

/// <param name="Hertz">Zero for a stroke at the layer's own pitch.</param>
internal readonly record struct Note(float Start, float Length, float Hertz, float Strength);

/// <summary>Reads the "play" lines under a layer. A layer without any is one stroke.</summary>
internal static class Score
{
    /// <summary>
    /// A letter's index is its semitone above C, with spaces for the black keys: C is 0, E 4, F 5,
    /// A 9.
    /// </summary>
    private const string Semitones = "C D EF G A B";
    private const float SoftStroke = 0.45f;

    public static List<Note> Read(Outline layer, float start, float step, int repeats)
    {
        List<Note> notes = [];
        var (time, lastChord) = (start, 0);
        foreach (var (line, word) in Enumerable.Repeat(WordsOf(layer), repeats).SelectMany(words => words))
        {
            if (word == "-")
            {
                // Lengthens the whole last chord: at a step of 0.5, "C4+E4 -" gives two notes of
                // length 1. After a rest, lastChord equals the count, so nothing grows.
                for (var i = lastChord; i < notes.Count; i++)
                {
                    notes[i] = notes[i] with { Length = notes[i].Length + step };
                }
            }
            else
            {
                lastChord = notes.Count;
                notes.AddRange(word switch
                {
                    "." => [],
                    "x" => [new Note(time, step, 0, 1)],
                    "o" => [new Note(time, step, 0, SoftStroke)],
                    _ => word.Split('+').Select(name => new Note(time, step, HertzOf(name, line), 1)),
                });
            }

            time += step;
        }

        return notes.Count > 0 ? notes : throw layer.Error("the layer plays nothing");
    }

    private static List<(Outline Line, string Word)> WordsOf(Outline layer)
    {
        List<(Outline, string)> all = layer.Children.Count == 0 ? [(layer, "x")] : [];
        foreach (var line in layer.Children)
        {
            var words = line.Keyword == "play" ? line.Read() : throw line.Read().Unknown(line.Keyword);
            while (words.HasMore)
            {
                // Bar lines are dropped here and take no time.
                if (!words.Take("|"))
                {
                    all.Add((line, words.Word()));
                }
            }
        }

        return all;
    }

    private static float HertzOf(string name, Outline line)
    {
        if (name is not [>= 'A' and <= 'G' and var letter, .. var accidental and ("" or "#" or "b"), >= '0' and <= '8' and var octave])
        {
            throw line.Read().Unknown(name);
        }

        var semitone = Semitones.IndexOf(letter) + accidental switch { "#" => 1, "b" => -1, _ => 0 };
        // C4 is 9 semitones below A4, so 440 * 2^(-9/12) gives about 261.6. Cb4 has semitone -1
        // and falls rightly to the pitch of B3.
        return 440 * MathF.Pow(2, octave - '4' + (semitone - Semitones.IndexOf('A')) / 12f);
    }
}
