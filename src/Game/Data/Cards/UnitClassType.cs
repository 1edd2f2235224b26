namespace GaleFront.Game.Data.Cards;

/// <summary>The class of a soldier or a card; damage factors are given against these.</summary>
public enum UnitClassType
{
    NotDefined = -1,
    Hero = 21,
    Support = 22,
    Vechicles = 24,
    Infantry = 28,
    Airforces = 518,
    Building = 519,
}
