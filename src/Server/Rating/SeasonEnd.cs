namespace GaleFront.Server.Rating;

/// <summary>Closing a player's season, and paying for it.</summary>
internal static class SeasonEnd
{
    /// <summary>Gives a player who fought their result, unless one was paid before, and takes the rating that their league drops.</summary>
    public static void Close(Account account, ShelvedSeason season)
    {
        var past = account.Player.PastSeasons;
        if (new Standings(account.Transaction, season.Id).Of(account.Player.Id) is { } standing && past.Closed.Add(season.Id))
        {
            Pay(account);
            past.Untaken = new SeasonResult(season.Id, account.Rating, standing.Place <= account.Rules.Tops.LastPlace ? standing.Place : 0);
        }

        // However many seasons are over at once, the league takes its drop for the one that the clock leaves.
        if (season.Id == account.Player.SeasonId && !season.IsPast)
        {
            season.Drop ??= account.League.SeasonDrop;
        }

        account.Rating -= season.Drop ?? 0;
    }

    /// <summary>Withdraws the result if it is untaken, and gives the drop back. Both come again when the season is over.</summary>
    public static void Reopen(Account account, ShelvedSeason season)
    {
        var past = account.Player.PastSeasons;
        if (past.Untaken?.SeasonId == season.Id)
        {
            past.Untaken = null;
            past.Closed.Remove(season.Id);
        }

        if (season.Drop is { } drop)
        {
            // Near its highest the rating has no room for all of it, and the next end takes no more than that.
            var rating = account.Rating;
            account.Rating += drop;
            season.Drop = account.Rating - rating;
        }
    }

    /// <summary>Pays the untaken result, if there is one: the reward of its place, and that of its league.</summary>
    public static void Pay(Account account)
    {
        if (account.Player.PastSeasons.Untaken is { } result)
        {
            account.Player.PastSeasons.Untaken = null;
            account.Grant(account.Rules.Tops.RewardOf(result.Place).Concat(account.Rules.LeagueFor(result.Rating).SeasonReward));
        }
    }
}
