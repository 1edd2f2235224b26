namespace GaleFront.Server.Rating;

/// <summary>The rewards along the league map.</summary>
internal static class RatingActions
{
    public static JsonObject TakeDivisionReward(Account account, Request request)
    {
        var (leagueId, number) = (request.Number("leagueID"), request.Number("divisionID"));
        var league = account.Rules.Leagues.FirstOrDefault(league => league.Id == leagueId);
        var division = league?.Divisions.ElementAtOrDefault(number - 1);

        // Everybody starts in the division that begins at 0, so it has no reward.
        RefusedException.Unless(league is not null && division is { FromRating: > 0 }, ReplyCode.UnknownId);
        RefusedException.Unless(account.Rating >= division.FromRating, ReplyCode.NotReady);

        account.Player.TakenDivisions.TryAdd(leagueId, []);
        RefusedException.Unless(account.Player.TakenDivisions[leagueId].Add(number), ReplyCode.AlreadyTaken);
        account.Give(new Loot(account, league).RollCards(division.RewardRarity, division.RewardCount));
        return [];
    }
}
