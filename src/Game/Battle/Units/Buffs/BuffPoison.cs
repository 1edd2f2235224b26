using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>The squad has breathed gas.</summary>
public sealed class BuffPoison(int damage, int duration, int _ID, IUnit unit)
    : BuffDamageOverTime(damage, duration, _ID, unit, SoldierEffectPlacementBone.Head, EffectType.SoldierPoisoned, "BuffPoison");
