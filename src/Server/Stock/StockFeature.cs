/*
 * Gives a new account the starting stock of the house rules, routes purchases to StockActions, and
 * reports the player's stock in the state.
 */
namespace GaleFront.Server.Stock;

/// <summary>Currencies, experience and spare copies of cards.</summary>
internal sealed class StockFeature : Feature
{
    public override IEnumerable<Route> Routes => [new("stock", "buy", StockActions.Buy)];

    public override void Enrol(Account account) => account.Give(account.Rules.House.Start.Stock);

    /// <summary>
    /// Items that the rules don't list are left out.
    /// </summary>
    public override void Describe(Account account, StateJson state) =>
        state.Data["stock"] = account.Player.Stock.Where(item => account.Rules.Items.Contains(item.Key)).ToJson();
}
