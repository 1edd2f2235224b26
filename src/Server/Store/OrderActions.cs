/*
 * Handles the purchase of packs, chests and special offers. Buy reads the tab and the item id,
 * looks the goods up in the store's rules and passes them to the method for that tab, which
 * checks, charges and hands out. Refusals are thrown and undo whatever the request had changed, so
 * a step may change the account before a later one refuses. FreeChestDue is shared with StoreJson,
 * so the time that a client is told is the one that BuyChest enforces.
 */
namespace GaleFront.Server.Store;

/// <summary>Buying packs, chests and special offers. An order only names its goods: the price is the game data's.</summary>
internal static class OrderActions
{
    private enum Tab
    {
        SpecialOffers = 0,
        Chests = 3,
        Gold = 4,
        Orens = 5,
    }

    public static JsonObject Buy(Account account, Request request)
    {
        var (store, id) = (account.Rules.Store, request.Number("storeItemID"));
        // The cast accepts any number, so a tab without a name here, such as 1, reaches the last
        // arm and is refused.
        return (Tab)request.Number("storeTab") switch
        {
            Tab.SpecialOffers => BuyOffer(account, id, Find(store.SpecialOffers)),
            Tab.Chests => BuyChest(account, Find(store.Chests)),
            Tab.Gold => BuyGold(account, Find(store.GoldPacks), request.Optional("transactionID")),
            Tab.Orens => BuyOrens(account, Find(store.OrenPacks)),
            _ => throw new RefusedException(ReplyCode.WrongParameter),
        };

        T Find<T>(IReadOnlyDictionary<int, T> goods) => goods.GetValueOrDefault(id) ?? throw new RefusedException(ReplyCode.UnknownId);
    }

    /// <summary>The client goes by this alone, so at the day's limit it is midnight.</summary>
    public static long FreeChestDue(Account account) =>
        account.Player.Store.FreeChestsToday >= account.Rules.Store.FreeChestsPerDay ? account.Tomorrow : account.Player.Store.NextFreeChest;

    private static JsonObject BuyOffer(Account account, int id, SpecialOffer offer)
    {
        var bought = account.Player.Store.OffersBought;
        RefusedException.Unless(offer.Start < account.Now && account.Now < offer.End, ReplyCode.NotForSale);
        // With a limit of 2, counts of 0 and 1 pass and 2 is refused.
        RefusedException.Unless(offer.Limit == 0 || bought.GetValueOrDefault(id) < offer.Limit, ReplyCode.AlreadyTaken);
        Pay(account, offer.Goods.Price);
        bought[id] = bought.GetValueOrDefault(id) + 1;
        return new JsonObject { ["result"] = new JsonObject { ["chests"] = ChestJson.Drops(account.Grant(offer.Goods.Rewards)) } };
    }

    private static JsonObject BuyChest(Account account, ChestOffer chest)
    {
        if (chest.IsFree)
        {
            RefusedException.Unless(account.Now >= FreeChestDue(account), ReplyCode.NotReady);
            // Counted before the reply describes the chest: the opening that reaches the day's
            // limit moves the due time from NextFreeChest to midnight.
            account.Player.Store.FreeChestsToday++;
            account.Player.Store.NextFreeChest = account.Now + account.Rules.Store.Daily.FreeChestSeconds;
        }

        Pay(account, chest.Price);
        account.Grant(chest.Sid);
        return new JsonObject { ["freeCardsboxInfo"] = StoreJson.FreeChest(account) };
    }

    private static JsonObject BuyGold(Account account, Goods pack, string? receipt)
    {
        // No price is charged here. The receipt takes its place, and a missing, ill-formed or
        // already spent one is refused.
        Receipts.Redeem(account, receipt);
        account.Player.Store.HasPaid = true;
        account.Give(pack.Rewards);
        return [];
    }

    private static JsonObject BuyOrens(Account account, Goods pack)
    {
        Pay(account, pack.Price);
        account.Give(pack.Rewards);
        return [];
    }

    private static void Pay(Account account, IReadOnlyDictionary<int, int> price)
    {
        foreach (var (sid, count) in price)
        {
            account.Pay(sid, count);
        }
    }
}
