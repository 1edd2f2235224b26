namespace GaleFront.Server.Rating;

/// <summary>Closing a player's season, and paying for it.</summary>
internal static class SeasonEnd
{
    /// <summary>Gives a player who fought their result, and takes the rating that their league drops.</summary>
    public static void Close(Account account)
    {
        var player = account.Player;
        if (player.SeasonId > account.Rules.Season.Id || !player.PastSeasons.Closed.Add(player.SeasonId))
        {
            return;
        }

        if (new Standings(account.Transaction, player.SeasonId).Of(player.Id) is { } standing)
        {
            Pay(account);
            player.PastSeasons.Untaken = new SeasonResult(player.SeasonId, account.Rating, standing.Place <= account.Rules.Tops.LastPlace ? standing.Place : 0);
        }

        account.Rating -= account.League.SeasonDrop;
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
