namespace GaleFront.Server.Features;

/// <summary>The one place where an account enters a new day, week or season. No timer runs: it happens when the account is next opened.</summary>
internal static class AccountCalendar
{
    private const int DaysPerWeek = 7;

    // Day 0, the first of January 1970, was a Thursday.
    private const int DaysFromMondayToDayZero = 3;

    /// <summary>Days are counted from 1970 and end at midnight, UTC.</summary>
    public static int DayOf(long second) => (int)(second / TimeSpan.SecondsPerDay);

    public static long StartOfNextDay(int day) => (day + 1L) * TimeSpan.SecondsPerDay;

    public static long StartOfNextWeek(int day) => ((WeekOf(day) + 1L) * DaysPerWeek - DaysFromMondayToDayZero) * TimeSpan.SecondsPerDay;

    public static void CatchUp(Account account)
    {
        var player = account.Player;
        if (player.SeasonId != account.Rules.Season.Id)
        {
            Tell(feature => feature.EndSeason(account));
            player.SeasonId = account.Rules.Season.Id;
            player.Season = new BattleRecord();
        }

        // A clock that is set back renews nothing, but the next midnight that it shows does.
        var lastDay = player.Day;
        player.Day = account.Today;
        if (WeekOf(player.Day) > WeekOf(lastDay))
        {
            Tell(feature => feature.EnterWeek(account));
        }

        if (player.Day > lastDay)
        {
            Tell(feature => feature.EnterDay(account));
        }

        Tell(feature => feature.Refresh(account));
    }

    private static int WeekOf(int day) => (day + DaysFromMondayToDayZero) / DaysPerWeek;

    private static void Tell(Action<Feature> call)
    {
        foreach (var feature in Feature.All)
        {
            call(feature);
        }
    }
}
