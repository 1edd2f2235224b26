namespace GaleFront.Game.Data.Store;

/// <summary>Who takes the payment for a purchase.</summary>
public enum StoreType
{
    NotDefined = 0,
    Google = 1,
    Apple = 2,
    InGame = 3,
}
