using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social.Rating;
using GaleFront.Game.UI.Social.Seasons;

namespace GaleFront.Game.UI.Shell;

public sealed partial class MainWindow
{
    /// <summary>The seconds by which the game's copy of the server's clock may be ahead of it.</summary>
    private const int ClockSlack = 1;

    private bool isSeasonEndWhenOnline;
    private bool getRewardRequestSent;
    private DataSeason? endedSeason;

    /// <summary>Every update of the player repeats the news of a season's end, and it is shown once.</summary>
    private int? announcedSeason;

    private static UserSeasonResultData? SeasonResult => User.UserInfoData.statistic.seasonResult is { seasonID: > 0 } result ? result : null;

    /// <summary>The range of places that shares a reward with this one; (0, 0) when there is none.</summary>
    public static (int UpperEnd, int LowerEnd) RewardRange(int position, IEnumerable<int> starts, IEnumerable<int> ends) => position is >= 1 and <= Podium.Places
        ? (position, position)
        : starts.Zip(ends).TakeWhile(range => range.First <= position).LastOrDefault();

    public void ShowSeasonRewardWindow()
    {
        if (SeasonResult is not { } result || DataUtility.Rating.GetSeasonById(result.seasonID) is not { } season)
        {
            return;
        }

        var range = RewardRange(result.position, season.placesStartRange, season.placesEndRange);
        Windows.OpenWindowOnMenuLoad(WindowType.WindowSeasonReward, WindowSeasonRewards.Parameters(season.ID, range, result.position, result.rating));
    }

    public void ShowStartSeasonWindow() => Windows.OpenWindowOnMenuLoad(WindowType.WindowNewSeason);

    private void OnSeasonEnd()
    {
        // The reply moves the countdown on to the next season before it is read.
        endedSeason = User.LastSeason;
        isSeasonEndWhenOnline = true;
        User.GetUserState();
    }

    private void ShowEndSeasonWindow()
    {
        var result = SeasonResult;
        if (!User.IsTutorialFinished)
        {
            isSeasonEndWhenOnline = false;
        }
        else if (isSeasonEndWhenOnline && (result != null || getRewardRequestSent))
        {
            isSeasonEndWhenOnline = getRewardRequestSent = false;
            announcedSeason = result?.seasonID;
            (result != null ? (Action)ShowSeasonRewardWindow : ShowStartSeasonWindow)();
        }
        else if (result != null)
        {
            AnnounceEnd(DataUtility.Rating.GetSeasonById(result.seasonID), ShowSeasonRewardWindow);
        }
        else if (isSeasonEndWhenOnline)
        {
            AnnounceEnd(endedSeason, AskForSeasonResult);
        }
    }

    private void AnnounceEnd(DataSeason? season, Action onClose)
    {
        if (season != null && season.ID != announcedSeason)
        {
            announcedSeason = season.ID;
            Windows.OpenWindowOnMenuLoad(WindowType.WindowNewSeason, WindowStartEndSeason.EndOf(season), onClose);
        }
    }

    private void AskForSeasonResult()
    {
        // The countdown ends as the season's last second begins, and a quick player has read the news before the server has a result.
        if (ManagerUtility.unixTime.GetServerTime() <= endedSeason?.Ends + ClockSlack)
        {
            After(Wait.Frame, AskForSeasonResult);
            return;
        }

        getRewardRequestSent = true;
        User.GetUserState();
    }
}
