namespace GaleFront.Server.Pass;

/// <summary>The season's battle pass.</summary>
internal sealed class PassFeature : Feature
{
    public override IEnumerable<Route> Routes => [new("battlepasses", "take", PassActions.Take)];

    public override void EndSeason(Account account)
    {
        var rules = account.Rules.Pass;
        PassActions.GrantAllEarned(account);
        account.Pay(rules.Points, account.Count(rules.Points));
        account.Pay(rules.Ticket, account.Count(rules.Ticket));
        account.Player.Pass = new PassRecord();
    }

    public override void Count(Account account, Deed deed)
    {
        if (deed is BattleFought { Paid: true } && account.Player.Tutorial.IsFinished)
        {
            account.Give(account.Rules.Pass.Points, account.Rules.Pass.PointsPerWin);
        }
    }

    public override void Describe(Account account, StateJson state)
    {
        var taken = account.Player.Pass;
        state.User["takenBattlePass"] = taken.Common.Union(taken.Elite).Order().ToJson(level => level, level => new JsonObject
        {
            ["level"] = level,
            ["commonReward"] = taken.Common.Contains(level) ? 1 : 0,
            ["eliteReward"] = taken.Elite.Contains(level) ? 1 : 0,
        });
    }
}
