/*
 * Strikes in repeated turns: Strike only starts a routine and returns to the base class. Each turn
 * replays the sound and particles and, offline, shocks what stands near the area's cells. After
 * the last turn the routine waits once more and returns the support to its pool, unless the base
 * class's removal timer does so first, which ends the routine.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Strikes an area several times, hurting and stunning friend and foe near its cells. Its times are in seconds.</summary>
public sealed class ElectricShockOrder : SupportObject
{
    protected override void Strike() => StartRoutine(Turns());

    private IEnumerator<Wait> Turns()
    {
        var electricParticles = CastObject?.GetAllInChildren<ParticleEmitter>() ?? [];
        for (var currentTurn = 1; ; currentTurn++)
        {
            PlayEffect();
            electricParticles.ForEach(particles => particles.Play());
            if (!IsOnline)
            {
                DamageUnits();
            }

            // Checked after the strike, so even a count of 0 gives one turn. A count of 3 with a
            // reload of 2 strikes at about 0, 2 and 4 seconds.
            if (currentTurn >= (int)Data.GetSkill(StatType.LoopCount))
            {
                break;
            }

            yield return Wait.Seconds(Data.GetSkill(StatType.ReloadTime));
        }

        yield return Wait.Seconds(Data.GetSkill(StatType.Duration));
        Remove();
    }

    private void DamageUnits()
    {
        var candidates = BattleCore.Instance.Units.GetUnits(withBase: true);
        candidates.RemoveAll(unit => unit.Sid == UnitsController.BASEPARTSID);
        foreach (var centre in GetDamagePoints(Point).Select(Pathfinder.MapToGlobalPosition))
        {
            // A unit within reach of two cells is shocked twice in a turn. Its state is read anew
            // for each cell, as an earlier hit may have killed it.
            foreach (var unit in candidates)
            {
                if (unit.Info.UnitState != UnitStateType.Death && Vector3.Distance(unit.UnitTransform.Position, centre) < Pathfinder.Map.CaseSize)
                {
                    Shock(unit);
                }
            }
        }
    }

    private void Shock(IUnit unit)
    {
        if (DataSupport.GetDamageFactor(Sid, unit.Sid) is var factor and > 0)
        {
            unit.OrderHandler(this, new OnTakeDamageArguments((int)(Strength(StatType.Damage) * factor), true));
        }

        // The stun does not depend on the factor: a unit that takes no damage still gets it.
        unit.OrderHandler(this, new OnAddBuffArguments(new BuffElectricShock(Sid, (int)Data.GetSkill(StatType.Duration), unit)));
    }
}
