/*
 * Shows a panel for one chest and carries out starting, speeding up, opening out of queue or
 * taking it. Callers pack a chest into a dictionary with Parameters, and OpenWindow unpacks it
 * into fields, then Reload fills the texts and ShowActions chooses the buttons. While a chest is
 * being opened, Timer.OnTick drives UpdateOpenTime, which refreshes the time and price and reacts
 * when that opening ends. The button handlers work on the stored id, sid and price, so these must
 * be set before the panel is shown.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Chests;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>
/// The pop-up over a tapped chest: what it holds, and starting, speeding up or taking it. It is not on the window stack; the menu and the
/// result window each hold one.
/// </summary>
public sealed partial class WindowChestInfo : Component
{
    private const string ModeKey = "infoMode";
    private const string SidKey = "sid";
    private const string ChestIdKey = "chestId";
    private const string PositionKey = "clickPosition";
    private const string AfterBattleKey = "quickOpenAfterBattle";
    private const string OffsetKey = "additionalVerticalOffset";

    /// <summary>Part of the id of a chest that is only described, and not held by the player.</summary>
    private const string NoChestId = "noChestId";
    private const string OpenNowText = "flash:1538560499668";
    private const int MenuOffset = 130;
    private const int Gold = (int)MaterialType.Gold;

    /// <summary>
    /// Stays set after closing, like the id, and is replaced by the next opening.
    /// </summary>
    private int currentChestSid;
    /// <summary>
    /// The chest on show, or the one shown last. It survives CloseWindow so that OpenWindow can
    /// recognise a repeated tap, and so that TakeOpenedChest can still use it after closing.
    /// </summary>
    private string currentChestId = "";
    /// <summary>
    /// In gold, worked out by UpdateTexts from the time left. It changes with the ticks while this
    /// chest is opening, so a handler that reports it later must copy it first.
    /// </summary>
    private int price;
    private bool closeOnMissclick = true;
    /// <summary>
    /// Set when the chest has just been won and holds no slot. ShowActions then disregards whatever
    /// chest is being opened, and offers only the paid opening.
    /// </summary>
    private bool quickOpenAfterBattle;
    private bool opened;
    /// <summary>
    /// The handler now attached to Chests.OnChestUpdate, kept so that the very same delegate can be
    /// detached again.
    /// </summary>
    private Action? waitingTake;

    /// <summary>The chest of the battle just won has been opened.</summary>
    public static event Action? OnChestOpen;

    private static DataChests Chests => ManagerUtility.User.Chests;

    private static AnalyticsManager Analytics => ManagerUtility.AnalyticsManager;

    /// <summary>Opens the menu's panel over the picture of a chest that the player holds.</summary>
    public static void ShowAt(Node picture, ChestBasic chest, ChestInfoMode mode) => ShowInMenu(Parameters(picture, chest.Sid, chest.UniqID, mode));

    /// <summary>Opens the menu's panel, without its actions, over the picture of a kind of chest.</summary>
    /// <param name="name">Tells this picture from others, as a second tap on the same one closes the panel.</param>
    public static void Describe(Node picture, int sid, string name)
    {
        // The menu's panel lies under the dialogs, so one that shows chests brings its own.
        var parameters = Parameters(picture, sid, NoChestId + name);
        if (picture.GetInParents<Window>() is { OpenOverStandartMenu: true } dialog && dialog.GetInChildren<WindowChestInfo>() is { } panel)
        {
            panel.holderObject.SetActive(true);
            panel.OpenWindow(new(parameters) { [OffsetKey] = MenuOffset }, null);
        }
        else
        {
            ShowInMenu(parameters);
        }
    }

    /// <summary>For the result screen's own panel, over a chest that found no free slot.</summary>
    public static Dictionary<string, object> AfterBattle(Node picture, ChestBasic chest) => Parameters(picture, chest.Sid, chest.UniqID).Flag(AfterBattleKey, true);

    /// <summary>What every opening of the panel needs.</summary>
    public static Dictionary<string, object> Parameters(Node picture, int sid, string chestId, ChestInfoMode mode = ChestInfoMode.OpenChest)
    {
        var windows = ManagerUtility.WindowManager;
        // Half the resolution is added to the canvas position, so a picture at canvas zero on a
        // 1920 by 1080 canvas gives (960, 540).
        return new()
        {
            [ModeKey] = mode,
            [SidKey] = sid,
            [ChestIdKey] = chestId,
            [PositionKey] = new Vector3(windows.GetCanvasRelatedPosition(picture.Position) + windows.CurrentResolution / 2, 0),
        };
    }

    /// <summary>A chest as analytics name it.</summary>
    public static string ChestName(int sid) => $"{DataUtility.Storage.GetObjectPreview(sid)}{sid}";

    /// <summary>Asking for the chest that was shown last closes the panel instead.</summary>
    public void OpenWindow(Dictionary<string, object> contentParams, Action? OnClose)
    {
        // A missing id counts as a chest that is only described, which hides the actions below.
        var chestId = contentParams.ReadText(ChestIdKey) ?? NoChestId;
        if (chestId == currentChestId)
        {
            // Forgetting the id lets the next tap on this chest open the panel again instead of
            // matching once more.
            currentChestId = "";
            CloseWindow();
            return;
        }

        (opened, currentChestId, currentChestSid) = (true, chestId, contentParams.Read<int>(SidKey));
        quickOpenAfterBattle = contentParams.Read<bool>(AfterBattleKey);
        // Contains is used because Describe appends a name to NoChestId. Such an id hides the
        // actions whatever the mode says.
        bottomHolderObject.SetActive(contentParams.Read<ChestInfoMode>(ModeKey) == ChestInfoMode.OpenChest && !chestId.Contains(NoChestId));
        Reload();
        mainHolder.PointAt(contentParams.Read<Vector3>(PositionKey).XY(), verticalOffset + contentParams.Read<int>(OffsetKey));
    }

    /// <summary>
    /// Leaves the chest's id and sid in place, and also a waiting speed-up, so a reply that comes
    /// after closing still takes the chest.
    /// </summary>
    public void CloseWindow()
    {
        opened = false;
        Timer.OnTick -= UpdateOpenTime;
        holderObject.SetActive(false);
    }

    public void ToggleCloseOnMissclick(bool close) => closeOnMissclick = close;

    public void ConfirmChestOpen()
    {
        // While another chest's opening is on show, the press is ignored and the panel stays as it
        // is.
        if (WindowChestOpen.ChestIsOpening)
        {
            return;
        }

        SoundUtils.PlaySfx(SoundNames.ChestTimer);
        switch (DataUtility.Storage.GetObjectBySid(currentChestSid))
        {
            case DataCardsboxRating rating:
                rating.StartOpenChest(currentChestId);
                break;
            case DataCardBox box:
                box.Open(currentChestId);
                break;
        }

        Analytics.SendCustomEvent(AnalyticsEventType.ChestStartOpen, new() { ["chestName"] = ChestName(currentChestSid) });
        ManagerUtility.EventManager.Event(TypeOfEvent.ChestStartOpen);
        CloseWindow();
    }

    /// <summary>
    /// Pays to finish the running opening, then takes the chest when the server's answer has
    /// updated the player's chests. The request itself takes no success callback here, so
    /// OnChestUpdate is the signal of success.
    /// </summary>
    public void SpeedUpOpen()
    {
        if (!CanPay())
        {
            return;
        }

        // Copied because the panel may show another chest, or a tick may change the price, before
        // the answer arrives.
        var (id, sid, paid) = (currentChestId, currentChestSid, price);
        // Detaching an earlier handler first keeps a second press from leaving two of them, which
        // would report and take twice.
        DropWaitingTake();
        // Attached before the request goes out, so that the update it causes cannot be missed.
        Chests.OnChestUpdate += waitingTake = TakeChestAfterSpeedUp;
        ServerBridge.SendRequest(new CardsBoxSpeedupResponce(id) { OnFailed = Fail });

        void TakeChestAfterSpeedUp()
        {
            // Detached before anything else, so that later chest updates, including any caused by
            // TakeChest, do not run this again.
            DropWaitingTake();
            Analytics.SendCustomEvent(AnalyticsEventType.ChestSpeedUp, new() { ["chestName"] = ChestName(sid), ["chestSpeedUpPrice"] = paid });
            ReportPurchase("ChestBoost", sid, paid);
            CloseWindow();
            Chests.TakeChest(id);
        }

        void Fail()
        {
            // Without this, the next unrelated chest update would be taken for the success of this
            // request.
            DropWaitingTake();
            CloseWindow();
        }
    }

    /// <summary>
    /// Pays to open a chest without waiting for its turn. For a chest just won, success is passed
    /// on through OnChestOpen; for a held one, this method reports the purchase and closes the
    /// panel. A failure closes the panel in both cases.
    /// </summary>
    public void OpenChestOutOfQueue()
    {
        if (!CanPay())
        {
            return;
        }

        if (quickOpenAfterBattle)
        {
            Chests.OpenChestOutOfQueue(currentChestId, () => OnChestOpen?.Invoke(), onFailed: CloseWindow);
            return;
        }

        // Copied for the callback, as the fields may belong to another chest by then.
        var (sid, paid) = (currentChestSid, price);
        Chests.OpenChestOutOfQueue(currentChestId, () =>
        {
            ReportPurchase("ChestBoostOutOfQueue", sid, paid);
            CloseWindow();
        }, onFailed: CloseWindow);
    }

    public void TakeOpenedChest()
    {
        CloseWindow();
        Chests.TakeChest(currentChestId);
    }

    /// <summary>
    /// A press outside the open panel takes the second branch, so the id remains for OpenWindow to
    /// match against the same tap. A later press finds the panel closed and clears the id, which
    /// lets that chest be opened again.
    /// </summary>
    protected override void Update()
    {
        // The id outlives the press that closes the panel, so that the same tap on the same chest does not open it again.
        if (!opened && Input.PointerPressed)
        {
            currentChestId = "";
        }
        else if (opened && closeOnMissclick && (mainHolder.PressedOutside || Input.KeyPressed(Key.Back)))
        {
            CloseWindow();
        }
    }

    /// <summary>
    /// The timer outlives the panel and would go on calling it. Detaching a handler that is not
    /// attached does nothing, so this may follow CloseWindow.
    /// </summary>
    protected override void WhenDisabled() => Timer.OnTick -= UpdateOpenTime;

    /// <summary>
    /// Done on destruction and not on disabling, so that a hidden panel can still finish a paid
    /// speed-up.
    /// </summary>
    protected override void WhenDestroyed() => DropWaitingTake();

    /// <summary>
    /// Does nothing while there is no main window. The parameters are copied, so the caller's
    /// dictionary does not gain the offset.
    /// </summary>
    private static void ShowInMenu(Dictionary<string, object> parameters) =>
        MainWindow.Instance?.OpenChestInfo(new(parameters) { [OffsetKey] = MenuOffset });

    /// <summary>
    /// The product name carries the chest's sid: "ChestBoost" with sid 12 is reported as
    /// "ChestBoost_12".
    /// </summary>
    private static void ReportPurchase(string product, int chestSid, int gold) =>
        Analytics.SendInAppPurchaseEvent($"{product}_{chestSid}", MarketType.Boost, 1, gold, AnalyticsManager.ItemKey(Gold));

    /// <summary>Short of gold, the panel gives way to the offer of more.</summary>
    private bool CanPay()
    {
        if (ManagerUtility.Instance.Stock.CanTake(Gold, price))
        {
            return true;
        }

        CloseWindow();
        WindowBuySimple.Create(Gold, price, null);
        return false;
    }

    private void DropWaitingTake()
    {
        // Removing null from an event changes nothing, so this may be called when no handler
        // waits.
        Chests.OnChestUpdate -= waitingTake;
        waitingTake = null;
    }

    private void Reload()
    {
        // A held chest keeps the league stored with it, which may differ from the player's present
        // one. A chest that is not held is shown as the current league gives it.
        var league = Chests.GetChestById(currentChestId) is { } held ? DataUtility.Rating.GetLeagueByID(held.Info.leagueID) : DataUtility.Rating.GetCurrentLeague();
        var leagueChest = league?.GetChestBySid(currentChestSid);
        chestLeagueText.Text = league?.Name ?? "";
        chestLeagueIcon.Sprite = ManagerUtility.Sprite.GetLeagueSprite(league?.IconName ?? "");
        chestNameText.Text = TextTranslate.GetTitleForSid(currentChestSid);
        chestIcon.Sprite = ManagerUtility.Sprite.GetChestSprite(currentChestSid);
        ShowContents(leagueChest);
        // A chest that the league does not list gets a time of zero, from which the price is then
        // worked out.
        ShowActions(leagueChest?.TimeToOpen ?? 0);
    }

    private void ShowContents(LeagueChestData? leagueChest)
    {
        // The box's own data wins when it states a number of cards, or when the league has no
        // entry to show instead.
        if (DataUtility.Storage.GetObjectBySid(currentChestSid) is DataCardBox box && (box.totalCardsDrop > 0 || leagueChest == null))
        {
            contentHolder.Show(box);
        }
        else if (leagueChest != null)
        {
            contentHolder.Show(leagueChest);
        }
        else
        {
            Log.Info($"Chest with sid {currentChestSid} is not in league data chest pool");
            contentHolder.Clear();
        }
    }

    /// <summary>
    /// Sets the panel to one of three cases: no chest is opening and this one can be started, this
    /// one is opening and can be sped up, or another is opening and this one can only be opened out
    /// of queue. A chest just won is handled like the last case, but without the notice about
    /// another chest.
    /// </summary>
    private void ShowActions(int timeToOpen)
    {
        var openingChestInfo = quickOpenAfterBattle ? null : Chests.OpeningRatingChest;
        // With no opening chest the left side is null, which never equals the stored id, so this
        // is false.
        var isOpening = openingChestInfo?.UniqID == currentChestId;
        var canStart = openingChestInfo == null && !quickOpenAfterBattle;
        startOpeningHolder.SetActive(canStart);
        timerTextObject.SetActive(canStart);
        alreadyOpeningHolder.SetActive(openingChestInfo != null && !isOpening);
        timerIconObject.SetActive(true);
        thisChestOpenedHolder.SetActive(false);
        speedUpButton.SetActive(!canStart);
        speedUpButton.OnClick = isOpening ? SpeedUpOpen : OpenChestOutOfQueue;
        speedUpButton.Caption.Saying(isOpening ? ChestTexts.SpeedUp : OpenNowText);
        // The chest being opened is priced by the time it has left, any other by its full opening
        // time.
        UpdateTexts(isOpening ? openingChestInfo!.OpenTime : timeToOpen);

        // Reload can run again while the panel is open, so the handler is removed first to keep it
        // from being attached twice.
        Timer.OnTick -= UpdateOpenTime;
        if (openingChestInfo != null)
        {
            // Also needed when another chest is opening, since its end changes what can be done
            // with this one.
            Timer.OnTick += UpdateOpenTime;
        }
    }

    private void UpdateTexts(int timeToOpen)
    {
        price = DataUtility.Options.GetChestSpeedUpPrice(timeToOpen);
        boostThisChestPrice.Text = $"x{price}";
        // A price below 1 swaps the gold amount for the free label.
        boostPriceHolder.SetActive(price > 0);
        freeBoostHolder.SetActive(price < 1);
        chestTimer.Text = DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(timeToOpen));
    }

    /// <summary>
    /// Runs on each timer tick while some chest was opening at the last Reload. Once none is, it
    /// detaches itself and shows what this chest's own state now allows.
    /// </summary>
    private void UpdateOpenTime()
    {
        if (Chests.OpeningRatingChest is { } openingChestInfo)
        {
            if (openingChestInfo.UniqID == currentChestId)
            {
                UpdateTexts(openingChestInfo.OpenTime);
            }

            return;
        }

        Timer.OnTick -= UpdateOpenTime;
        switch (Chests.GetChestById(currentChestId)?.State)
        {
            case ChestStates.ReadyToStart or ChestStates.OpenProgress:
                // The other chest is done, so this one may have become startable. Reload attaches
                // the tick again only if a chest is opening.
                Reload();
                break;
            case ChestStates.Opened:
                // The countdown has ended for this chest, so the paid button gives way to the one
                // for taking it.
                timerIconObject.SetActive(false);
                speedUpButton.SetActive(false);
                thisChestOpenedHolder.SetActive(true);
                chestTimer.Text = TextTranslate.GetTextByPath(ChestTexts.Opened);
                break;
        }
    }
}
