namespace GaleFront.Game.Data.Store;

/// <summary>One of the player's offers of the day; a price of 0 makes it free.</summary>
public sealed class DailyOfferCell
{
    public int cellId;
    public int sID;
    public int count;
    public int priceSid;
    public int priceCount;
    public int taken;
    public int level;

    public bool Taken => taken > 0;
}
