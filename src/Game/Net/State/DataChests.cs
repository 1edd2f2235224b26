using GaleFront.Game.Data.Chests;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Chests;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Opening;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>The player's chests as the server last described them, and the way from an opened chest to its window.</summary>
public sealed class DataChests
{
    private const string QuestEventType = "quest";

    private readonly ChestQueue<ChestRating> ratingChests = new();
    private readonly ChestQueue<ChestRating> overflowChests = new();
    private readonly ChestQueue<ChestBasic> nonRatingChests = new();
    private readonly ChestQueue<ChestDaily> dailyChests = new();
    private readonly ChestQueue<ChestEvent> eventChests = new();
    private ChestEvent? questChest;

    public event Action? OnChestUpdate;

    public IReadOnlyCollection<ChestRating> AllRatingChests => ratingChests;

    public IReadOnlyCollection<ChestBasic> AllNonRatingChests => nonRatingChests;

    public IReadOnlyCollection<ChestDaily> AllDailyChests => dailyChests;

    /// <summary>The server time from which the next daily chest can be had.</summary>
    public int NextDailyChestTime { get; private set; }

    /// <summary>The server may know more of the chests than we do, so the next state reply has its word for all of them.</summary>
    public bool AreStale { get; set; }

    public bool DailyChestAvialable => NextDailyChestTime < ServerTime;

    /// <summary>The star chest of the missions screen; it outlasts its removal from the queue.</summary>
    public ChestEvent? QuestChest
    {
        get
        {
            if (questChest is null && FindQuestChest() is null)
            {
                Log.Info("USER HAS NO QUEST CHEST");
            }

            return questChest;
        }
        set => questChest = value;
    }

    /// <summary>The chest whose opening timer is running.</summary>
    public ChestBasic? OpeningRatingChest => ratingChests.LastOrDefault(IsOpening) ?? nonRatingChests.LastOrDefault(IsOpening);

    private static int ServerTime => ManagerUtility.unixTime.GetServerTime();

    private IChestQueue[] Queues => [ratingChests, nonRatingChests, dailyChests, eventChests];

    public static CurrencySourceType GetCurrencySourceByChestSource(ChestReceiveSource source) => source switch
    {
        ChestReceiveSource.BattleChest => CurrencySourceType.ChestForWins,
        ChestReceiveSource.WinChest => CurrencySourceType.ChestForFiveWins,
        ChestReceiveSource.DonateChest => CurrencySourceType.BoughtChestFromStore,
        ChestReceiveSource.BattlePassChest => CurrencySourceType.ChestFromBattlePass,
        ChestReceiveSource.BattlePassEndlessChest => CurrencySourceType.EndlessChestFromBattlePass,
        ChestReceiveSource.FreeChest => CurrencySourceType.FreeChestFromStore,
        ChestReceiveSource.DailyRewardChest => CurrencySourceType.DailyRewardChest,
        ChestReceiveSource.QuestChest => CurrencySourceType.ChestForQuests,
        ChestReceiveSource.SpecialOfferChest => CurrencySourceType.ChestFromSpecialOffer,
        ChestReceiveSource.SpecialOfferRealChest => CurrencySourceType.ChestFromSpecialOfferReal,
        _ => CurrencySourceType.NotDefined,
    };

    /// <summary>Adds the chests of a state reply's "cardsbox" block that are not held yet; those held keep their records, unless they are stale.</summary>
    public void Reload(JToken cardsbox)
    {
        NextDailyChestTime = cardsbox.Member("DailyChestTimer").Int() ?? NextDailyChestTime;
        if (AreStale)
        {
            AreStale = false;
            Correct(cardsbox);
        }

        ReadQueue(cardsbox.Member("RatingChestQueue"), ReadSlotChest).ForEach(Store);
        AddChests<ChestDaily>(cardsbox.Member("DailyChestQueue"));
        AddChests<ChestBasic>(cardsbox.Member("ClanChestQueue"));
        AddChests<ChestEvent>(cardsbox.Member("EventChestQueue"));
        FindQuestChest();
    }

    public void AddChest(ChestBasic chest)
    {
        Store(chest);
        OnChestUpdate?.Invoke();
    }

    /// <summary>Keeps the chest that was won while every slot was full, in place of the last such chest.</summary>
    public void AddOverflowChest(ChestRating chest)
    {
        ((IChestQueue)overflowChests).Clear();
        overflowChests.Add(chest);
    }

    /// <summary>Replaces the held record of that id; never adds a chest.</summary>
    public void UpdateChestInfo(ChestBasic chest) => ChangeFirstQueue(queue => queue.Replace(chest));

    public void RemoveChest(string uniqId) => ChangeFirstQueue(queue => queue.Remove(uniqId));

    public void UpdateDailyChestTimer(int nextTime) => NextDailyChestTime = nextTime;

    public ChestDaily? GetDailyChest() => dailyChests.FirstOrDefault();

    public ChestBasic? GetChestById(string uniqId) =>
        ratingChests.Find(uniqId) ?? overflowChests.Find(uniqId) ?? nonRatingChests.Find(uniqId) ?? dailyChests.Find(uniqId)
        ?? eventChests.Find(uniqId);

