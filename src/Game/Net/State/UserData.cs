using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Services.SignIn;
using GaleFront.Platform.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>The client's copy of the player's state, as the game server last sent it.</summary>
public sealed partial class UserData : Component
{
    /// <summary>In real seconds, before a state whose own reply got lost is asked for again.</summary>
    private const float RetryPause = 3;

    private Dictionary<int, int> boughtItems = [];
    private Dictionary<int, int> purchasesAction = [];
    private Routine? catchUp;

    /// <summary>Raised at the end of every state reply, and when a card becomes viewed.</summary>
    public event Action? OnUserUpdate;

    public bool UserStateReceived { get; private set; }

    public bool IsTutorialFinished { get; private set; }

    public bool firstRealMoneyPurchase { get; private set; }

    /// <summary>A copy of the chests block's "DailyChestTimer".</summary>
    public int WinsCountForDailyChest { get; private set; }

    public DataChests Chests { get; } = new();

    public QuestsManager questsManager { get; private set; } = new();

    public DataOffers dataOffers { get; private set; } = new();

    public DailyChestInfo DailyChestInfo { get; private set; } = new();

    /// <summary>By league id, the divisions whose rewards were taken.</summary>
    public Dictionary<int, List<int>> TakenDivisionRewardsData { get; } = [];

    private static StockManager Stock => ManagerUtility.Instance.Stock;

    private static List<LevelReward> CurrentPassLevels =>
        (DataUtility.Rating.CurrentSeason is { } season ? DataUtility.BattlePasses.GetBattlePassDataBySeasonId(season.ID)?.passLevels : null) ?? [];

    public void GetUserState() => ServerBridge.SendRequest(new UserStateResponse(UserStateInit));

    /// <summary>
    /// Asks for the state after a request that failed, once for all who want it: the server may know more than the game. In a battle
    /// nothing is asked, as the menu does so when it loads.
    /// </summary>
    public void CatchUp() => CatchUp(isRepeat: false);

    /// <summary>Applies a state reply, block by block; a missing required block ends it there.</summary>
    public void UserStateInit(JObject reply)
    {
        if (Required(reply.Data(), "user") is not { } user)
        {
            return;
        }

        if (UserStateReceived && user.Member("uID").Text() != UserInfoData.uID)
        {
            ForgetAccount();
        }

        // Before the profile, at whose news the map shows them.
        ReadDivisionRewards(user.Member("divisionReward"));
        UserInfo(reply);
        if (!UserStateReceived)
        {
            AnalyticsFile.SetCurrentLevel(UserInfoData.level);
            StockManager.OnStockUpdateInfo += UpdateAquiredCards;
            UserStateReceived = true;
        }

        if (Required(user, "currentDeck") is not { } currentDeck)
        {
            return;
        }

        CurrentSelectedDeck = currentDeck.Int() ?? 0;
        HandOverTutorial(user);
        firstRealMoneyPurchase = user.Member("realMoneyPurchase").Bool() ?? firstRealMoneyPurchase;
        ReadChests(reply.Data("cardsbox"));
        questsManager.UpdateAllQuests(user);
        Stock.DirtyLoadStock(JsonDataHelper.DictionaryToDictionaryIntInt(reply.Data(), "stock"));
        boughtItems = user.Member("boughtItems")?.IntTable() ?? boughtItems;
        purchasesAction = user.Member("purchasesStoreCount").Member("specialOffers")?.IntTable() ?? purchasesAction;
        DailyChestInfo = user.Member("dailyQuestChestInfo").Record<DailyChestInfo>() ?? DailyChestInfo;
        ReadTakenPassRewards(user.Member("takenBattlePass"));
        if (Required(reply.Data(), "army") is not { } army)
        {
            return;
        }

        ParceArmy(army);
        ParseCardsLevels(user);
        viewedCards.UnionWith(user.Member("viewedCards").Ints());
        ReadOffers(user.Member("actions"));
        InitializeAquiredCards();
        OnUserUpdate?.Invoke();
    }

    public void ItemBought(int sid) => boughtItems[sid] = GetItemBuyCount(sid) + 1;

    public int GetItemBuyCount(int sid) => boughtItems.GetValueOrDefault(sid);

    public void ActionItemBought(int sid) => purchasesAction[sid] = GetActionItemCount(sid) + 1;

    public int GetActionItemCount(int sid) => purchasesAction.GetValueOrDefault(sid);

    public void SetFirstRealMoneyPurchase(bool value) => firstRealMoneyPurchase = value;

    public void SetDivisionRewardTaken(int leagueID, int divisionID)
    {
        TakenDivisionRewardsData.TryAdd(leagueID, []);
        TakenDivisionRewardsData[leagueID].Add(divisionID);
    }

    public bool CheckDivisionRewardTaken(int league, int division) =>
        TakenDivisionRewardsData.TryGetValue(league, out var divisions) && divisions.Contains(division);

