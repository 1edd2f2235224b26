namespace GaleFront.Game.Data.Store;

/// <summary>How a special offer advertises its value.</summary>
public enum OfferBonusType
{
    NotDefined = 1,
    Auto = 2,
    Benefit = 3,
    Discount = 4,
    Bonus = 5,
}
