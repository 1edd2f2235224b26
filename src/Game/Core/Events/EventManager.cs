/*
 * Passes application events from whoever raises them to whoever subscribed, through C# events.
 * There are two ways in: a kind without a payload goes to HandlersOf, which picks the delegate of
 * the matching event, while a payload object is matched by its runtime type, which picks the event
 * to invoke. Both ways end in Unhandled when nothing matches, and that logs the kind and raises
 * nothing. Battle events have a hub of their own, Battle, which is there only after Init has run.
 */
namespace GaleFront.Game.Core.Events;

/// <summary>
/// The application-wide event hub. Handlers run inside the raise, in subscription order, over the list as it stood when the raise
/// began. The hub never drops a handler, so a subscriber unsubscribes before it goes.
/// </summary>
public sealed class EventManager : Component
{
    /// <summary>
    /// An event is null until something subscribes, so the raises below use ?.Invoke, and a raise
    /// without subscribers does nothing and logs nothing. A handler that throws stops the handlers
    /// after it, and the exception comes out of the Event call.
    /// </summary>
    public event Action<CardEquipEventData>? OnCardEquip;
    public event Action? OnBattleSceneLoaded;
    public event Action? OnStockUpdate;
    public event Action<StockUpdateInfoEventData>? OnStockUpdateInfo;
    public event Action? OnCardsLevelsUpdate;
    public event Action? OnMenuSceneLoaded;
    public event Action? OnWindowBattleOpened;
    public event Action? OnChestStartOpen;
    public event Action? OnUserRename;
    public event Action<BattleEndResultEventData>? OnBattleEndResult;
    public event Action? OnBlockedZoneClick;
    public event Action? OnBattleCoreInit;
    public event Action? OnUserInfoUpdate;
    public event Action? OnUserCardsUpdate;
    public event Action? OnCampaignOpened;
    /// <summary>
    /// Takes no argument, yet it is raised from the payload overload, which drops the data object;
    /// HandlersOf has no arm for it.
    /// </summary>
    public event Action? OnBattleConfirmOpened;
    public event Action? OnSingleBattleStart;
    public event Action? OnOnlineBattleStart;
    public event Action? OnTutorialFinished;
    public event Action? OnTutorialStepUpdate;
    public event Action? OnMenuLoaded;
    public event Action? OnApplicationQuit;
    public event Action? OnSpecialOffersOpened;
    public event Action? OnQuestsUpdate;
    public event Action? OnDailyBonusUpdate;
    public event Action? OnUserFreeChestUpdate;
    public event Action? OnUserSpecialOffersUpdated;
    public event Action? OnBuyBattlePass;
    public event Action? OnBuyBattlePassLevels;
    public event Action? OnDailyOffersUpdate;
    public event Action? OnCancelMatchmaking;
    public event Action? OnRateGame;
    public event Action? OnBattleStart;
    public event Action? OnBattleEnd;
    public event Action? OnFirstPurchase;
    public event Action<DailyOfferTakenEventData>? OnDailyOfferTaken;
    public event Action<CardUseEventData>? OnCardUse;
    public event Action<ApplicationPauseEventData>? OnApplicationPause;
    /// <summary>
    /// Subscribers get the bare focus flag, which the payload overload takes out of the data
    /// object.
    /// </summary>
    public event Action<bool>? OnApplicationFocus;
    public event Action<BattlePassLevelRewardTakenEventData>? OnBattlePassLevelRewardTaken;
    public event Action<LeagueReachedEventData>? OnLeagueReached;
    public event Action<CardUpgradeEventData>? OnCardUpgrade;
    public event Action<ChestOpenEventData>? OnChestOpen;
    public event Action<WindowOpenedEventData>? OnWindowOpened;
    public event Action<WindowFullyOpenedEventData>? OnWindowFullyOpened;
    public event Action<WindowClosedEventData>? OnWindowClosed;

    /// <summary>No kind leads here yet.</summary>
    public Action? OnSingleBattleFinish { get; set; }

    /// <summary>
    /// Null until Init has run, despite the non-nullable type, so Init must come before the first
    /// use.
    /// </summary>
    public BattleEventManager Battle { get; private set; } = null!;

    public void Init() => Battle = Node.Add<BattleEventManager>();

    /// <summary>Raises a kind that carries no payload.</summary>
    public void Event(TypeOfEvent typeOfEvent) => HandlersOf(typeOfEvent)?.Invoke();

