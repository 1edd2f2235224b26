/*
 * Holds the target given through the unit's OnSetTarget and passes only real changes on through
 * OnTargetChanged.
 */
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.BigGun;

/// <summary>The big gun reaches everything and picks nothing by itself: it is told its target.</summary>
public sealed class ComponentTargetBigGun : UnitComponent, IComponentTarget
{
    public event Action<IUnit?>? OnTargetChanged;

    public IUnit? CurrentTarget { get; private set; }

    /// <summary>
    /// Read from the stats until it is above 0, then kept.
    /// </summary>
    public float AttackRadius => field > 0 ? field : field = unit.Stats.GetAttackRadius();

    public void Init()
    {
        CurrentTarget = null;
        unit.OnDeactivate += Deactivate;
        unit.OnSetTarget += SetTarget;
    }

    public bool CanReachUnit(IUnit checkUnit) => true;

    public bool CanDoDamage(IUnit checkUnit) => DataSoldier.GetDamageFactor(unit.Sid, checkUnit.Sid) > 0;

    public void Deactivate()
    {
        // Drops the listeners before the target is cleared, so teardown announces no change of
        // target.
        OnTargetChanged = null;
        CurrentTarget = null;
        unit.OnDeactivate -= Deactivate;
        unit.OnSetTarget -= SetTarget;
    }

    private void SetTarget(IUnit? target)
    {
        if (target != CurrentTarget)
        {
            // Stored before the event is raised, because ComponentAttackBigGun reads CurrentTarget
            // in its handler.
            CurrentTarget = target;
            OnTargetChanged?.Invoke(target);
        }
    }
}
