namespace GaleFront.Server.Battles;

/// <summary>Registering a battle and being paid for it.</summary>
internal static class BattleActions
{
    private const int LongestBattleSeconds = 300;

    // Far longer than any battle: an online one still undecided by then was cut short by a stop of the server.
    private const int VerdictPatienceSeconds = 60 * 60;

    /// <summary>An empty id asks for a battle against the bot. Any other must be one that the room service has put the player in.</summary>
    public static JsonObject Start(Account account, Request request)
    {
        var id = request.Text("battleID");
        var battles = account.Player.OpenBattles;
        RefusedException.Unless(id == "" || battles.Any(battle => battle.Online && battle.Id == id), ReplyCode.UnknownId);

        account.SettleAbandonedBattles(except: id);
        battles.RemoveAll(battle => !battle.Online);
        if (id == "")
        {
            id = account.NewId();
            battles.Add(new OpenBattle { Id = id, Started = account.Now });
        }

        return new JsonObject { ["battleID"] = id };
    }

    public static JsonObject End(Account account, Request request)
    {
        var (id, result) = (request.Text("battleID"), request.Text("Result"));
        RefusedException.Unless(result is "WIN" or "LOOSE", ReplyCode.WrongParameter);
        var reported = new BattleOutcome(result == "WIN", request.Number("duration", max: LongestBattleSeconds));

        var battle = account.Player.OpenBattles.Find(battle => battle.Id == id);
        RefusedException.Unless(battle is not null, ReplyCode.UnknownId);

        // Online only the host can name a winner. A player who gives up reports it before the host has noticed, and is believed.
        RefusedException.Unless(!battle.Online || battle.Verdict is not null || !reported.Won, ReplyCode.NotReady);
        account.Player.OpenBattles.Remove(battle);

        var outcome = battle.Verdict ?? reported;
        CardPlays.Read(account, request.Optional("params"), outcome.Seconds).ForEach(account.Report);
        return BattleRewards.Settle(account, outcome);
    }

    /// <summary>Pays the online battles whose end the player never reported, so that leaving dodges no loss and costs no win.</summary>
    public static void SettleAbandonedBattles(this Account account, string? except = null)
    {
        foreach (var battle in account.Player.OpenBattles.FindAll(battle => battle.Online && battle.Id != except))
        {
            if (battle.Verdict is { } verdict)
            {
                BattleRewards.Settle(account, verdict);
            }

            if (battle.Verdict is not null || account.Now - battle.Started > VerdictPatienceSeconds)
            {
                account.Player.OpenBattles.Remove(battle);
            }
        }
    }
}
