using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The squad is on fire.</summary>
public sealed class BuffBurning(int damage, int duration, int _ID, IUnit unit)
    : BuffDamageOverTime(damage, duration, _ID, unit, SoldierEffectPlacementBone.Body, EffectType.SoldierBurning, "BuffFire");