    public void TutorialFinished()
    {
        if (!IsTutorialFinished)
        {
            IsTutorialFinished = true;
            ManagerUtility.EventManager.Event(TypeOfEvent.TutorialFinished);
        }
    }

    protected override void WhenEnabled()
    {
        ServerBridge.OnSetUID += GetUserState;
        ServerBridge.OnRequestLost += RequestLost;
        UnixTime.OnServerTimeSync += SetSeasonTimer;

        // The plain tick drops its listeners at the end of every level, and a season outlasts them all.
        Timer.OnTickAlways += UpdateSeasonTimer;
        ManagerUtility.EventManager.OnDailyOfferTaken += MarkDailyOfferTaken;
        SocialManager.Instance?.FBManager.OnGetFriendsList += OnGetFriendsList;
    }

    protected override void WhenDisabled()
    {
        ServerBridge.OnSetUID -= GetUserState;
        ServerBridge.OnRequestLost -= RequestLost;
        UnixTime.OnServerTimeSync -= SetSeasonTimer;
        Timer.OnTickAlways -= UpdateSeasonTimer;
        ManagerUtility.EventManager.OnDailyOfferTaken -= MarkDailyOfferTaken;
        SocialManager.Instance?.FBManager.OnGetFriendsList -= OnGetFriendsList;
    }

    private static JToken? Required(JToken? block, string key)
    {
        var value = block.Member(key);
        if (value is null)
        {
            Log.Error($"The reply has no \"{key}\".");
        }

        return value;
    }

    private static void ReadTakenPassRewards(JToken? block)
    {
        foreach (var taken in block.Records<BattlePassRewardTaken>())
        {
            var level = CurrentPassLevels.ElementAtOrDefault(taken.level - 1);
            if (taken.commonReward > 0)
            {
                level?.SetRewardToTaken(BattlePassRewardType.Common);
            }

            if (taken.eliteReward > 0)
            {
                level?.SetRewardToTaken(BattlePassRewardType.Elite);
            }
        }
    }

    /// <summary>The server may have acted on it all the same. What the outbox sends, it sends again by itself.</summary>
    private void RequestLost(IRequest request)
    {
        if (request is TypicalResponse)
        {
            CatchUp(isRepeat: request is UserStateResponse);
        }
    }

    private void CatchUp(bool isRepeat)
    {
        Chests.AreStale = true;
        StopRoutine(catchUp);
        catchUp = After(isRepeat ? Wait.RealSeconds(RetryPause) : Wait.Frame, () =>
        {
            if (ManagerUtility.MenuLoaded)
            {
                ServerBridge.SendRequest(new UserStateResponse(UserStateInit) { IsRepeat = isRepeat });
            }
        });
    }

    /// <summary>Drops what state replies merge rather than replace, lest it pass for the next account's.</summary>
    private void ForgetAccount()
    {
        _cardLevels.Clear();
        viewedCards.Clear();
        boughtItems.Clear();
        purchasesAction.Clear();
        TakenDivisionRewardsData.Clear();
        friendsInfoData.Clear();
        friendsRequestInfoData.Clear();
        CurrentPassLevels.ForEach(level => level.commonTaken = level.eliteTaken = false);
        firstRealMoneyPurchase = false;
        questsManager = new QuestsManager();
        dataOffers = new DataOffers();
        Chests.Clear();
    }

    private void HandOverTutorial(JToken user)
    {
        switch (user.Member("tutorial").Member("finished").Int())
        {
            case < 1:
                ManagerUtility.TutorialManager?.ParseTutorialData(user);
                break;
            case >= 1:
                TutorialFinished();
                ManagerUtility.TutorialManager?.Node.Destroy();
                break;
        }
    }

    private void ReadChests(JToken? cardsbox)
    {
        if (cardsbox is not null)
        {
            WinsCountForDailyChest = cardsbox.Member("DailyChestTimer").Int() ?? WinsCountForDailyChest;
            Chests.Reload(cardsbox);
        }
    }

    private void ReadDivisionRewards(JToken? block)
    {
        if (block is null)
        {
            return;
        }

        TakenDivisionRewardsData.Clear();
        foreach (var (league, divisions) in block.Numbered())
        {
            TakenDivisionRewardsData[league] = [.. divisions.Numbered().Select(division => division.Id)];
        }
    }

    private void ReadOffers(JToken? actions)
    {
        if (actions is null)
        {
            return;
        }

        // The game data is read once, at the launch. Past its last season it can hold none of the offers, and is not at fault for that.
        dataOffers = new DataOffers();
        if (ManagerUtility.unixTime.GetServerTime() <= DataUtility.Rating.CurrentSeason?.Ends)
        {
            dataOffers.InitSpecialOffers(actions);
        }
    }

    // Each profile brings a new record of the daily offers; listening on its behalf leaves none of the old ones subscribed.
    private void MarkDailyOfferTaken(DailyOfferTakenEventData eventData) => UserInfoData.DailyOffers.DailyOfferTaken(eventData);
}
