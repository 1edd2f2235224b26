/*
 * Hands battle requests to BattleActions and restarts the daily count of paid wins.
 */
namespace GaleFront.Server.Battles;

/// <summary>Battles and what they pay.</summary>
internal sealed class BattleFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("Battle", "BattleStart", BattleActions.Start),
        new("Battle", "BattleEnd", BattleActions.End),
    ];

    /// <summary>
    /// BattleRewards pays materials only while this is below PaidPerDay.
    /// </summary>
    public override void EnterDay(Account account) => account.Player.PaidWins = 0;
}
