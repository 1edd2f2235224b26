namespace GaleFront.Game.Data;

/// <summary>Where an item is sold.</summary>
public enum MarketType
{
    Hiden = 0,
    SpecialOffer = 1,
    DailyOffer = 2,
    Chest = 3,
    Real = 4,
    Oren = 5,
    CardUpgrade = 6,
    Boost = 7,
    BattlePass = 8,
    Other = 9,
}
