namespace GaleFront.Game.Data.Cards;

/// <summary>How a unit gets about: the terrain it may cross and the units it may pass.</summary>
public enum PathfinderUnitType
{
    NotDefined = 0,
    Infantry = 1,
    LightVehicle = 2,
    HeavyVehicle = 3,
    Flying = 4,
    FlyingInfantry = 5,
    Support = 6,
    AllCells = 7,
    Base = 8,
}
