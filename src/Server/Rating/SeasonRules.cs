namespace GaleFront.Server.Rating;

/// <summary>What a season's places earn, how many of them the top lists, and the bots that compete for them.</summary>
/// <param name="Ranges">From the first place down.</param>
/// <param name="Listed">The ids of the seasons that clients know of.</param>
public sealed record SeasonRules(IReadOnlyList<PlaceRange> Ranges, IReadOnlySet<int> Listed, int TopSize, IReadOnlyList<Bot> Bots)
{
    public int LastPlace => Ranges[^1].LastPlace;

    internal static SeasonRules Read(RuleSource source)
    {
        var table = source.Game["top"].Entries().Single(season => season.Key == source.Season.Id).Value["total_reward"]!;
        return new SeasonRules(
            [.. table["e"].Items().Zip(table["tr"].Items(), (last, reward) => new PlaceRange(last.Whole(), reward.Counts()))],
            source.Seasons.Select(season => season.Id).ToHashSet(),
            source.Option("topUsersRange").Whole(),
            source.House.BotsInTops ? [.. source.File<JsonObject>("bots")["AIPlayers"].Items().Select(Bot.Read)] : []);
    }

    /// <summary>A place earns the reward of its range and of all below it; no place earns nothing.</summary>
    public IEnumerable<KeyValuePair<int, int>> RewardOf(int place) =>
        Ranges.Where(range => place >= 1 && place <= range.LastPlace).Reverse().SelectMany(range => range.Reward);
}

/// <summary>A range of places, and what it adds to the reward of the next.</summary>
public sealed record PlaceRange(int LastPlace, IReadOnlyDictionary<int, int> Reward);
