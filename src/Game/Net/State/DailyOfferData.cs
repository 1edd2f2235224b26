/*
 * Holds the daily offers that Init reads from a server block, and marks one as taken when
 * DailyOfferTaken is told of it. That change raises an event for listeners, whereas Init raises
 * none.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.State;

/// <summary>The cells of the daily offers shop. A cell's id is its position.</summary>
public sealed class DailyOfferData
{
    public List<DailyOfferCell> cells { get; } = [];

    /// <summary>The server time at which the offers are renewed.</summary>
    public int RegenerationTime { get; set; }

    public void Init(JToken? dailyOffers)
    {
        cells.Clear();
        foreach (var (id, value) in dailyOffers.Member("cells").Numbered())
        {
            if (value.Record<DailyOfferCell>() is { } cell)
            {
                cell.cellId = id;
                cells.Add(cell);
            }
        }

        // The cells are replaced on each load, but a block without a renewal time keeps the
        // earlier one.
        RegenerationTime = dailyOffers.Member("regeneration").Int() ?? RegenerationTime;
    }

    public bool IsFreeOfferAvialable() => cells.Exists(cell => cell.priceCount == 0 && !cell.Taken);

    public void DailyOfferTaken(DailyOfferTakenEventData eventData)
    {
        // An index outside the list gives null, so nothing is marked and no event is raised.
        if (cells.ElementAtOrDefault(eventData.takenCellId) is { } cell)
        {
            cell.taken = 1;
            ManagerUtility.EventManager.Event(TypeOfEvent.DailyOffersUpdate);
        }
    }
}
