/*
 * Wraps a season record and answers questions of time, leagues and rewards from it, reading the
 * server clock and DataUtility.Rating anew on each call.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Leagues;

/// <summary>One season of ranked play.</summary>
public sealed class DataSeason
{
    public DataSeason(JToken record, int id)
    {
        ID = id;
        data = GameJson.Map<SeasonDataContainer>(record);
        // Fills the rewards list, which the mapping skips because it is a property; without this
        // call GetRewardByRangeIndex would give empty rewards.
        data.total_reward.ParceRewards();
    }

    public int ID { get; }
    public SeasonDataContainer data { get; }

    public string nameKey => data.title;
    public string descriptionKey => data.description;
    public int Starts => data.SeasonStarts;
    public int Ends => data.SeasonEnds;
    public int LeaguesCount => data.Leagues.Count;
    /// <summary>
    /// Both ends are outside: a season from 100 to 200 is active from 101 to 199.
    /// </summary>
    public bool IsActive => Starts < Now && Now < Ends;
    public bool FutureSeason => Now < Starts;
    public List<int> placesStartRange => data.total_reward.s;
    public List<int> placesEndRange => data.total_reward.e;
    /// <summary>
    /// Keeps the record's order. An unknown id yields the first league of DataRating and isn't
    /// dropped.
    /// </summary>
    public DataLeague[] Leagues => [.. data.Leagues.Select(DataUtility.Rating.GetLeagueByID).OfType<DataLeague>()];

    private static int Now => ManagerUtility.unixTime.GetServerTime();

    /// <summary>The season's league that holds the rating, or else its first.</summary>
    public DataLeague? GetDataLeagueByRating(int rating)
    {
        var leagues = Leagues;
        return leagues.FirstOrDefault(league => league.Contains(rating)) ?? leagues.FirstOrDefault();
    }

    public Dictionary<int, int> GetRewardByRangeIndex(int rangeIndex) => data.GetRewardByRangeIndex(rangeIndex);
}
