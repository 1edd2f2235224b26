/*
 * Sends decks, stock or both, and on success loads the state that the reply returns, not the
 * values that were sent.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Forces the decks and the stock into the state that a tutorial step expects.</summary>
public sealed class SetUserStockResponse(IReadOnlyDictionary<int, int[]>? newDecks, IReadOnlyDictionary<int, int>? newStock) : TypicalResponse
{
    public override RequestMap Request()
    {
        var map = Signed("user", "changeUserStock");
        // A null argument leaves its key out of the request: with stock alone, no "deck" is sent.
        if (newDecks is not null)
        {
            map.WithJson("deck", newDecks);
        }

        return newStock is null ? map : map.WithJson("stock", newStock);
    }

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        // A reply without "stock" leaves the held stock alone.
        if (reply.Data("stock") is { } stock)
        {
            ManagerUtility.Instance.Stock.DirtyLoadStock(stock.IntTable());
        }

        User.SetDecks(reply.Data("deck"));
    }
}
