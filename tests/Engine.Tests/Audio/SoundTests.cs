/*
 * Checks sound recipes from text to mixed samples. Recipes are parsed under the source name
 * "test", registered with the static SoundLibrary and given to a Mixer. A sound is then heard by
 * calling Play, Update and Mix in that order, and the assertions read the left channel of the
 * mixed frames.
 */
using GaleFront.Engine.Audio;
using GaleFront.Engine.Audio.Mixing;
using GaleFront.Engine.Audio.Synthesis;

namespace GaleFront.Engine.Tests.Audio;

public sealed class SoundTests
{
    private const string Recipes = """
        sound Blast peak 0.9 voices 8
          noise lowpass 900 hold 1 decay 0.5 drive 9
        sound Hum loop 1 peak 0.5
          sine pitch 100 hold 1 decay 0.01
        """;

    [Theory]
    [InlineData("A4", 440)]
    [InlineData("C#3", 139)]
    [InlineData("Bb1", 58)]
    public void A_note_sounds_at_its_pitch(string note, int hertz)
    {
        // The count below reads one second from sample 100 on, so the two-second step must give a
        // clip longer than that.
        var clip = Synthesiser.Render(Parse($"sound Note\n  sine legato step 2\n    play {note}").Single());

        // A wave crosses zero upwards once a cycle, so the crossings in one second are its pitch
        // in hertz: C#3 at 138.6 gives about 139.
        var rises = Enumerable.Range(100, SoundClip.SampleRate).Count(i => clip[i].X < 0 && clip[i + 1].X >= 0);

        Assert.InRange(rises, hertz - 1, hertz + 1);
    }

    [Theory]
    [InlineData("sound Empty", "test:1")]
    [InlineData("sound Odd\n  sine wobble 3", "test:2")]
    [InlineData("sound Odd\n  sine\n    play C4 H4", "test:3")]
    public void A_broken_recipe_names_its_line(string text, string place) =>
        Assert.StartsWith(place, Assert.Throws<FormatException>(() => Parse(text)).Message);

    [Fact]
    public Task A_long_loop_sounds_the_same_from_its_file_as_from_memory() => Isolated.Run(() =>
    {
        var folder = Directory.CreateTempSubdirectory("galefront-");
        // Creating or deleting a file updates the folder's write time, so a changed stamp shows
        // that a file existed even after it is gone.
        folder.LastWriteTimeUtc = DateTime.UnixEpoch;
        var fromFile = TwoLaps(folder);

        // The file has been there, and leaves nothing behind.
        folder.Refresh();
        Assert.NotEqual(DateTime.UnixEpoch, folder.LastWriteTimeUtc);
        Assert.Empty(folder.GetFiles());
        // Without this, two silent mixes would also compare equal.
        Assert.Contains(fromFile, frame => frame.X > 0.2f);
        Assert.Equal(TwoLaps(null), fromFile);
        if (!OperatingSystem.IsWindows())
        {
            folder.Delete(recursive: true);
        }

        static Vector2[] TwoLaps(DirectoryInfo? folder)
        {
            var recipes = Parse("sound Wind loop 16 peak 0.5\n  noise lowpass 900 hold 16 decay 0.01");
            SoundLibrary.Register(recipes);
            var mixer = new Mixer(recipes, loopFolder: folder?.FullName);
            mixer.Ready.Wait();
            Sounds.Play("Wind");
            mixer.Update();
            // Two laps of 16 seconds and one second more, so the seam is crossed twice.
            var heard = new Vector2[33 * SoundClip.SampleRate];
            mixer.Mix(heard);
            return heard;
        }
    });

    [Fact]
    public Task A_barrage_is_louder_than_a_shot_but_never_clips() => Isolated.Run(() =>
    {
        var mixer = StartMixer();
        // The list fires the eight shots once, 0.05 seconds apart, so that they overlap; a lazy
        // query would play them again for each reading.
        var peaks = Enumerable.Range(0, 8).Select(_ =>
        {
            Sounds.Play("Blast");
            return PeakOf(mixer, 0.05f);
        }).ToList();

        Assert.True(peaks[0] < 0.901f);
        Assert.Equal(Mixer.Ceiling, peaks.Max(), 0.001f);
    });

    [Fact]
    public Task A_loop_goes_on_through_a_mute_until_it_is_stopped() => Isolated.Run(() =>
    {
        var mixer = StartMixer();
        // Mixes 1.5 seconds and drops them, so that a change of level is over before the peak is
        // measured.
        float Settled()
        {
            PeakOf(mixer, 1.5f);
            return PeakOf(mixer, 0.1f);
        }

        Sounds.Play("Hum");
        Assert.True(Settled() > 0.2f);
        Sounds.SetBusMuted("SFX", true);
        Assert.Equal(0, Settled());
        Sounds.SetBusMuted("SFX", false);
        Assert.True(Settled() > 0.2f);
        Sounds.Stop("Hum");
        Assert.Equal(0, Settled());
    });

    private static List<Recipe> Parse(string text) => [.. Recipe.Parse(text, "test")];

    private static Mixer StartMixer()
    {
        var recipes = Parse(Recipes);
        SoundLibrary.Register(recipes);
        var mixer = new Mixer(recipes);
        mixer.Ready.Wait();
        return mixer;
    }

    /// <summary>
    /// Advances the mixer by the given time, which must come to at least one frame because Max
    /// throws on an empty array.
    /// </summary>
    private static float PeakOf(Mixer mixer, float seconds)
    {
        var frames = new Vector2[(int)(seconds * SoundClip.SampleRate)];
        mixer.Update();
        mixer.Mix(frames);
        return frames.Max(frame => MathF.Abs(frame.X));
    }
}
