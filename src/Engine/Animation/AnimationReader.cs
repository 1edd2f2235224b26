/*
 * Turns the lines of an outline into the clips and state machines that an Animator runs. ReadClip
 * sorts a block's lines into events and tracks. ReadStates gathers the state names first, so that
 * a transition may name a state written further down and can be stored as an index. Parameter
 * names become numbers through Animator.Id, the same table that the animators' setters by name
 * use. A word that doesn't fit ends the reading with an error instead of being skipped.
 */
using System.Globalization;

namespace GaleFront.Engine.Animation;

/// <summary>Reads the "clip" and "states" blocks of a model file; docs/model-format.md describes them.</summary>
internal static class AnimationReader
{
    /// <summary>
    /// In seconds, for a transition that names no fade; "fade 0" cuts to the next state at once.
    /// </summary>
    private const float DefaultFade = 0.12f;

    public static Clip ReadClip(Outline block)
    {
        var header = block.Read();
        header.Word();
        var (length, loops) = (header.Number(), header.Take("loop"));
        // The animator divides by the length to place the events of a loop, so zero must not pass.
        if (length <= 0)
        {
            throw block.Error("a clip needs a length");
        }

        // A lookup gives an empty sequence for a missing key, so a clip may lack events or tracks.
        // A line that is no event is read as a track, and its keyword is the node's name.
        var lines = block.Children.ToLookup(line => line.Keyword == "event");
        return new Clip(length, loops, [.. lines[false].Select(ReadTrack)],
            [.. lines[true].Select(line => line.Read()).Select(words => (words.Number(), words.Word()))]);
    }

    public static StateMachine ReadStates(Outline block, Func<string, Clip?> findClip)
    {
        // Names and states both keep the order of these lines, so a position in the names is also
        // the state's index in the machine.
        var stateLines = block.Children.Where(line => line.Keyword == "state").ToList();
        var names = stateLines.Select(line => line.Read().Word()).ToList();
        if (names.Count == 0)
        {
            throw block.Error("there is no state");
        }

        if (block.Children.FirstOrDefault(line => line.Keyword is not ("state" or "to" or "drive")) is { } stray)
        {
            throw stray.Read().Unknown(stray.Keyword);
        }

        return new StateMachine(
            [.. stateLines.Select(line => ReadState(line, names, findClip))],
            [.. block.Children.Where(line => line.Keyword == "to").Select(line => ReadTransition(line, names))],
            [.. block.Children.Where(line => line.Keyword == "drive").Select(ReadDrive)]);
    }

    private static Track ReadTrack(Outline line)
    {
        var words = line.Read();
        var channel = ReadChannel(words);
        var curve = words.Take("linear") ? Curve.Linear : words.Take("in") ? Curve.EaseIn : words.Take("out") ? Curve.EaseOut : Curve.EaseInOut;
        List<(float, Vector3)> keys = [];
        // Runs at least once, because Track.Sample relies on a first key. Keys stay in written
        // order and Sample searches them forwards, so their times have to rise.
        do
        {
            keys.Add((words.Number(), channel is Channel.Scale or Channel.Shade ? words.Scale() : words.Vector3()));
        }
        while (words.Take("|"));

        return words.HasMore ? throw words.Unknown(words.Word()) : new Track(line.Keyword, channel, curve, [.. keys]);
    }

    private static Channel ReadChannel(Outline.Reader words) =>
        words.Word() is var word && Enum.TryParse<Channel>(word, ignoreCase: true, out var channel) ? channel : throw words.Unknown(word);

    /// <summary>
    /// After the name, clips, "by" and "offset" may come in any order. The order among the clips
    /// counts, since the variant parameter picks by position: with "Hit Fall", 1 picks Fall.
    /// </summary>
    private static AnimatorState ReadState(Outline line, List<string> states, Func<string, Clip?> findClip)
    {
        var words = line.Read();
        var name = words.Word();
        List<Clip> clips = [];
        int? variant = null, offset = null;
        while (words.HasMore)
        {
            if (words.Take("by"))
            {
                variant = Animator.Id(words.Word());
            }
            else if (words.Take("offset"))
            {
                offset = Animator.Id(words.Word());
            }
            else
            {
                clips.Add(words.Word() is var clip && findClip(clip) is { } found ? found : throw words.Unknown(clip));
            }
        }

        // A clip named on the line must exist, but a state that names none may lack one and gets
        // the empty clip. Numbered variants end at the first gap: Death, Death2 and Death4 give
        // two.
        return new AnimatorState(name, clips.Count > 0 ? [.. clips] : Namesakes(name, findClip), variant, offset,
            [.. line.Children.Select(child => ReadTransition(child, states))]);
    }

    /// <summary>The clip of a state's own name and its numbered variants: Death, Death2, Death3.</summary>
    private static Clip[] Namesakes(string name, Func<string, Clip?> findClip) =>
        [findClip(name) ?? Clip.Empty, .. Enumerable.InfiniteSequence(2, 1).Select(n => findClip($"{name}{n}")).TakeWhile(clip => clip is not null).OfType<Clip>()];

    private static Transition ReadTransition(Outline line, List<string> states)
    {
        var words = line.Read();
        var target = words.Word();
        if (!states.Contains(target))
        {
            throw words.Unknown(target);
        }

        List<Condition> conditions = [];
        var (atEnd, fade) = (false, DefaultFade);
        while (words.HasMore)
        {
            switch (words.Word())
            {
                // Both words do the same: each adds one condition, and all of them must hold.
                case "when" or "and": conditions.Add(ReadCondition(words.Word())); break;
                case "end": atEnd = true; break;
                case "fade": fade = words.Number(); break;
                case var other: throw words.Unknown(other);
            }
        }

        return new Transition(states.IndexOf(target), [.. conditions], atEnd, fade);
    }

    /// <summary>
    /// "speed=2" asks for 2, "dead" for 1 and "!dead" for 0.
    /// </summary>
    private static Condition ReadCondition(string word) => word.Split('=') switch
    {
        [var name, var value] => new Condition(Animator.Id(name), float.Parse(value, CultureInfo.InvariantCulture)),
        _ => new Condition(Animator.Id(word.TrimStart('!')), word[0] == '!' ? 0 : 1),
    };

    private static Drive ReadDrive(Outline line)
    {
        // Arguments are evaluated from left to right, so their order below is the order of the
        // words on the line.
        var words = line.Read();
        return new Drive(words.Word(), ReadChannel(words), words.Vector3(),
            words.Take("by") ? Animator.Id(words.Word()) : throw line.Error("a drive needs \"by\" and a parameter"));
    }
}
