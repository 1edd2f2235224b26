namespace GaleFront.Game.Data.Store;

/// <summary>The tabs of the store.</summary>
public enum StoreTabType
{
    NotDefined = -1,
    SpecialOffers = 0,
    DailyOffers = 1,
    DailyBonus = 2,
    Chests = 3,
    Gold = 4,
    Oren = 5,
}
