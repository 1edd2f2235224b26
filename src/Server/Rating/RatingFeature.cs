namespace GaleFront.Server.Rating;

/// <summary>The rating, its leagues and its seasons.</summary>
internal sealed class RatingFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("rating", "getDivisionReward", RatingActions.TakeDivisionReward),
        new("rating", "getResultSeason", RatingActions.TakeSeasonReward),
        new("rating", "topusersAllTops", RatingActions.Top),
    ];

    public override void EndSeason(Account account) => SeasonEnd.Close(account);

    public override void Refresh(Account account)
    {
        // No client could show the result of a season that has left the game data.
        if (account.Player.PastSeasons.Untaken is { } result && !account.Rules.Tops.Listed.Contains(result.SeasonId))
        {
            SeasonEnd.Pay(account);
        }
    }

    public override void Count(Account account, Deed deed)
    {
        if (deed is CardPlayed play)
        {
            account.Player.Lifetime.Energy += play.Energy;
            account.Player.Season.Energy += play.Energy;
        }
        else if (deed is BattleFought)
        {
            Standings.Write(account);
        }
    }

    public override void Describe(Account account, StateJson state)
    {
        var player = account.Player;
        state.User["statistic"] = RatingJson.Statistic(player.Lifetime, player.Season, player.PastSeasons.Untaken);
        state.User["divisionReward"] = RatingJson.TakenDivisions(player);
    }
}
