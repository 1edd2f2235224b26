namespace GaleFront.Server.Chests;

/// <summary>The chest that a day's wins earn.</summary>
public sealed class DailyChest
{
    public const int WinsNeeded = 5;

    public Chest Chest { get; set; } = new();

    public long Added { get; set; }

    /// <summary>Wins count from this moment on.</summary>
    public long From { get; set; }

    public int Wins { get; set; }
}
