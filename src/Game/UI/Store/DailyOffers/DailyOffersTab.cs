/*
 * Lists the daily offers and asks for a new user state when they are due for renewal. Reload
 * starts the countdown and gives each cell of the user's data to an item. While the tab is
 * enabled, an update event refreshes it and a timer tick compares the renewal time with the
 * server's clock.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.DailyOffers;

/// <summary>The player's offers of the day, and the time until they are renewed.</summary>
public sealed class DailyOffersTab() : StoreTab(StoreTabType.DailyOffers)
{
    private const float spacingX = 15;

    private readonly List<DailyOfferItem> offerItems = [];
    private Countdown refreshTimer = null!;

    protected override bool HasGift => Offers.IsFreeOfferAvialable();

    private static DailyOfferData Offers => User.UserInfoData.DailyOffers;

    public static DailyOffersTab Build() => Kit.Widget<DailyOffersTab>(tab =>
    [
        StoreKit.Stall(
            StoreTexts.DailyTitle,
            StoreTexts.DailyNote,
            Kit.Row().Gap(spacingX).Into(out tab.BuyItemsHolder),
            Kit.Row(Kit.Label(StoreTexts.RenewalIn, Theme.CaptionSize), Kit.Icon("icon_clock", 48), Kit.Countdown(Theme.LeadSize).Into(out tab.refreshTimer))
                .Gap(10).Pad(new Insets(24, 0)).Height(72).On(PanelStyle.Plain)),
    ]);

    protected override void Reload()
    {
        refreshTimer.RunTo(Offers.RegenerationTime);
        InitItems(Offers.cells.Count, offerItems, DailyOfferItem.Build);
        // Zip stops at the shorter list, so InitItems has to run first: a cell without an item
        // would be skipped silently.
        foreach (var (cell, item) in Offers.cells.Zip(offerItems))
        {
            item.Init(cell, OnNotEnoughGold);
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ManagerUtility.EventManager.OnDailyOffersUpdate += Refresh;
        Timer.OnTick += TimerUpdate;
        // Checks at once, so that offers already due do not wait for the first tick.
        TimerUpdate();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        // Pairs with WhenEnabled; without it each new enabling would add the handlers once more.
        ManagerUtility.EventManager.OnDailyOffersUpdate -= Refresh;
        Timer.OnTick -= TimerUpdate;
    }

    private void TimerUpdate()
    {
        if (Offers.RegenerationTime - ManagerUtility.unixTime.GetServerTime() <= 1)
        {
            User.GetUserState();
        }
    }
}
