namespace GaleFront.Game.Data.Cards;

/// <summary>How scarce a card is.</summary>
public enum CardRarity
{
    Normal = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
