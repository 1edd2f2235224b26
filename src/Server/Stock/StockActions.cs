using System.Text.Json.Serialization;

namespace GaleFront.Server.Stock;

/// <summary>Buying materials for gold.</summary>
internal static class StockActions
{
    private const int MostAtOnce = 1_000_000;

    /// <summary>Only the "payout" of the purchase record is read: the price is the game data's, whatever the record claims.</summary>
    public static JsonObject Buy(Account account, Request request)
    {
        var (sid, count) = Payout(request);
        RefusedException.Unless(count is > 0 and <= MostAtOnce, ReplyCode.WrongParameter);
        RefusedException.Unless(account.Rules.GoldPrices.TryGetValue(sid, out var unitPrice), ReplyCode.NotForSale);
        PassActions.CheckPurchase(account, sid, count);

        // In single precision, as the dialog that shows the cost works it out.
        account.Pay(Sids.Gold, (int)MathF.Ceiling(unitPrice * count));
        account.Give(sid, count);
        return [];
    }

    /// <summary>The one item that a purchase record asks for, and how many of it.</summary>
    public static KeyValuePair<int, int> Payout(Request request)
    {
        var payout = request.Json<Purchase>("buyData").Payout;
        RefusedException.Unless(payout is { Count: 1 }, ReplyCode.WrongParameter);
        return payout.Single();
    }

    private sealed record Purchase([property: JsonPropertyName("payout")] Dictionary<int, int>? Payout);
}
