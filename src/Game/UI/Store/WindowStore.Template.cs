/*
 * Builds the store's page, a row of buttons above a box that holds the tabs, and then adds each
 * tab with its button. The page must come first, because Add puts its parts into the holders that
 * the layout fills in. Both dictionaries are keyed by the tab's type, which is how a button's tap
 * finds its tab.
 */
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Store.Calendar;
using GaleFront.Game.UI.Store.ChestOffers;
using GaleFront.Game.UI.Store.DailyOffers;
using GaleFront.Game.UI.Store.Packs;
using GaleFront.Game.UI.Store.SpecialOffers;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store;

public sealed partial class WindowStore
{
    private const float TabRowHeight = 92;

    private LinearLayout storeButtonsHolder = null!;
    private Box storeTabsHolder = null!;

    public static WindowStore Build()
    {
        var store = Kit.Page<WindowStore>(window =>
        [
            Kit.Column(
                    Kit.Row().Gap(8).Height(TabRowHeight).GrowWidth().Into(out window.storeButtonsHolder),
                    Kit.Box().Grow().Into(out window.storeTabsHolder))
                .Gap(12).Fill(MainWindow.TabArea),
        ]);
        // Buttons join the row in the order of these calls. Those marked hideInTutorial stay out
        // of sight until the tutorial is finished.
        store.Add(SpecialOfferTab.Build(), "store_tag", StoreTexts.OffersTab);
        store.Add(DailyOffersTab.Build(), "icon_cards", StoreTexts.DailyTab, hideInTutorial: true);
        store.Add(DailyBonusTab.Build(), "store_calendar", StoreTexts.CalendarTab, hideInTutorial: true);
        store.Add(ChestOfferTab.Build(), "icon_chest", StoreTexts.ChestsTab);
        store.Add(GoldTab.Build(), "icon_gold", StoreTexts.GoldTab);
        store.Add(OrenTab.Build(), "icon_orens", StoreTexts.OrensTab);
        return store;
    }

    private void Add(StoreTab tab, string icon, string caption, bool hideInTutorial = false)
    {
        var button = StoreButton.Build(this, tab.StoreTabType, icon, caption, hideInTutorial);
        // The tab lights this badge from CheckNotification without a null check, so it must be set
        // before the tab is first initialised or shown.
        tab.notificatorSign = button.Sign;
        storeButtons[tab.StoreTabType] = button;
        storeTabs[tab.StoreTabType] = tab;
        storeButtonsHolder.Holding(button);
        // Tabs start hidden and fill themselves only when enabled, so building the store loads
        // none of their goods.
        storeTabsHolder.Holding(tab.Fill().Appearing(fromScale: 1).Hidden());
    }
}
