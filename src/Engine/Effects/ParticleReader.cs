/*
 * Builds particle settings by applying keywords one after another to the settings passed in. Read
 * walks the lines and gives each keyword to Apply, which takes its arguments from the line's
 * reader and returns a changed copy. Properties that no keyword names therefore keep their
 * incoming values, and a later keyword overrides an earlier one for the same property.
 */
using GaleFront.Engine.Modelling;

namespace GaleFront.Engine.Effects;

/// <summary>Reads the lines of an "emitter" block; docs/model-format.md describes them.</summary>
internal static class ParticleReader
{
    public static ParticleSettings Read(IEnumerable<Outline> lines, ParticleSettings settings, Func<string, Model> findPart)
    {
        foreach (var line in lines)
        {
            var words = line.Read();
            settings = Apply(line.Keyword, words, settings, findPart);
            // Apply has consumed its own arguments, so the next word is a keyword again: "burst 5
            // loop" sets Burst to 5, then Loops.
            while (words.HasMore)
            {
                settings = Apply(words.Word(), words, settings, findPart);
            }
        }

        return settings;
    }

    /// <summary>
    /// A picture clears Solid because the emitter draws the solid whenever one is set. An unknown
    /// word throws, which ends the reading.
    /// </summary>
    private static ParticleSettings Apply(string word, Outline.Reader words, ParticleSettings settings, Func<string, Model> findPart) => word switch
    {
        "picture" => settings with { Picture = words.Word(), Solid = null },
        "solid" => settings with { Solid = findPart(words.Word()) },
        "shadow" => settings with { CastsShadows = true },
        "bounce" => settings with { Bounce = words.Number() },
        "additive" => settings with { Additive = true },
        "manual" => settings with { PlayOnEnable = false },
        "delay" => settings with { Delay = words.Number() },
        "duration" => settings with { Duration = words.Number() },
        "loop" => settings with { Loops = true },
        "burst" => settings with { Burst = words.Integer() },
        "rate" => settings with { PerSecond = words.Number() },
        "trail" => settings with { PerUnit = words.Number() },
        "radius" => settings with { Radius = words.Scale() },
        "ground" => settings with { Ground = words.Number() },
        "direction" => settings with { Direction = words.Vector3() },
        "spread" => settings with { Spread = words.Vector2() },
        "speed" => settings with { Speed = words.Range() },
        "life" => settings with { Life = words.Range() },
        "size" => settings with { Size = words.Range() },
        "stretch" => settings with { Stretch = words.Number() },
        "angle" => settings with { Angle = words.Range() },
        "spin" => settings with { Spin = words.Range() },
        "force" => settings with { Force = words.Vector3() },
        "drag" => settings with { Drag = words.Number() },
        "grow" => settings with { Growth = RestOfLine(words, words.Number) },
        "colours" => settings with { Colors = RestOfLine(words, words.Color) },
        "flat" => settings with { Facing = ParticleFacing.Flat },
        "behind" => settings with { Facing = ParticleFacing.Behind },
        "streak" => settings with { Facing = ParticleFacing.Motion },
        "follow" => settings with { Follows = true },
        _ => throw words.Unknown(word),
    };

    /// <summary>
    /// Reads at least one value, so Growth and Colors are never left empty, which ParticleCloud
    /// relies on. It takes all that remains, so no other keyword can follow on the same line.
    /// </summary>
    private static T[] RestOfLine<T>(Outline.Reader words, Func<T> read)
    {
        List<T> values = [read()];
        while (words.HasMore)
        {
            values.Add(read());
        }

        return [.. values];
    }
}
