/*
 * Carries out the shared life of burning and poison, which pass in their bone, effect and sound
 * group. The start shows effects and sound, each tick lowers the countdown and offline orders
 * damage, and the end releases both.
 */
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Buffs;

/// <summary>Hurts every soldier once a second. Online it only shows: the room server deals the damage.</summary>
public abstract class BuffDamageOverTime(
    int damage, int duration, int id, IUnit unit, SoldierEffectPlacementBone bone, EffectType effect, string soundGroup)
    : BuffWithEffects(unit, id, duration, damage)
{
    public override void StartEffect()
    {
        PlaceEffects(bone, effect);
        ProlongEffects();
        SoundUtils.PlaySfxAtTransform(soundGroup, Unit.UnitTransform, 0);
    }

    public override void TimeEffect()
    {
        base.TimeEffect();
        // A squad may die while the buff still runs, so its state is read anew on each tick.
        if (!online && Unit.Info.UnitState != UnitStateType.Death)
        {
            Order(new OnTakeDamageArguments((int)BuffValue, true));
        }
    }

    public override void Refresh()
    {
        base.Refresh();
        // The effects have a duration of their own, so restarting the countdown alone would not
        // lengthen them.
        ProlongEffects();
    }

    public override void EndEffect()
    {
        ReleaseEffects();
        SoundUtils.StopSoundGroupOfTransform(Unit.UnitTransform, soundGroup);
    }
}
