namespace GaleFront.Server.Features;

/// <summary>The one place where an account enters a new day, week or season. No timer runs: it happens when the account is next opened.</summary>
internal static class AccountCalendar
{
    private const int DaysPerWeek = 7;

    // Day 0, the first of January 1970, was a Thursday.
    private const int DaysFromMondayToDayZero = 3;

    // Far more than wrong clocks can show in the one month that a season lasts.
    private const int MostShelvedSeasons = 24;

    /// <summary>Days are counted from 1970 and end at midnight, UTC.</summary>
    public static int DayOf(long second) => (int)(second / TimeSpan.SecondsPerDay);

    public static long StartOfNextDay(int day) => (day + 1L) * TimeSpan.SecondsPerDay;

    public static long StartOfNextWeek(int day) => ((WeekOf(day) + 1L) * DaysPerWeek - DaysFromMondayToDayZero) * TimeSpan.SecondsPerDay;

    public static void CatchUp(Account account)
    {
        var player = account.Player;
        if (player.Day != account.Today)
        {
            ChangeDay(account);
        }

        if (player.SeasonId != account.Rules.Season.Id)
        {
            ChangeSeason(account);
        }

        Tell(feature => feature.Refresh(account));
    }

    /// <summary>A clock that is set back renews nothing, but the next midnight that it shows does.</summary>
    private static void ChangeDay(Account account)
    {
        var (today, lastDay, pastDays) = (account.Today, account.Player.Day, account.Player.PastDays);
        account.Player.Day = today;

        // Put right, it comes back to a day or week that has begun already. It runs on by a few days at most.
        var isPutRight = lastDay < pastDays.LastOrDefault() || today - lastDay > DaysPerWeek;
        if (Begins(WeekOf))
        {
            Tell(feature => feature.EnterWeek(account));
        }

        if (Begins(day => day))
        {
            Tell(feature => feature.EnterDay(account));
        }

        pastDays.Add(lastDay);
        pastDays.RemoveRange(0, Math.Max(pastDays.Count - DaysPerWeek, 0));

        bool Begins(Func<int, int> periodOf) =>
            periodOf(today) > periodOf(lastDay) && !(isPutRight && pastDays.Exists(day => periodOf(day) == periodOf(today)));
    }

    /// <summary>The clock may be wrong, now or before. So each season goes on a shelf, is found there as it was left, and can end anew.</summary>
    private static void ChangeSeason(Account account)
    {
        var (player, shelf, id) = (account.Player, account.Player.PastSeasons.Shelf, account.Rules.Season.Id);
        var (left, entered) = (FromShelf(player.SeasonId), FromShelf(id));

        // A month before a known one is past, unless time has run on into it.
        entered.IsPast &= left.IsPast || left.Id > id;
        Swap(left);
        foreach (var season in shelf.Where(season => season.IsOver && season.Id >= id).OrderByDescending(season => season.Id))
        {
            season.IsOver = false;
            Tell(feature => feature.ReopenSeason(account, season));
        }

        foreach (var season in shelf.Where(season => !season.IsOver && season.Id < id).OrderBy(season => season.Id))
        {
            season.IsOver = true;
            Swap(season);
            Tell(feature => feature.EndSeason(account, season));
            Swap(season);
        }

        Swap(entered);
        player.SeasonId = id;
        shelf.RemoveRange(0, Math.Max(shelf.Count - MostShelvedSeasons, 0));

        // What was last used stands last.
        ShelvedSeason FromShelf(int id)
        {
            var season = shelf.Find(season => season.Id == id) ?? new ShelvedSeason { Id = id, IsPast = shelf.Exists(season => season.Id > id) };
            shelf.Remove(season);
            shelf.Add(season);
            return season;
        }

        void Swap(ShelvedSeason season) => Tell(feature => feature.SwapSeason(account, season));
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
