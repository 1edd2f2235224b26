/*
 * Follows the player's profile, friends, rating progress and the season countdown. UserInfo swaps
 * in the profile from a reply, lets FollowRating compare it with the remembered league, division
 * and season rating, and then tells the listeners. The countdown is set from server time by
 * SetSeasonTimer and lowered by UpdateSeasonTimer between syncs; both finish in EndSeason, which
 * shares LastSeason with them.
 */
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

public sealed partial class UserData
{
    private const int DivisionsInLeague = 3;

    /// <summary>
    /// The baseline for the rating event, so a profile with an unchanged season rating reports
    /// nothing.
    /// </summary>
    private int lastUserSeasonRating;
    /// <summary>
    /// The season whose end was last announced; null until the first one.
    /// </summary>
    private DataSeason? endedSeason;

    public event Action? OnUserInfoUpdate;

    public event Action? OnUserFriendsUpdate;

    public event Action? OnNotificationsUpdate;

    public event Action? OnSeasonEnd;

    public event Action<int>? OnSeasonTimerUpdate;

    /// <summary>Blank until the first state reply; replaced by every state and rename reply.</summary>
    public UserInfoData UserInfoData { get; private set; } = new();

    /// <summary>The friends and the player, by rising rating.</summary>
    public List<PlayerInfoData> friendsInfoData { get; private set; } = [];

    public List<PlayerInfoData> friendsRequestInfoData { get; private set; } = [];

    public int HighestReachedLeague { get; private set; }

    /// <summary>Counted from 1.</summary>
    public int HighestReachedDivisionInLeague { get; private set; }

    /// <summary>The seconds left of the season.</summary>
    public int SeasonEndTimer { get; private set; }

    /// <summary>The season that the countdown last ran for.</summary>
    public DataSeason? LastSeason { get; private set; }

    public int GlobalRating => UserInfoData.statistic.global.battle.rating;

    /// <summary>The league of the current season that the player's rating falls into; none before the game data is there.</summary>
    public DataLeague? League => DataUtility.Rating.CurrentSeason?.GetDataLeagueByRating(GlobalRating);

    /// <summary>
    /// 0 stands for no league, as when no season is loaded.
    /// </summary>
    public int LeagueID => League?.ID ?? 0;

    public void ChangeUserName(string newName, Action<JObject?, ErrorCode>? onFailed, Action<JObject, ErrorCode>? onSuccess) =>
        ServerBridge.SendRequest(new UserSetNameResponse(newName, UserInfo, onFailed, onSuccess));

    /// <summary>Rebuilds the profile from a reply's "user" and follows the rating's progress.</summary>
    public void UserInfo(JObject reply)
    {
        // A reply without a readable user leaves the old profile in place and raises no event.
        if (reply.Data("user") is not { } user || user.Record<UserInfoData>() is not { } profile)
        {
            return;
        }

        profile.Init(user);
        // Must be read before the next line replaces the profile, or it would compare the new
        // profile with itself.
        var sameAccount = profile.uID == UserInfoData.uID;
        UserInfoData = profile;
        // Runs ahead of the two notifications, so their listeners already see the new league and
        // division.
        FollowRating(sameAccount);
        ManagerUtility.EventManager.Event(TypeOfEvent.UserInfoUpdate);
        OnUserInfoUpdate?.Invoke();
    }

    public void UpdatePlayerLevel()
    {
        UserInfoData.level = DataUtility.UserLevels.GetPlayerLevel();
        ManagerUtility.EventManager.Event(TypeOfEvent.UserInfoUpdate);
    }

    public void OnGetFriendsList(JObject result)
    {
        // The sort is stable, so the player, appended last, comes after friends of equal rating.
        var friends = result.Data("friendsList").Records<PlayerInfoData>().Append(UserInfoData);
        friendsInfoData = [.. friends.OrderBy(friend => friend.statistic.global.battle.rating)];
        // The same reply carries the friend requests, whose event is therefore raised before the
        // friends' one.
        OnGetNotifications(result);
        OnUserFriendsUpdate?.Invoke();
    }

    public void OnGetNotifications(JObject result)
    {
        friendsRequestInfoData = [.. result.Data("requestsList").Records<PlayerInfoData>()];
        OnNotificationsUpdate?.Invoke();
    }

