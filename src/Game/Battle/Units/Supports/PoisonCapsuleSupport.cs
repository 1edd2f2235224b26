/*
 * Plays the sound and the spreading gas online and offline, but only offline lays poison on each
 * cell of the area, with the support's sid and level.
 */
using GaleFront.Game.Battle.Units.CellEffects;
using GaleFront.Game.Battle.View.Effects;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Fills the cells of an area with gas.</summary>
public sealed class PoisonCapsuleSupport : SupportObject
{
    protected override void Strike()
    {
        PlayEffect();
        EffectObject.PlayAt(EffectType.PoisonCapsuleSpread, Node.Position);
        if (!IsOnline)
        {
            GetDamagePoints(Point).ForEach(cell => new CellPoisoned(cell, Sid, EffectLevel).Lay());
        }
    }
}
