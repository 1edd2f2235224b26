namespace GaleFront.Game.Data.Store;

/// <summary>The kind of a special offer.</summary>
public enum SaleType
{
    NotDefined = -1,
    Ordinary = 0,
    Starters = 1,
    Boosters = 2,
    LeaguePack = 3,
    SpecialOffer = 4,
}
