using GaleFront.Game.UI.Framework.Windows;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Leagues;

/// <summary>Ranked play: the leagues, the seasons, and where the player stands among them.</summary>
public sealed class DataRating
{
    private readonly Dictionary<int, DataLeague> CardsInLeagues = [];
    private List<DataSeason>? seasonsHistory;
    private int lastTakeTime;
    private DataSeason? currentSeason;

    /// <summary>Ordered by lower rating border. A league's place here is its index, which is not its id.</summary>
    public List<DataLeague> Leagues { get; private set; } = [];
    public Dictionary<int, DataSeason> Seasons { get; private set; } = [];

    /// <summary>The season that spans the server time; between two seasons, the one that was found last.</summary>
    public DataSeason? CurrentSeason
    {
        get
        {
            var now = ManagerUtility.unixTime.GetServerTime();
            if (now == lastTakeTime)
            {
                return currentSeason;
            }

            foreach (var season in Seasons.Values)
            {
                if (season.Starts <= now && now <= season.Ends)
                {
                    lastTakeTime = now;
                    currentSeason = season;
                }
            }

            return currentSeason;
        }
    }

    public List<DataSeason> SeasonsHistory => seasonsHistory ??= BuildHistory();

    internal static int PlayerRating => ManagerUtility.User.UserInfoData.statistic.global.battle.rating;

    public void Init(JToken seasons, JToken leagues)
    {
        // One by one: each league builds its card pool on the league read before it.
        Leagues = [];
        foreach (var (id, record) in leagues.Entries())
        {
            Leagues.Add(new DataLeague(record, GameJson.Int(id)));
        }

        Leagues = [.. Leagues.OrderBy(league => league.RatingBorders.from)];
        CardsInLeagues.Clear();
        foreach (var (index, league) in Leagues.Index())
        {
            league.CardsPoolData.ForEach(card => card.UnlockLeagueIndex = index);
            league.CardsPoolSid.ForEach(sid => CardsInLeagues.TryAdd(sid, league));
        }

        Seasons = seasons.Entries().Select(season => new DataSeason(season.Value, GameJson.Int(season.Key))).ToDictionary(season => season.ID);
        ManagerUtility.EventManager.OnLeagueReached += NewLeagueReached;
    }

    public void UpdateSeasonsHistory() => seasonsHistory = BuildHistory();

    public DataLeague? GetCurrentLeague() => Leagues.Count == 0 ? null : GetLeagueByRating(PlayerRating);

    public DataLeague? GetLeagueByRating(int rating) => Leagues.Find(league => league.Contains(rating));

    public DataLeague GetLeagueByIndex(int index) => Leagues[Math.Clamp(index, 0, Leagues.Count - 1)];

    /// <summary>An unknown id gives the first league.</summary>
    public DataLeague? GetLeagueByID(int id) => Leagues.ElementAtOrDefault(GetLeagueIndexById(id));

    public int GetLeagueIndexById(int leagueId) => Math.Max(0, Leagues.FindIndex(league => league.ID == leagueId));

    public DataSeason? GetSeasonById(int seasonId) => Seasons.GetValueOrDefault(seasonId);

    public DataLeague? GetCardsLeague(int cardSid) => CardsInLeagues.GetValueOrDefault(cardSid);

    // File order, except that a running season that began before the current one moves ahead of later starts.
    private List<DataSeason> BuildHistory()
    {
        var left = Seasons.Values.ToList();
        var history = new List<DataSeason>();
        while (left.Count > 0)
        {
            var next = left.Aggregate((best, season) =>
                season.Starts < best.Starts && season.Starts < CurrentSeason?.Starts && season.IsActive ? season : best);
            history.Add(next);
            left.Remove(next);
        }

        return history;
    }

    private void NewLeagueReached(LeagueReachedEventData reached)
    {
        if (!reached.byAccountSwitch && GetLeagueByID(reached.reachedLeagueId)?.leagueType == LeagueType.Qualifying_League)
        {
            ManagerUtility.WindowManager.OpenWindowOnMenuLoad(WindowType.WindowLeagueReached, null, null);
        }
    }
}