    public void OpenChestOutOfQueue(string uniqId, Action? onSuccess = null, Action? onFailed = null)
    {
        var request = new CardsBoxOpenFullResponce(uniqId) { OnFailed = onFailed };
        request.OnBuySuccess += onSuccess;
        ServerBridge.SendRequest(request);
    }

    public void TakeChest(string uniqId) => ServerBridge.SendRequest(new CardsBoxStorage(uniqId));

    /// <summary>Shows one opened chest: now, or as soon as the menu has loaded.</summary>
    public void ParseAndOpenChest(int chestSid, ChestReceiveSource source, JToken? drop)
    {
        var parameters = ReportAndDescribe([new ChestReward(chestSid, drop.IntTable())], source);
        if (ManagerUtility.MenuLoaded)
        {
            ManagerUtility.WindowManager.OpenWindow<WindowChestOpen>(parameters, null);
        }
        else
        {
            ManagerUtility.WindowManager.OpenWindowOnMenuLoad(WindowType.WindowChestOpen, parameters, null);
        }
    }

    /// <summary>Shows several opened chests, given as chest sid to the drops of each chest of that sid.</summary>
    public void ParseAndOpenChests(ChestReceiveSource source, JToken? chests)
    {
        var rewards = chests.Numbered().SelectMany(kind => kind.Value.Items().Select(drop => new ChestReward(kind.Id, drop.IntTable())));
        ManagerUtility.WindowManager.OpenWindow<WindowChestOpen>(ReportAndDescribe([.. rewards], source), null);
    }

    /// <summary>Reads a chest of the slots as the kind that its "Type" names, by name or by number.</summary>
    internal static ChestBasic? ReadSlotChest(JToken? entry) => entry.Member("Type").Text() switch
    {
        nameof(ChestType.CardsboxRating) or "0" => entry.Record<ChestRating>(),
        nameof(ChestType.Cardsbox) or "1" => entry.Record<ChestBasic>(),
        _ => null,
    };

    internal void AddChests<T>(JToken? queue)
        where T : ChestBasic, new() => ReadQueue(queue, ReplyReader.Record<T>).ForEach(AddChest);

    internal void UpdateDailyChests(JToken? queue) => ReadQueue(queue, ReplyReader.Record<ChestDaily>).ForEach(UpdateChestInfo);

    internal void Clear()
    {
        foreach (var queue in Queues.Append(overflowChests))
        {
            queue.Clear();
        }

        questChest = null;
        NextDailyChestTime = 0;
        OnChestUpdate?.Invoke();
    }

    private static List<ChestBasic> ReadQueue(JToken? queue, Func<JToken, ChestBasic?> read)
    {
        List<ChestBasic> chests = [];
        foreach (var entry in queue.Members())
        {
            if (read(entry.Value) is { } chest)
            {
                chest.UniqID = entry.Name;
                chests.Add(chest);
            }
        }

        return chests;
    }

    private static bool IsOpening(ChestBasic chest) => chest.OpenInfo.Opening != 0 && chest.OpenInfo.Finish > ServerTime;

    private static Dictionary<string, object> ReportAndDescribe(List<ChestReward> rewards, ChestReceiveSource source)
    {
        foreach (var currency in rewards.SelectMany(reward => reward.GetCurrencyRewards()).GroupBy(item => item.Key, item => item.Value))
        {
            ManagerUtility.AnalyticsManager.SendCurrencyAccrual(currency.Key, currency.Sum(), GetCurrencySourceByChestSource(source));
        }

        return WindowChestOpen.Parameters(rewards, source);
    }

    /// <summary>Drops the held chests that the block does not list, and takes its records of the others.</summary>
    private void Correct(JToken cardsbox)
    {
        var listed = cardsbox.Items().SelectMany(queue => queue.Members()).Select(entry => entry.Name).ToHashSet();
        ChestBasic[] held = [.. ratingChests, .. nonRatingChests, .. dailyChests];
        foreach (var chest in held.Where(chest => !listed.Contains(chest.UniqID)))
        {
            RemoveChest(chest.UniqID);
        }

        ReadQueue(cardsbox.Member("RatingChestQueue"), ReadSlotChest).ForEach(UpdateChestInfo);
        UpdateDailyChests(cardsbox.Member("DailyChestQueue"));
    }

    private void Store(ChestBasic chest)
    {
        switch (chest)
        {
            case ChestRating rating:
                ratingChests.Add(rating);
                break;
            case ChestDaily daily:
                dailyChests.Add(daily);
                break;
            case ChestEvent eventChest:
                eventChests.Add(eventChest);
                FindQuestChest();
                break;
            default:
                nonRatingChests.Add(chest);
                break;
        }
    }

    private void ChangeFirstQueue(Predicate<IChestQueue> change)
    {
        if (Array.Find(Queues, change) == eventChests)
        {
            FindQuestChest();
        }

        OnChestUpdate?.Invoke();
    }

    private ChestEvent? FindQuestChest() => questChest = eventChests.FirstOrDefault(chest => chest.eventType == QuestEventType) ?? questChest;
}
