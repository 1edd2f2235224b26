namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The ids of the fixed buff kinds, as the room server also names them.</summary>
public enum BuffType
{
    Poison = 0,
    Burn = 1,
    ReloadBoost = 2,
    DamageBoost = 3,
    HealthBoost = 4,
    SplashShield = 5,
}
