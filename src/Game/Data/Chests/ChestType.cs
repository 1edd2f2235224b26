namespace GaleFront.Game.Data.Chests;

/// <summary>The kind of a chest record.</summary>
public enum ChestType
{
    CardsboxRating = 0,
    Cardsbox = 1,
}
