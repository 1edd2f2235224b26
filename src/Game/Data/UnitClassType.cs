namespace GaleFront.Game.Data;

/// <summary>The class of a soldier or card. Damage factors are keyed by it.</summary>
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
