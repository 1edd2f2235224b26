/*
 * Numbers the visual effects so that an EffectAssetItem can tie a kind to its template. Each value
 * is written out, so a member can be inserted or moved without shifting the numbers of the rest.
 */
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Net.Gateway;

namespace GaleFront.Game.Data.Assets;

/// <summary>The kinds of visual effect that a battle plays.</summary>
public enum EffectType
{
    /// <summary>
    /// At -1 this is not the type's default: a field or array element that nobody sets reads as
    /// Smoke, which is 0.
    /// </summary>
    NotDefined = -1,
    Smoke = 0,
    BaseDestroy_Stage_I = 1,
    BaseDestroy_Stage_II = 2,
    BigGunBulletExplosion = 3,
    TankBulletExplosion = 4,
    BombExplosion = 5,
    ArtilleryBulletExplosion = 6,
    PoisonCapsuleSpread = 7,
    CellPoisoned = 8,
    CellInFlame = 9,
    BaseDestructionStageExplosion = 10,
    SoldierPoisoned = 11,
    PoisonedIcon = 12,
    Heal = 13,
    HealIcon = 14,
    Shield = 15,
    MonarchBoost = 16,
    MonarchBoostStart = 17,
    MonarchBigBoost = 18,
    SoldierBurning = 19,
    BaseFinalExplosion = 20,
    BaseExplosion1 = 21,
    BaseExplosion2 = 22,
    BonusDropWarning = 23,
    DamageBoost = 24,
    SplashShield = 25,
    FullHeal = 26,
    SplashShieldBonusUse = 27,
    DamageBoostBonusUse = 28,
    HealthBoostBonusUse = 29,
    BaseFinalExplosion2 = 30,
    Explosion1 = 31,
    Explosion2 = 32,
    Explosion3 = 33,
    ArtilleryStrikeExplosion = 34,
}
