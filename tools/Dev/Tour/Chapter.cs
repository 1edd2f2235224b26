using GaleFront.Platform;

namespace GaleFront.Dev.Tour;

/// <summary>
/// One stretch of the tour, which owes nothing to the others. It moves the clock itself, and only the frames that it shoots are drawn.
/// A LeagueMapChapter is called "league-map", and so begin the names of its pictures.
/// </summary>
internal abstract class Chapter
{
    private const int Seed = 1;

    private readonly HashSet<string> taken = [];
    private readonly Dictionary<string, string> firstPictureOfFault = [];
    private GlDevice device = null!;

    public string Name => Catalogue.NameOf(this, nameof(Chapter));

    protected TourPlan Plan { get; private set; } = null!;

    public void Run(TourPlan plan)
    {
        Plan = plan;
        Settings.Use(Settings.Load((Settings.LanguageKey, plan.Language)));
        Rng.Seed(Seed);
        using var window = GameWindow.OpenHidden(plan.Size, Quality.FromSettings() ?? Quality.High);
        device = window.Device;
        try
        {
            Play();
        }
        catch
        {
            Shot("failure");
            throw;
        }

        if (firstPictureOfFault.Count > 0)
        {
            throw new InvalidOperationException(string.Concat(firstPictureOfFault.Select(fault => $"\n  {Name}-{fault.Value}: {fault.Key}")));
        }
    }

    protected abstract void Play();

    /// <summary>Saves the frame as it stands. Whatever the <see cref="Proofreader"/> finds in it fails the chapter at its end.</summary>
    protected void Shot(string name)
    {
        if (!taken.Add(name))
        {
            throw new InvalidOperationException($"The chapter has two pictures called \"{name}\".");
        }

        var frame = Graphics.Screenshot();
        device.Finish();
        var path = Path.Combine(Plan.Folder, $"{Name}-{name}.png");
        File.WriteAllBytes(path, Bitmaps.EncodePng(frame));
        Console.Error.WriteLine($"saved {path}");

        foreach (var fault in Proofreader.Faults())
        {
            firstPictureOfFault.TryAdd(fault, name);
        }
    }
}
