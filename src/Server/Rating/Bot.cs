using GaleFront.Server.Content.Sources;

namespace GaleFront.Server.Rating;

/// <summary>
/// One of the opponents of bots.json, as the tops show it. Nothing about it is stored: its battles are made up anew from its number, the
/// season and the day, so they come out the same each time. The stronger it is, the more it fights and the more often it wins.
/// </summary>
public sealed record Bot(int Number, string Name, int Rating)
{
    private const int RatingPerLevel = 300;
    private const int RatingPerDailyBattle = 500;
    private const int RatingPerPastBattle = 10;
    private const double LeastWinPercent = 55;
    private const double RatingPerWinPercent = 150;

    private static readonly Interval BattleSeconds = new(110, 240);
    private static readonly Interval BattleEnergy = new(45, 100);

    public string Id => FormattableString.Invariant($"BOT-{Number}");

    internal static Bot Read(JsonNode record) => new(record["PlayerID"].Whole(), $"{record["Name"]} {NameRules.BotMark}", record["Rating"].Whole());

    internal int Level(GameRules rules) => Math.Min(1 + (Rating / RatingPerLevel), rules.LevelThresholds.Keys.Max());

    /// <summary>Adds to a record the battles of each day of the season that has begun.</summary>
    internal BattleRecord Simulate(GameRules rules, SeasonMonth season, long now, BattleRecord record)
    {
        var random = new Random(unchecked((Number * 31) + season.Id));
        for (var day = season.Starts; day <= Math.Min(now, season.Ends); day += TimeSpan.SecondsPerDay)
        {
            Fight(rules, random, random.Next(2 + (Rating / RatingPerDailyBattle)), day, record);
        }

        return record;
    }

    /// <summary>The battles of a past that it never had, and then this season's.</summary>
    internal BattleRecord Lifetime(GameRules rules, long now)
    {
        var record = new BattleRecord();
        Fight(rules, new Random(Number), Rating / RatingPerPastBattle, time: 0, record);
        Simulate(rules, SeasonMonth.OfId(rules.Season.Id), now, record);
        record.Rating = record.HighestRating = Rating;
        return record;
    }

    private void Fight(GameRules rules, Random random, int battles, long time, BattleRecord record)
    {
        var league = rules.LeagueFor(Rating);
        for (var battle = 0; battle < battles; battle++)
        {
            var won = random.Chance(LeastWinPercent + (Rating / RatingPerWinPercent));
            record.SetRating(Math.Clamp(record.Rating + (won ? league.RatingWin.Roll(random) : -league.RatingLoss.Roll(random)), 0, Rating));
            record.Count(won, BattleSeconds.Roll(random), time);
            record.Energy += BattleEnergy.Roll(random);
        }
    }
}
