using System.Text.Json.Serialization;

namespace GaleFront.Server.Store;

/// <summary>What the store knows of one player.</summary>
public sealed class StoreRecord
{
    /// <summary>This season's purchases of each special offer, by its id.</summary>
    public Dictionary<int, int> OffersBought { get; set; } = [];

    /// <summary>A receipt of the billing service has been redeemed.</summary>
    public bool HasPaid { get; set; }

    public long NextFreeChest { get; set; }

    public int FreeChestsToday { get; set; }

    /// <summary>The calendar day to be taken next, from 1. It stays one past the last day until the next is due.</summary>
    public int BonusDay { get; set; } = 1;

    public bool BonusTaken { get; set; }

    /// <summary>Today's offers.</summary>
    public List<DailyCell> Cells { get; set; } = [];

    /// <summary>The cells were rolled in this very transaction, so the player can't have seen them.</summary>
    [JsonIgnore]
    internal bool CellsAreUnseen { get; set; }
}

/// <summary>One daily offer. A price of 0 makes it free.</summary>
public sealed record DailyCell(int Sid, int Count, int PriceSid, int Price, int Level)
{
    public bool Taken { get; set; }
}
