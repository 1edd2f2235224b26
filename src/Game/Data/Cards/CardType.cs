namespace GaleFront.Game.Data.Cards;

/// <summary>What playing a card does.</summary>
public enum CardType
{
    NotDefined = 0,
    Hero = 1,
    Squad = 2,
    Support = 3,
}
