using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Social;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Social.Rating;

/// <summary>A tab of the rating window. It is built when the top of the season that it asked for arrives.</summary>
public abstract class RatingTab : Component
{
    public abstract RatingTabType TabType { get; }

    /// <summary>It is the chosen tab, even while another window lies over the rating.</summary>
    public bool IsShown => Node.ActiveSelf;

    /// <summary>The rows of the last reply, by place.</summary>
    public List<TopPlayerData> players { get; private set; } = [];

    /// <summary>The season that was last asked for.</summary>
    protected DataSeason seasonData { get; private set; } = null!;

    protected List<int> upperRanges => seasonData.placesStartRange;

    protected List<int> lowerRanges => seasonData.placesEndRange;

    /// <summary>The rows of a reply's "data". Its three blocks overlap, and each is believed for its own stretch of places.</summary>
    public static List<TopPlayerData> ReadRows(JToken? data, string ownId, int topUsersRange)
    {
        var own = Rows("self").Where(row => row.uid == ownId && row.position > topUsersRange);
        var rest = Rows("playersTop").ToList();
        foreach (var (index, row) in rest.Index())
        {
            row.position = index + 1;
        }

        return [.. own.Concat(Rows("top_users")).Concat(rest.Skip(Math.Max(topUsersRange - 1, 1))).OrderBy(row => row.position)];

        IEnumerable<TopPlayerData> Rows(string block)
        {
            foreach (var entry in data.Member(block).Members())
            {
                if (entry.Value.Record<TopPlayerData>() is { } row)
                {
                    row.uid = entry.Name;
                    yield return row;
                }
            }
        }
    }

    /// <summary>Builds the whole content anew.</summary>
    public abstract void Init();

    public virtual void Show() => SetActive(true);

    public virtual void Deactivate() => SetActive(false);

    public void LoadPlayers(DataSeason seasonToLoad)
    {
        seasonData = seasonToLoad;
        ServerBridge.SendRequest(new GetRatingTopResponce(seasonToLoad.ID, LoadTopPlayers));
    }

    public void LoadTopPlayers(int seasonId, JObject data)
    {
        if (!IsDestroyed && IsShown && seasonId == seasonData.ID)
        {
            players = ReadRows(data.Data(), ManagerUtility.User.UserInfoData.uID, DataUtility.Options.topUsersRange);
            Init();
        }
    }
}
