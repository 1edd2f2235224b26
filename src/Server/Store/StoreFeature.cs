/*
 * Ties the store to the player's account: its routes lead to OrderActions and DailyActions, and
 * its overrides keep the store record current. EnterDay resets the daily counters and empties the
 * cells, so that the next Refresh finds none and has DailyActions roll new ones. Describe writes
 * the record into the state through StoreJson.
 */
namespace GaleFront.Server.Store;

/// <summary>The store and the login calendar.</summary>
internal sealed class StoreFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("orders", "buy", OrderActions.Buy),
        new("structures", "takeDailyOffer", DailyActions.TakeOffer),
        new("user", "takeDailyBonus", DailyActions.TakeBonus),
    ];

    public override void SwapSeason(Account account, ShelvedSeason season) =>
        (season.OffersBought, account.Player.Store.OffersBought) = (account.Player.Store.OffersBought, season.OffersBought);

    public override void EnterDay(Account account)
    {
        var store = account.Player.Store;
        // Must run before the count is cleared. At a limit of 2, a second chest at 23:00 with a
        // four-hour wait comes due at midnight; after only one, the wait still lasts until 03:00.
        if (store.FreeChestsToday >= account.Rules.Store.FreeChestsPerDay)
        {
            store.NextFreeChest = 0;
        }

        store.FreeChestsToday = 0;
        store.BonusTaken = false;
        store.Cells.Clear();
    }

    public override void Refresh(Account account)
    {
        var (store, rules) = (account.Player.Store, account.Rules.Store);
        store.NextFreeChest = account.Capped(store.NextFreeChest, rules.Daily.FreeChestSeconds);
        // With 7 calendar days, taking the last leaves 8, which becomes 1 only once BonusTaken is
        // cleared.
        if (!store.BonusTaken && store.BonusDay > rules.Calendar.Count)
        {
            store.BonusDay = 1;
        }

        // A single unknown item replaces the whole list, taken marks included.
        if (store.Cells.Count == 0 || store.Cells.Exists(cell => !account.Rules.Items.Contains(cell.Sid)))
        {
            DailyActions.RollCells(account);
        }
    }

    public override void Describe(Account account, StateJson state)
    {
        var store = account.Player.Store;
        state.User["dailybonus"] = StoreJson.Bonus(account);
        state.User["freeCardsboxInfo"] = StoreJson.FreeChest(account);
        state.User["dailyOffers"] = StoreJson.DailyOffers(account);
        state.User["actions"] = StoreJson.SpecialOffers(account);
        state.User["purchasesStoreCount"] = new JsonObject { ["specialOffers"] = store.OffersBought.ToJson() };
        state.User["realMoneyPurchase"] = store.HasPaid;
    }
}
