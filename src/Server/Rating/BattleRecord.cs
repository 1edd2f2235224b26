namespace GaleFront.Server.Rating;

/// <summary>A player's results over a season or a lifetime.</summary>
public sealed class BattleRecord
{
    public int Battles { get; set; }

    public int Wins { get; set; }

    public int WinStreak { get; set; }

    public int HighestWinStreak { get; set; }

    /// <summary>The time spent in battle.</summary>
    public int Seconds { get; set; }

    /// <summary>The cost of all cards played.</summary>
    public int Energy { get; set; }

    public int Rating { get; set; }

    public int HighestRating { get; set; }

    public long LastBattle { get; set; }

    internal void Count(bool won, int seconds, long now)
    {
        Battles++;
        Wins += won ? 1 : 0;
        WinStreak = won ? WinStreak + 1 : 0;
        HighestWinStreak = Math.Max(HighestWinStreak, WinStreak);
        Seconds += seconds;
        LastBattle = now;
    }

    internal void SetRating(int rating) => (Rating, HighestRating) = (rating, Math.Max(HighestRating, rating));
}
