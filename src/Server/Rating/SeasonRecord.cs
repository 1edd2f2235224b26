namespace GaleFront.Server.Rating;

/// <summary>What past seasons have left to a player.</summary>
public sealed class SeasonRecord
{
    /// <summary>The result whose reward is still to be taken.</summary>
    public SeasonResult? Untaken { get; set; }

    /// <summary>The seasons that have given the player a result, and give no other however often the clock is set back and forth.</summary>
    public HashSet<int> Closed { get; set; } = [];

    /// <summary>The seasons that the clock has shown lately, the present one last. That one's things are the player's, and not here.</summary>
    public List<ShelvedSeason> Shelf { get; set; } = [];
}

/// <summary>Where a player stood when a season ended.</summary>
/// <param name="Rating">The lifetime rating before the season's drop, which decides the league's reward.</param>
/// <param name="Place">0 beyond the last place with a reward.</param>
public sealed record SeasonResult(int SeasonId, int Rating, int Place);
