/*
 * Serves the daily offers and the login reward, both kept in the player's store record.
 * StoreFeature calls RollCells when the list of cells is empty or names an unknown item, and
 * TakeOffer then sells from that list by position. TakeBonus moves through the rules' calendar one
 * day per claim, and relies on StoreFeature.EnterDay to clear BonusTaken.
 */
namespace GaleFront.Server.Store;

/// <summary>The daily offers and the login calendar.</summary>
internal static class DailyActions
{
    public static JsonObject TakeOffer(Account account, Request request)
    {
        var store = account.Player.Store;
        var cell = store.Cells.ElementAtOrDefault(request.Number("cellID")) ?? throw new RefusedException(ReplyCode.UnknownId);

        // A tap that crosses midnight was meant for yesterday's cell, at yesterday's price.
        RefusedException.Unless(!store.CellsAreUnseen && account.Level >= cell.Level, ReplyCode.NotReady);
        RefusedException.Unless(!cell.Taken, ReplyCode.AlreadyTaken);
        account.Pay(cell.PriceSid, cell.Price);
        account.Give(cell.Sid, cell.Count);
        cell.Taken = true;
        return [];
    }

    public static JsonObject TakeBonus(Account account, Request request)
    {
        var store = account.Player.Store;
        RefusedException.Unless(!store.BonusTaken, ReplyCode.AlreadyTaken);
        // BonusDay counts from 1 and the list from 0: day 3 reads index 2, and a day past the end
        // is refused.
        account.Grant(account.Rules.Store.Calendar.ElementAtOrDefault(store.BonusDay - 1) ?? throw new RefusedException(ReplyCode.NotForSale));
        store.BonusDay++;
        store.BonusTaken = true;
        return new JsonObject { ["dailybonus"] = StoreJson.Bonus(account), ["freeCardsboxInfo"] = StoreJson.FreeChest(account) };
    }

    public static void RollCells(Account account)
    {
        var store = account.Player.Store;
        store.Cells.Clear();
        store.CellsAreUnseen = true;
        foreach (var rule in account.Rules.Store.Daily.Cells)
        {
            var lot = account.Random.Pick(rule.Lots);
            // Only the first entry of a price counts; a lot without a price costs 0 gold.
            var (priceSid, price) = lot.Price?.First() ?? new(Sids.Gold, 0);
            store.Cells.Add(new DailyCell(lot.Sid ?? PickCard(account, lot.Rarity), lot.Count, priceSid, price, rule.Level));
        }
    }

    /// <summary>One that a chest of the player's league could hold, and if possible not on offer already.</summary>
    private static int PickCard(Account account, Rarity rarity)
    {
        var pool = new Loot(account, account.League).Pool(rarity).Select(card => card.Sid).ToList();
        var fresh = pool.Except(account.Player.Store.Cells.Select(cell => cell.Sid)).ToList();
        // When the whole pool is on offer already, a repeat is picked, as nothing fresh is left to
        // pick from.
        return account.Random.Pick(fresh.Count > 0 ? fresh : pool);
    }
}
