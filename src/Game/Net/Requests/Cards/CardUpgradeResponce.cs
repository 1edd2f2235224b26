/*
 * Sends the card's sid alone, since the price never reaches the server. On success it reports the
 * spend, takes over the returned card levels, updates the player level and then runs the two
 * callbacks, so that they find the levels already in place.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Cards;

/// <summary>Raises a card's level for its copies and orens; the price is only what analytics are told.</summary>
public sealed class CardUpgradeResponce(int sid, int price) : TypicalResponse
{
    public Action? OnUpgrade { get; set; }

    public Action<JObject>? OnUpgradeData { get; set; }

    public override RequestMap Request() => Signed("user", "CardUpgrade").With("sID", sid);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        ManagerUtility.AnalyticsManager.SendInAppPurchaseEvent(
            $"CardUpgrade_{sid}", MarketType.CardUpgrade, amount: 1, price, AnalyticsManager.ItemKey((int)MaterialType.Oren));
        // A missing or empty table leaves the held levels as they were.
        if (reply.Data("ranks").IntTable() is { Count: > 0 } levels)
        {
            User.SetCardsLevels(levels);
        }

        User.UpdatePlayerLevel();
        OnUpgrade?.Invoke();
        OnUpgradeData?.Invoke(reply);
        // Without an integer "newlevel" in the reply no level-up is reported.
        if (reply.Data("newlevel").Int() is { } newLevel)
        {
            ReportLevelUp(newLevel, reply);
        }
    }

    private static void ReportLevelUp(int newLevel, JObject reply)
    {
        // The counts and ratings are read from local state at this point, after the callbacks have
        // run.
        var stock = ManagerUtility.Instance.Stock;
        var analytics = ManagerUtility.AnalyticsManager;
        analytics.SendLevelUpEvent(
            newLevel, stock.GetItemCount(MaterialType.Gold), stock.GetItemCount(MaterialType.Oren), User.GlobalRating, User.LeagueID);
        analytics.ExtractUserLevelUpData(reply.Data());
    }
}
