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

    public override void SwapSeason(Account account, ShelvedSeason season) =>
        (season.Battles, account.Player.Season) = (account.Player.Season, season.Battles);

    public override void EndSeason(Account account, ShelvedSeason season) => SeasonEnd.Close(account, season);

    public override void ReopenSeason(Account account, ShelvedSeason season) => SeasonEnd.Reopen(account, season);

    public override void EnterDay(Account account)
    {
        // No client could show the result of a season that has left the game data. One that was made out today may be a wrong clock's.
        if (account.Player.PastSeasons.Untaken?.SeasonId < account.Rules.Tops.Listed.Min())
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

        // A wrong clock may show a time that knows nothing of the result's season, or comes before its end.
        var result = player.PastSeasons.Untaken is { } untaken && untaken.SeasonId < player.SeasonId && account.Rules.Tops.Listed.Contains(untaken.SeasonId)
            ? untaken
            : null;
        state.User["statistic"] = RatingJson.Statistic(player.Lifetime, player.Season, result);
        state.User["divisionReward"] = RatingJson.TakenDivisions(player);
    }
}