    public void SetSeasonTimer(int serverUnixTime)
    {
        // The comparison is strict. With an end at 1000, a sync at 1000 keeps the season and gives
        // 0 seconds, which ends it; a sync at 1001 looks up the current season anew.
        if (LastSeason is null || LastSeason.Ends < serverUnixTime)
        {
            LastSeason = DataUtility.Rating.CurrentSeason;
        }

        if (LastSeason is null)
        {
            return;
        }

        SeasonEndTimer = LastSeason.Ends - serverUnixTime;
        if (SeasonEndTimer <= 0)
        {
            EndSeason();
        }
    }

    public void UpdateSeasonTimer()
    {
        // A finished countdown stays where it is, so later ticks neither go below zero nor
        // announce the end again.
        if (SeasonEndTimer < 1)
        {
            return;
        }

        SeasonEndTimer--;
        OnSeasonTimerUpdate?.Invoke(SeasonEndTimer);
        if (SeasonEndTimer == 0)
        {
            EndSeason();
        }
    }

    /// <summary>Once only: the news brings a request, and when the clock has outrun every known season, each reply would repeat it.</summary>
    private void EndSeason()
    {
        if (endedSeason != LastSeason)
        {
            // Marked before the event, so a listener whose work leads back here does not raise it
            // twice.
            endedSeason = LastSeason;
            OnSeasonEnd?.Invoke();
        }
    }

    private void FollowRating(bool sameAccount)
    {
        var best = UserInfoData.statistic.global.battle.highest_rating;
        // Without a season or a matching league nothing is touched, and the old baselines wait for
        // the next profile.
        if (DataUtility.Rating.CurrentSeason is not { } season || season.GetDataLeagueByRating(best) is not { } league)
        {
            return;
        }

        var seasonRating = UserInfoData.statistic.currentSeason.battle.rating;
        var borders = league.RatingBorders;
        // Borders 0 and 300 give a step of 100; a best of 100 is then in division 1 and 101 in
        // division 2. The minimum of 1 keeps a very narrow league from causing a division by zero.
        var step = Math.Max(1, (int)MathF.Round((float)(borders.to - borders.from) / DivisionsInLeague));
        var division = (int)MathF.Ceiling((float)(best - borders.from) / step);
        // UserStateInit sets UserStateReceived after its first UserInfo call, so the first profile
        // comes here, as does one of another account. Both only set baselines, as the difference
        // is not progress the player made.
        if (!UserStateReceived || !sameAccount)
        {
            // Worked out before HighestReachedLeague is overwritten below. The first profile never
            // counts as a change.
            var changesLeague = UserStateReceived && league.ID != HighestReachedLeague;
            lastUserSeasonRating = seasonRating;
            HighestReachedLeague = league.ID;
            HighestReachedDivisionInLeague = best > 0 ? division : 1;
            if (changesLeague)
            {
                ManagerUtility.EventManager.Event(new LeagueReachedEventData(league.ID, byAccountSwitch: true));
            }

            return;
        }

        if (seasonRating != lastUserSeasonRating)
        {
            lastUserSeasonRating = seasonRating;
            ManagerUtility.AnalyticsManager.SendCustomEvent(
                AnalyticsEventType.RatingChange,
                new() { ["userRating"] = AnalyticsManager.RatingBucket(seasonRating), ["currentSeason"] = season.ID });
        }

        if (league.ID != HighestReachedLeague)
        {
            // Stored before the event, so listeners that read the property find the new league.
            HighestReachedLeague = league.ID;
            ManagerUtility.EventManager.Event(new LeagueReachedEventData(league.ID));
        }

        // Tests for any difference, not just a rise, because the count starts over in a higher
        // league: going from 3 to 1 is also reported.
        if (division != HighestReachedDivisionInLeague)
        {
            HighestReachedDivisionInLeague = division;
            // The league is reported by its place in the list, counted from 1, not by its ID. The
            // rating is measured from the league's lower border: step 100 and division 2 give 200.
            ManagerUtility.AnalyticsManager.SendCustomEvent(
                AnalyticsEventType.DivisionReached,
                new() { ["league"] = DataUtility.Rating.Leagues.IndexOf(league) + 1, ["division"] = division, ["divisionRating"] = step * division });
        }
    }
}