    /// <summary>
    /// Picks the event by the object's runtime type, not by its TypeOfEvent, which is read only for
    /// the log line. The argument must not be null: null matches no type case, and the default case
    /// reads a member of it. A new payload type needs a case of its own here.
    /// </summary>
    public void Event(EventDataBase eventData)
    {
        switch (eventData)
        {
            case CardEquipEventData data: OnCardEquip?.Invoke(data); break;
            case StockUpdateInfoEventData data: OnStockUpdateInfo?.Invoke(data); break;
            case BattleEndResultEventData data: OnBattleEndResult?.Invoke(data); break;
            case BattleConfirmOpenedEventData: OnBattleConfirmOpened?.Invoke(); break;
            case DailyOfferTakenEventData data: OnDailyOfferTaken?.Invoke(data); break;
            case CardUseEventData data: OnCardUse?.Invoke(data); break;
            case ApplicationPauseEventData data: OnApplicationPause?.Invoke(data); break;
            case ApplicationFocusEventData data: OnApplicationFocus?.Invoke(data.focus); break;
            case BattlePassLevelRewardTakenEventData data: OnBattlePassLevelRewardTaken?.Invoke(data); break;
            case LeagueReachedEventData data: OnLeagueReached?.Invoke(data); break;
            case CardUpgradeEventData data: OnCardUpgrade?.Invoke(data); break;
            case ChestOpenEventData data: OnChestOpen?.Invoke(data); break;
            case WindowOpenedEventData data: OnWindowOpened?.Invoke(data); break;
            case WindowFullyOpenedEventData data: OnWindowFullyOpened?.Invoke(data); break;
            case WindowClosedEventData data: OnWindowClosed?.Invoke(data); break;
            default: Unhandled(eventData.TypeOfEvent); break;
        }
    }

    /// <summary>
    /// Returns null so that it can stand as the last arm of HandlersOf, where the caller's ?.Invoke
    /// then does nothing. The payload overload calls it for the log line alone and ignores the
    /// result.
    /// </summary>
    private static Action? Unhandled(TypeOfEvent kind)
    {
        Log.Info($"Event of type: {kind} is not handled");
        return null;
    }

    /// <summary>
    /// Null means either that the event has no subscribers or that no arm matched, and only the
    /// second is logged. The names need not agree: CampaignWindowOpened gives OnCampaignOpened.
    /// Events that need data have no arm here, since there would be nothing to pass them; they are
    /// raised with their data object instead.
    /// </summary>
    private Action? HandlersOf(TypeOfEvent kind) => kind switch
    {
        TypeOfEvent.BattleSceneLoaded => OnBattleSceneLoaded,
        TypeOfEvent.StockUpdate => OnStockUpdate,
        TypeOfEvent.CardsLevelsUpdate => OnCardsLevelsUpdate,
        TypeOfEvent.MenuSceneLoaded => OnMenuSceneLoaded,
        TypeOfEvent.WindowBattleOpened => OnWindowBattleOpened,
        TypeOfEvent.ChestStartOpen => OnChestStartOpen,
        TypeOfEvent.UserRename => OnUserRename,
        TypeOfEvent.BlockedZoneClick => OnBlockedZoneClick,
        TypeOfEvent.BattleCoreInit => OnBattleCoreInit,
        TypeOfEvent.UserInfoUpdate => OnUserInfoUpdate,
        TypeOfEvent.UserCardsUpdate => OnUserCardsUpdate,
        TypeOfEvent.CampaignWindowOpened => OnCampaignOpened,
        TypeOfEvent.SingleBattleStart => OnSingleBattleStart,
        TypeOfEvent.OnlineBattleStart => OnOnlineBattleStart,
        TypeOfEvent.TutorialFinished => OnTutorialFinished,
        TypeOfEvent.TutorialStepUpdate => OnTutorialStepUpdate,
        TypeOfEvent.MenuLoaded => OnMenuLoaded,
        TypeOfEvent.ApplicationQuit => OnApplicationQuit,
        TypeOfEvent.SpecialOffersOpened => OnSpecialOffersOpened,
        TypeOfEvent.QuestsUpdate => OnQuestsUpdate,
        TypeOfEvent.DailyBonusUpdate => OnDailyBonusUpdate,
        TypeOfEvent.UserFreeChestUpdate => OnUserFreeChestUpdate,
        TypeOfEvent.UserSpecialOffersUpdated => OnUserSpecialOffersUpdated,
        TypeOfEvent.BuyBattlePass => OnBuyBattlePass,
        TypeOfEvent.BuyBattlePassLevels => OnBuyBattlePassLevels,
        TypeOfEvent.DailyOffersUpdate => OnDailyOffersUpdate,
        TypeOfEvent.CancelMatchmaking => OnCancelMatchmaking,
        TypeOfEvent.RateGame => OnRateGame,
        TypeOfEvent.BattleStart => OnBattleStart,
        TypeOfEvent.BattleEnd => OnBattleEnd,
        TypeOfEvent.FirstPurchase => OnFirstPurchase,
        _ => Unhandled(kind),
    };
}
