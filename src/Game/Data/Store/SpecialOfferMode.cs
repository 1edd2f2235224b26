namespace GaleFront.Game.Data.Store;

/// <summary>The ribbon on a special offer.</summary>
public enum SpecialOfferMode
{
    NotDefined = 1,
    New = 2,
    BestPrice = 3,
    Sale = 4,
    LimitedOffer = 5,
    Hot = 6,
    BestDeal = 7,
}
