using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>The special offers that the server makes to this player.</summary>
public sealed class DataOffers
{
    private List<StoreSpecialOfferData> availableSpecialOffers = [];

    public void InitSpecialOffers(JToken actions) => availableSpecialOffers =
    [
        .. actions.Member("special").Records<SingleOfferData>()
            .Select(offer => DataUtility.Store.GetSpecialOfferByID(offer.ID))
            .OfType<StoreSpecialOfferData>()
            .OrderBy(offer => offer.order),
    ];

    /// <summary>The offers that are running now and can still be bought, in display order.</summary>
    public List<StoreSpecialOfferData> GetAvialableSpecialOffers()
    {
        var now = ManagerUtility.unixTime.GetServerTime();
        return availableSpecialOffers.FindAll(offer => offer.start < now && now < offer.end && !IsSoldOut(offer));
    }

    private static bool IsSoldOut(StoreSpecialOfferData offer) =>
        offer.boughtMaxCount > 0 && ManagerUtility.User.GetActionItemCount(offer._id) >= offer.boughtMaxCount;
}
