using GaleFront.Server.Content.Sources;

namespace GaleFront.Server.Rating;

/// <summary>
/// The places of one season. A row is written with each battle, so a season that is over stays as it is, whoever comes back first.
/// Of equal ratings the earlier stands higher, and a person above a bot.
/// </summary>
internal sealed class Standings(Transaction transaction, int seasonId)
{
    /// <summary>Accounts that are in the middle of a season bring it along.</summary>
    public const string Table = """
        CREATE TABLE standings (
            season INTEGER NOT NULL,
            player TEXT NOT NULL REFERENCES players ON DELETE CASCADE,
            rating INTEGER NOT NULL,
            global_rating INTEGER NOT NULL,
            reached INTEGER NOT NULL,
            PRIMARY KEY (season, player)) STRICT;
        CREATE INDEX standings_by_place ON standings (season, rating DESC, reached, player);
        INSERT INTO standings
            SELECT state ->> '$.SeasonId', id, state ->> '$.Season.Rating', state ->> '$.Lifetime.Rating', state ->> '$.Season.LastBattle'
            FROM players WHERE state ->> '$.Season.Battles' > 0;
        """;

    private const string Rows = "SELECT player, rating, global_rating, reached FROM standings WHERE season = ?1";

    private List<Standing> Bots => field ??= [.. transaction.Rules.Tops.Bots.Select(StandingOf).OfType<Standing>()];

    public static void Write(Account account) => account.Transaction.Database.Execute(
        "INSERT OR REPLACE INTO standings VALUES (?1, ?2, ?3, ?4, ?5)",
        account.Player.SeasonId,
        account.Player.Id,
        account.Player.Season.Rating,
        account.Rating,
        account.Now);

    /// <summary>The first places. A season in which no person fought has none.</summary>
    public List<Standing> Top(int count)
    {
        var people = People($"{Rows} ORDER BY rating DESC, reached, player LIMIT ?2", count);
        var all = people.Count > 0 ? people.Concat(Bots) : [];
        return [.. all.OrderByDescending(standing => standing.Rating).Take(count).Select((standing, index) => standing with { Place = index + 1 })];
    }

    /// <summary>Null for a player who did not fight.</summary>
    public Standing? Of(string playerId)
    {
        if (People($"{Rows} AND player = ?2", playerId) is not [var own])
        {
            return null;
        }

        var peopleAhead = transaction.Database.Value<long>(
            "SELECT count(*) FROM standings WHERE season = ?1 AND (rating > ?2 OR (rating = ?2 AND (reached, player) < (?3, ?4)))",
            seasonId,
            own.Rating,
            own.Reached,
            playerId);
        return own with { Place = 1 + (int)peopleAhead + Bots.Count(bot => bot.Rating > own.Rating) };
    }

    private List<Standing> People(string sql, object value) =>
    [
        .. from row in transaction.Database.Rows(sql, row => (Id: row.GetString(0), Rating: row.GetInt32(1), Global: row.GetInt32(2), Reached: row.GetInt64(3)), seasonId, value)
           let player = transaction.Peek(row.Id)!
           select new Standing(row.Id, player.Name, transaction.Rules.LevelOf(player), row.Rating, row.Global, row.Reached),
    ];

    private Standing? StandingOf(Bot bot)
    {
        var season = bot.Simulate(transaction.Rules, SeasonMonth.OfId(seasonId), transaction.Now, new BattleRecord());
        return season.Battles > 0 ? new Standing(bot.Id, bot.Name, bot.Level(transaction.Rules), season.Rating, bot.Rating, season.LastBattle) : null;
    }
}

/// <summary>One row of a season's top.</summary>
/// <param name="Reached">The time of the last battle.</param>
internal sealed record Standing(string Id, string Name, int Level, int Rating, int GlobalRating, long Reached, int Place = 0);
