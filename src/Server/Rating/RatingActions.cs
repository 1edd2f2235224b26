using GaleFront.Server.Content.Sources;

namespace GaleFront.Server.Rating;

/// <summary>The rewards along the league map, and the tops and rewards of the seasons.</summary>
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

    /// <summary>With no result it pays nothing and succeeds: a client that lost the first reply asks again, and must be let on.</summary>
    public static JsonObject TakeSeasonReward(Account account, Request request)
    {
        SeasonEnd.Pay(account);
        return [];
    }

    /// <summary>A client takes all places but the last from "top_users", and the rest from "playersTop". It removes no doubles.</summary>
    public static JsonObject Top(Account account, Request request)
    {
        var (seasonId, size) = (request.Number("rID"), account.Rules.Tops.TopSize);

        // Any month will do: a client left running over a month's end still lists one that has since left the game data.
        RefusedException.Unless(SeasonMonth.IsId(seasonId), ReplyCode.UnknownId);
        var standings = new Standings(account.Transaction, seasonId);
        var top = standings.Top(size);
        return new JsonObject
        {
            ["self"] = RatingJson.Rows(standings.Of(account.Player.Id) is { } own ? [own] : []),
            ["top_users"] = RatingJson.Rows(top.Take(Math.Max(size - 1, 1))),
            ["playersTop"] = RatingJson.Rows(top),
        };
    }
}
