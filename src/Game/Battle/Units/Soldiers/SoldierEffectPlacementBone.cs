namespace GaleFront.Game.Battle.Units.Soldiers;

/// <summary>The places on a soldier's body where an effect can be put.</summary>
public enum SoldierEffectPlacementBone
{
    Head = 0,
    Base = 1,
    Body = 2,
    BarrelEnd = 3,
}
