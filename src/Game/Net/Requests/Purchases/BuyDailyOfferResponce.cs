/*
 * Names the offer to the server by its cell id alone; success reports the accrual and announces
 * which cell was taken.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Services.Analytics;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Purchases;

/// <summary>Buys one cell of the daily offers.</summary>
public sealed class BuyDailyOfferResponce(DailyOfferCell offerCell, Action? onTaken = null) : TypicalResponse
{
    public override RequestMap Request() => Signed("structures", "takeDailyOffer").With("cellID", offerCell.cellId);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        ReportAccrual(reply, CurrencySourceType.DailyOffer);
        // The event is raised before onTaken, so the caller's callback runs after the cell has
        // been announced.
        ManagerUtility.EventManager.Event(new DailyOfferTakenEventData(offerCell.cellId));
        onTaken?.Invoke();
    }
}
