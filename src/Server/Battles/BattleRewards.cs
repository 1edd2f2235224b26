namespace GaleFront.Server.Battles;

/// <summary>What a finished battle does to an account.</summary>
internal static class BattleRewards
{
    /// <summary>Applies the outcome by the rules of the league that the battle was fought in, and describes it for the reply.</summary>
    public static JsonObject Settle(Account account, BattleOutcome outcome)
    {
        var data = new JsonObject();
        var paid = outcome.Won && account.Player.PaidWins < account.Rules.Wins.PaidPerDay;
        if (paid)
        {
            account.Player.PaidWins++;
            account.Give(account.League.WinMaterials);
        }

        if (outcome.Won)
        {
            var chest = account.AddChest(ChooseChest(account));
            data["chest"] = ChestJson.Of(chest);
            data["overflowRatingChest"] = chest == account.Player.OverflowChest;
            account.CountDailyWin();
            data["dailyChest"] = ChestJson.DailyQueue(account.Player);
        }

        var (lifetime, season, league) = (account.Player.Lifetime, account.Player.Season, account.League);
        var (rating, seasonRating) = (lifetime.Rating, season.Rating);
        var roll = outcome.Won ? league.RatingWin.Roll(account.Random) : -league.RatingLoss.Roll(account.Random);
        account.Rating += roll;

        // A win counts whole even at the rating's top, or the best could not compete for the season's places.
        season.SetRating(Math.Max(0, seasonRating + (outcome.Won ? roll : lifetime.Rating - rating)));
        lifetime.Count(outcome.Won, outcome.Seconds, account.Now);
        season.Count(outcome.Won, outcome.Seconds, account.Now);
        account.Report(new BattleFought(outcome.Won, outcome.Seconds, paid));

        data["globalRating"] = lifetime.Rating - rating;
        data["seasonRating"] = season.Rating - seasonRating;
        return data;
    }

    /// <summary>The first wins bring a fixed run of chests; later ones are drawn by weight.</summary>
    private static int ChooseChest(Account account)
    {
        var (house, wins) = (account.Rules.House, account.Player.Lifetime.Wins);
        return wins < house.FirstChests.Count ? house.FirstChests[wins] : account.Random.PickWeighted(house.ChestWeights);
    }
}
