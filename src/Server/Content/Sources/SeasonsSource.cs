namespace GaleFront.Server.Content.Sources;

/// <summary>seasons.json: what every season and its battle pass are like.</summary>
internal sealed record SeasonsSource(int PastSeasons, JsonObject PlaceRewards, JsonObject Pass)
{
    /// <summary>The past seasons, the current one, and the next, for a client that is left running over the month's end.</summary>
    public SeasonMonth[] MonthsAround(DateTimeOffset now) => [.. Enumerable.Range(-PastSeasons, PastSeasons + 2).Select(SeasonMonth.Of(now).Later)];

    public JsonObject TopSection(SeasonMonth[] months, int leagueCount) => months.ToTable(month => month.Id, month => new
    {
        title = $"velmar:season:{month.FirstDay.Month}:title",
        description = "velmar:season:description",
        Leagues = Enumerable.Range(1, leagueCount),
        SeasonStarts = month.Starts,
        SeasonEnds = month.Ends,
        total_reward = PlaceRewards,
    });

    public JsonObject PassesSection(SeasonMonth[] months)
    {
        var levels = Pass["levels"]!.AsArray().Index().ToTable(level => level.Index + 1, level => level.Item!);
        return months.ToTable(month => month.Id, month => Pass.With(new { seasonID = month.Id, levels }));
    }
}
