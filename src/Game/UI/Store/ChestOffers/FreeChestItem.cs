/*
 * Offers the free chest, swapping a take button for a countdown according to the user's free chest
 * state. Reload redraws everything from that state, and runs when the countdown ends, when the
 * server refuses a request and when a free chest update arrives. TakeChest only locks the button
 * and sends the request; it changes no count itself.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.ChestOffers;

/// <summary>The chest that is given a few times a day, with a wait in between.</summary>
public sealed class FreeChestItem : ChestOfferItem
{
    private Node notificationSign = null!;
    private KitButton readyToTakeHolder = null!;
    private Node alreadyTakenHolder = null!;
    private Countdown timerText = null!;
    private Label availableCountText = null!;

    public static new FreeChestItem Build()
    {
        var item = new FreeChestItem();
        // Both parts fill the same box, and Reload shows one of them at a time.
        var action = Kit.Box(
                Kit.Button(ChestTexts.Free, ButtonStyle.Primary, item.TakeChest).Fill().Named("TakeButton").Into(out item.readyToTakeHolder),
                Kit.Row(Kit.Icon("icon_clock", 52), Kit.Countdown(Theme.LeadSize).Into(out item.timerText)).Gap(12).Fill().On("ui_plate", Theme.Shade)
                    .Into(out item.alreadyTakenHolder))
            .Height(Theme.ButtonHeight).GrowWidth();
        item.timerText.Format = left => IntegerCut.CutTime(left, forceAllParts: true);
        // Once the wait is over, Reload reads the state again and can bring the button back.
        item.timerText.Ended += item.Reload;
        return item.Stand(PanelStyle.Accent, Theme.Good, action, Kit.Heading("", Theme.SmallSize).Height(32).Along(Anchor.Top, -10).Into(out item.availableCountText))
            .Holding(StoreKit.Sign().Into(out item.notificationSign)).As(item);
    }

    /// <summary>
    /// With a limit of 3, one chest opened leaves 2. Three opened leave 0 during the wait, and 3
    /// again once the chest is ready.
    /// </summary>
    public override void Reload()
    {
        var chest = ManagerUtility.User.UserInfoData.freeCardsboxInfo;
        var limit = DataUtility.Options.limitOpenFreeCardsbox;
        ShowChest();

        // At the limit the wait runs to midnight, so a chest that is ready again is a new day's first.
        var left = chest.IsReady && chest.openToday >= limit ? limit : limit - chest.openToday;
        availableCountText.Text = TextTranslate.Format(StoreTexts.LeftToday, left, limit);
        notificationSign.SetActive(chest.IsReady);
        readyToTakeHolder.SetActive(chest.IsReady);
        // Undoes the lock from TakeChest, so a failed request can be tried again.
        readyToTakeHolder.Interactable = true;
        alreadyTakenHolder.SetActive(!chest.IsReady);
        if (!chest.IsReady)
        {
            // Runs only during a wait, when the countdown is the part on show.
            timerText.RunTo(chest.nextOpenTime);
        }
    }

    public void TakeChest()
    {
        // Locked before sending, so that a second tap can't send another request while the first
        // is under way.
        readyToTakeHolder.Interactable = false;
        ServerBridge.SendRequest(new BuyStoreChestResponce(BuyData) { OnFailed = Reload });
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // Paired with the removal in WhenDisabled, so updates redraw the item only while it is
        // enabled.
        ManagerUtility.EventManager.OnUserFreeChestUpdate += Reload;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        ManagerUtility.EventManager.OnUserFreeChestUpdate -= Reload;
    }
}
