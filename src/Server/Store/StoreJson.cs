/*
 * Builds the JSON for the store's parts of a reply from the player's record and the store's rules.
 * StoreFeature.Describe uses it for the full state. The chest and bonus actions return single
 * parts of it, built after their changes, so the reply shows the new values.
 */
namespace GaleFront.Server.Store;

/// <summary>The store as replies describe it.</summary>
internal static class StoreJson
{
    /// <summary>
    /// A "possibletake" of 0 means that the bonus can be taken now; once taken, it is the next
    /// midnight.
    /// </summary>
    public static JsonObject Bonus(Account account) => new()
    {
        ["bonusday"] = account.Player.Store.BonusDay,
        ["possibletake"] = account.Player.Store.BonusTaken ? account.Tomorrow : 0,
    };

    public static JsonObject FreeChest(Account account) => new()
    {
        ["sid"] = account.Rules.Store.Chests.Values.FirstOrDefault(chest => chest.IsFree)?.Sid ?? Sids.None,
        ["nextOpenTime"] = OrderActions.FreeChestDue(account),
        ["openToday"] = account.Player.Store.FreeChestsToday,
    };

    /// <summary>
    /// Each cell's key is its index in the list, the number that DailyActions.TakeOffer reads as
    /// "cellID".
    /// </summary>
    public static JsonObject DailyOffers(Account account) => new()
    {
        ["cells"] = account.Player.Store.Cells.Index().ToJson(place => place.Index, place => Cell(place.Item)),
        ["regeneration"] = account.Tomorrow,
    };

    /// <summary>Only this season's: a client that was started last season has no data for the next one's.</summary>
    public static JsonObject SpecialOffers(Account account) => new()
    {
        ["special"] = new JsonArray(
        [
            .. from offer in account.Rules.Store.SpecialOffers
               where offer.Value.Start < account.Now
               select new JsonObject { ["ID"] = offer.Key, ["order"] = offer.Value.Order },
        ]),
    };

    private static JsonObject Cell(DailyCell cell) => new()
    {
        ["sID"] = cell.Sid,
        ["count"] = cell.Count,
        ["priceSid"] = cell.PriceSid,
        ["priceCount"] = cell.Price,
        ["taken"] = cell.Taken ? 1 : 0,
        ["level"] = cell.Level,
    };
}
