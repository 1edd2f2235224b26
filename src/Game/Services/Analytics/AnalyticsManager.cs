/*
 * Turns game happenings into named entries and passes them to the registered senders. The helpers
 * that build events all end in SendCustomEvent, some by way of SendWithPlayer, which adds the
 * player's level and league as they stand at that moment. Nothing is queued: an event sent while
 * no sender is registered is lost. Entry names are part of what the senders receive, so renaming
 * one changes the reported data.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Platform.Billing;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Services.Analytics;

/// <summary>The one way in for analytics: builds the events that several callers share and hands each event to every sender.</summary>
public sealed class AnalyticsManager : Component
{
    /// <summary>
    /// Serves as an entry's name in the start, step and complete events, and in step events as its
    /// value too.
    /// </summary>
    public const string TutorialId = "BeginersTutorial";

    private const int RatingBucketWidth = 75;

    /// <summary>
    /// Each name is both looked up in the reply and used as the entry's name in the event.
    /// </summary>
    private static readonly string[] LevelUpKeys =
        ["Balance_gold", "Balance_soft", "Spend_gold", "Spend_soft", "Earned_gold", "Earned_soft", "Bought_gold"];

    private readonly List<IAnalyticsSender> senders = [];

    private static int UserLevel => ManagerUtility.User.UserInfoData.level;

    /// <summary>A rating as events report it: "75-150" for 149.</summary>
    public static string RatingBucket(int rating)
    {
        // Floor rounds down below zero too, where integer division would round towards it: -10
        // gives "-75-0". The lower bound belongs to the bucket and the upper does not, so 150
        // gives "150-225".
        var lower = (int)Math.Floor((double)rating / RatingBucketWidth) * RatingBucketWidth;
        return FormattableString.Invariant($"{lower}-{lower + RatingBucketWidth}");
    }

    /// <summary>An item as events name it: its sid and its picture's name.</summary>
    public static string ItemKey(int sid) => $"{sid}_{DataUtility.Storage.GetObjectPreview(sid)}";

    public void AddAnalyticsSender(IAnalyticsSender sender)
    {
        // A sender listed twice would get each event twice.
        if (!senders.Contains(sender))
        {
            senders.Add(sender);
        }
    }

    public void RemoveAnalyticsSender(IAnalyticsSender sender) => senders.Remove(sender);

    public void SendCustomEvent(AnalyticsEventType eventType, Dictionary<string, object>? eventData = null)
    {
        eventData ??= [];
        // Loops over a copy, so a sender may add or remove senders while it handles the event. One
        // removed midway still gets this event.
        foreach (var sender in senders.ToArray())
        {
            sender.CustomEvent(eventType, eventData);
        }
    }

    /// <summary>Sends an event with "userLevel" and "userLeague" after its own entries.</summary>
    public void SendWithPlayer(AnalyticsEventType eventType, Dictionary<string, object> eventData) =>
        SendCustomEvent(eventType, new(eventData) { ["userLevel"] = UserLevel, ["userLeague"] = ManagerUtility.User.LeagueID });

    /// <summary>
    /// The caller's id becomes the value, while the entry's name stays the constant.
    /// </summary>
    public void SendTutorialStartEvent(string tutorialID) => SendCustomEvent(AnalyticsEventType.TutorialStart, new() { [TutorialId] = tutorialID });

    /// <summary>
    /// The index is the enum member's number, so renumbering the steps changes what is reported.
    /// </summary>
    public void SendTutorialStepEvent(AnalyticsTutorialStep tutorialStep) => SendCustomEvent(
        AnalyticsEventType.TutorialStep,
        new() { [TutorialId] = TutorialId, ["stepIndex"] = (int)tutorialStep, ["stepName"] = tutorialStep.ToString() });

    public void SendTutorialCompleteEvent(string tutorialID)
    {
        Log.Info("TestM event Finish sent");
        SendCustomEvent(AnalyticsEventType.TutorialComplete, new() { [TutorialId] = tutorialID });
    }

    public void SendFirstInteractionEvent(string objectID) =>
        SendCustomEvent(AnalyticsEventType.FirstInteraction, new() { ["object_id"] = objectID, ["elapsed_time"] = Clock.RealTime });

    /// <summary>
    /// The two currency entries are named by ItemKey, so their names depend on the pictures in the
    /// game data as well as on the sids.
    /// </summary>
    public void SendLevelUpEvent(int newLevel, int currentGold, int currentOrens, int currentRating, int currentLeague) =>
        SendCustomEvent(AnalyticsEventType.LevelUp, new()
        {
            ["level"] = newLevel,
            [ItemKey((int)MaterialType.Gold)] = currentGold,
            [ItemKey((int)MaterialType.Oren)] = currentOrens,
            ["rating"] = currentRating,
            ["league"] = currentLeague,
        });

    /// <summary>Reports the currency totals of a level-up reply, when it carries them all.</summary>
    public void ExtractUserLevelUpData(JToken? data)
    {
        // The level is the profile's at the time of the call, not one taken from the reply.
        var entries = new Dictionary<string, object> { ["level"] = UserLevel };
        foreach (var key in LevelUpKeys)
        {
            // A single missing total drops the whole event, so six of the seven send nothing. A
            // total of 0 is a value and passes.
            if (data.Member(key).Int() is not { } total)
            {
                return;
            }

            entries[key] = total;
        }

        SendCustomEvent(AnalyticsEventType.LevelUpCurrencyStats, entries);
    }

    /// <summary>
    /// A number that MaterialType does not define is reported as its digits, as ToString does for
    /// enums.
    /// </summary>
    public void SendCurrencyAccrual(int currencyId, int amount, CurrencySourceType sourceType) => SendWithPlayer(
        AnalyticsEventType.CurrencyAccrual,
        new() { ["currencyName"] = ((MaterialType)currencyId).ToString(), ["amount"] = amount, ["place"] = sourceType.ToString() });

    /// <summary>Reports the gold and the orens among the items given.</summary>
    public void ExtractCurrencyAccrual(JToken? data, CurrencySourceType sourceType)
    {
        // Gold and orens each get their own event; other items, such as cards, are passed over.
        foreach (var (sid, amount) in data.IntTable().Where(item => (MaterialType)item.Key is MaterialType.Gold or MaterialType.Oren))
        {
            SendCurrencyAccrual(sid, amount, sourceType);
        }
    }

    /// <summary>
    /// "productId" takes the product's name, and the store's own id goes under "SKU". The price is
    /// a number here but text in the attempt and fail events.
    /// </summary>
    public void SendRealPaymentEvent(string transactionId, float productPrice, string productName, string currencyCode, string storeProductID) =>
        SendCustomEvent(AnalyticsEventType.Payment, new()
        {
            ["transactionId"] = transactionId,
            ["productPrice"] = productPrice,
            ["productId"] = productName,
            ["currencyCode"] = currencyCode,
            ["SKU"] = storeProductID,
        });

    public void SendRealPaymentAttemptEvent(string productPrice, string productName, int userLevel) => SendCustomEvent(
        AnalyticsEventType.PaymentAttempt,
        new() { ["productPrice"] = productPrice, ["productId"] = productName, ["level"] = userLevel });

    /// <summary>
    /// The reason goes out as the enum value itself, not as text, so turning it into text is left
    /// to each sender. The level is the caller's, not read from the profile.
    /// </summary>
    public void SendRealPaymentFailEvent(string productPrice, string productName, int userLevel, PurchaseFailureReason failReason) => SendCustomEvent(
        AnalyticsEventType.PaymentFail,
        new() { ["productPrice"] = productPrice, ["productId"] = productName, ["level"] = userLevel, ["failReason"] = failReason });

    /// <summary>
    /// The market type is likewise passed as an enum value, and "currencyCode" holds the given
    /// currency id.
    /// </summary>
    public void SendInAppPurchaseEvent(string productId, MarketType marketType, int amount, int price, string currencyId) =>
        SendCustomEvent(AnalyticsEventType.InAppPurchase, new()
        {
            ["productId"] = productId,
            ["marketType"] = marketType,
            ["amount"] = amount,
            ["price"] = price,
            ["currencyCode"] = currencyId,
        });
}
