/*
 * Render mixes the layers into one stereo buffer, adds the room, folds a loop's overhang onto its
 * start and scales the result to the recipe's peak. AddLayer places the notes, and RenderNote
 * makes each distinct stroke in mono from oscillators and filters, steered by LevelAt and Sweep.
 * One Random serves all layers in turn, so their order decides which noise each gets.
 */
namespace GaleFront.Engine.Audio.Synthesis;

/// <summary>Turns a recipe into sound. It touches nothing else, so it can run on any thread, and always gives the same result.</summary>
public static class Synthesiser
{
    /// <summary>Sweeps and envelopes move on once in this many frames.</summary>
    private const int ControlFrames = 16;

    /// <summary>
    /// Seconds past a loop's end in which notes and echoes may ring on; anything later is cut off.
    /// </summary>
    private const float LoopOverhang = 4;

    public static SoundClip Render(Recipe recipe)
    {
        var length = SoundClip.FramesOf(recipe.Seconds);
        var frames = new Vector2[length + (recipe.Loops ? SoundClip.FramesOf(LoopOverhang) : 0)];
        // The seed is the sum of the character codes, as a string's own hash code differs from one
        // process to the next.
        var noise = new Random(recipe.Name.Sum(letter => letter));
        foreach (var layer in recipe.Layers)
        {
            AddLayer(frames, layer, noise);
        }

        if (recipe.Room > 0)
        {
            Reverb.Add(frames, recipe.Room);
        }

        // What rings on past a loop's end is heard over its beginning, so there is no seam.
        for (var i = length; i < frames.Length; i++)
        {
            // The remainder lets a short loop take several turns: with a loop of 1 second, what
            // sounds at 2.5 seconds lands at 0.5.
            frames[i % length] += frames[i];
        }

        var loudest = frames.Take(length).Max(frame => MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));
        // A silent recipe gets a gain of 0 instead of a division by zero.
        return new SoundClip(frames.AsSpan(0, length), loudest > 0 ? recipe.Peak / loudest : 0);
    }

    private static void AddLayer(Vector2[] frames, Layer layer, Random noise)
    {
        // Notes of the same pitch and sustain share one rendering, noise included; only their
        // start and strength differ.
        foreach (var alike in layer.Notes.GroupBy(note => (note.Hertz, Sustain: layer.SustainOf(note))))
        {
            var samples = RenderNote(layer, alike.Key.Hertz, alike.Key.Sustain, noise);
            foreach (var note in alike)
            {
                var start = SoundClip.FramesOf(note.Start);
                var ears = SoundClip.Ears(layer.Pan) * layer.Gain * note.Strength;
                for (var i = 0; i < samples.Length && start + i < frames.Length; i++)
                {
                    frames[start + i] += ears * samples[i];
                }
            }
        }
    }

    private static float[] RenderNote(Layer layer, float noteHertz, float sustain, Random noise)
    {
        var samples = new float[SoundClip.FramesOf(sustain + layer.Decay)];
        // Moves the start to the note and keeps the glide's ratio: a pitch of 200 to 100 with a
        // note of 440 runs from 440 to 220.
        var pitch = noteHertz > 0 ? layer.Pitch * noteHertz / layer.Pitch.X : layer.Pitch;
        var spread = MathF.Pow(2, layer.Detune / 1200);
        // The different phases keep the three voices from starting in step.
        Oscillator centre = new(layer.Wave, noise), above = new(layer.Wave, noise, 0.31f), below = new(layer.Wave, noise, 0.58f);
        // Filter is a struct, so these are copies, each with a state of its own.
        Filter low = new(layer.Resonance), band = low, high = low;
        var (hertz, level, levelStep) = (0f, 0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % ControlFrames == 0)
            {
                var (time, progress) = ((float)(i + ControlFrames) / SoundClip.SampleRate, (float)i / samples.Length);
                hertz = Sweep(pitch, progress) * (1 + layer.Vibrato.Y * MathF.Sin(MathF.Tau * layer.Vibrato.X * time));
                // Time is taken at the end of the control block, so the level climbs in a straight
                // line and arrives there as the next block begins.
                levelStep = (LevelAt(layer, sustain, time) - level) / ControlFrames;
                low.Tune(Sweep(layer.LowPass, progress));
                band.Tune(Sweep(layer.BandPass, progress));
                high.Tune(Sweep(layer.HighPass, progress));
            }

            // Rounding could take the level just below zero, and the Metal wave takes its square
            // root.
            level = MathF.Max(0, level + levelStep);
            var sample = centre.Next(hertz, level);
            if (layer.Detune > 0)
            {
                sample = (sample + above.Next(hertz * spread, level) + below.Next(hertz / spread, level)) / 2;
            }

            sample = layer.LowPass == null ? sample : low.Pass(sample).Low;
            sample = layer.BandPass == null ? sample : band.Pass(sample).Band;
            sample = layer.HighPass == null ? sample : high.Pass(sample).High;
            // The level goes in before the tanh, so the distortion fades with the note.
            samples[i] = layer.Drive > 0 ? MathF.Tanh(sample * level * layer.Drive) : sample * level;
        }

        return samples;
    }

    private static float LevelAt(Layer layer, float sustain, float time)
    {
        // Cubed below, this falls fast at first: halfway through the decay it is 0.5, which leaves
        // a level of 0.125.
        var left = Math.Clamp(1 - (time - sustain) / layer.Decay, 0, 1);
        var tremolo = 1 - layer.Tremolo.Y * (1 - MathF.Cos(MathF.Tau * layer.Tremolo.X * time)) / 2;
        return MathF.Min(1, time / layer.Attack) * left * left * left * tremolo;
    }

    /// <summary>Even in octaves, and quickest at first, as a drum's pitch falls.</summary>
    private static float Sweep(Vector2? range, float progress) =>
        range is { } hertz ? hertz.X * MathF.Pow(hertz.Y / hertz.X, progress * (2 - progress)) : 0;
}
