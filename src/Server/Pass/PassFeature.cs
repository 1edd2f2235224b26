/*
 * Ties the battle pass to the account's life: paid battles bring points, the season's end grants
 * what was earned but not taken, and a swap of seasons exchanges the pass with a shelved one.
 */
namespace GaleFront.Server.Pass;

/// <summary>The season's battle pass.</summary>
internal sealed class PassFeature : Feature
{
    public override IEnumerable<Route> Routes => [new("battlepasses", "take", PassActions.Take)];

    public override void SwapSeason(Account account, ShelvedSeason season)
    {
        var (player, rules) = (account.Player, account.Rules.Pass);
        (season.Pass, player.Pass) = (player.Pass, season.Pass);
        // Points and ticket are stock, so swapping the record alone would leave them behind. Both
        // values are read before either is written; a sid missing from the shelf counts as 0.
        foreach (var sid in (int[])[rules.Points, rules.Ticket])
        {
            (season.Stock[sid], player.Stock[sid]) = (account.Count(sid), season.Stock.GetValueOrDefault(sid));
        }
    }

    public override void EndSeason(Account account, ShelvedSeason season) => PassActions.GrantAllEarned(account);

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
        // A level taken on either track gets one entry: with 1 and 2 taken on common and 1 on
        // elite, level 2 shows 1 and 0.
        state.User["takenBattlePass"] = taken.Common.Union(taken.Elite).Order().ToJson(level => level, level => new JsonObject
        {
            ["level"] = level,
            ["commonReward"] = taken.Common.Contains(level) ? 1 : 0,
            ["eliteReward"] = taken.Elite.Contains(level) ? 1 : 0,
        });
    }
}
