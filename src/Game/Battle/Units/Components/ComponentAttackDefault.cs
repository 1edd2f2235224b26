/*
 * Runs a squad's fire from events that Init hooks up. A change of state starts or ends the attack,
 * and a change of target picks the soldier to aim at. Offline, UpdateAttack then runs on the
 * unit's update and raises OnAttack; online the state only sets IsAttack, and no update is hooked
 * up here. Deactivate ends the attack and takes the handlers off again.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Aims a squad at its target's weakest soldier and, offline, has all of it fire as soon as one soldier is ready.</summary>
public sealed class ComponentAttackDefault : UnitComponent, IComponentAttack
{
    private int bulletSpeed;
    private SoldierCommponent? targetSoldier;

    public event Action<SoldierCommponent, float>? OnAttack;
    public event Action<SoldierCommponent?>? OnPrepareOrder;

    public bool IsAttack { get; private set; }

    public void Init()
    {
        bulletSpeed = unit.Stats.GetBulletSpeed();
        unit.OnDeactivate += Deactivate;
        unit.OnAttackEnd += EndAttack;
        unit.Target.OnTargetChanged += OnTargetChanged;
        unit.Info.OnFractionChanged += OnFractionChanged;
        unit.Info.OnStateChanged += OnUnitStateChanged;
    }

    public void Deactivate()
    {
        EndAttack();
        unit.OnDeactivate -= Deactivate;
        unit.OnAttackEnd -= EndAttack;
        unit.Target.OnTargetChanged -= OnTargetChanged;
        unit.Info.OnFractionChanged -= OnFractionChanged;
        unit.Info.OnStateChanged -= OnUnitStateChanged;
    }

    private void OnUnitStateChanged(UnitStateType state)
    {
        if (state is not (UnitStateType.Attack or UnitStateType.MoveAndAttack))
        {
            EndAttack();
        }
        else if (!IsAttack)
        {
            // Set before the update handler is added, so that going from Attack to MoveAndAttack
            // does not add it twice and fire two times per update.
            IsAttack = true;
            if (!unit.IsOnline)
            {
                unit.OnUpdateAction += UpdateAttack;
            }
        }
    }

    private void EndAttack()
    {
        IsAttack = false;
        unit.OnUpdateAction -= UpdateAttack;
        targetSoldier?.OnDead -= SetNewTargetSoldier;
    }

    private void OnFractionChanged(FractionType fraction) => EndAttack();

    private void OnTargetChanged(IUnit? target) => SetNewTargetSoldier(null);

    private void SetNewTargetSoldier(SoldierCommponent? deadSoldier)
    {
        deadSoldier?.OnDead -= SetNewTargetSoldier;
        // A target without soldiers gives null, which leaves UpdateAttack idle until a later
        // change of target.
        targetSoldier = unit.Target.CurrentTarget is { Soldiers.Count: > 0 } target ? target.GetTargetSoldier() : null;
        if (targetSoldier is not null)
        {
            targetSoldier.OnDead += SetNewTargetSoldier;
            OnPrepareOrder?.Invoke(targetSoldier);
        }
    }

    private void UpdateAttack()
    {
        if (targetSoldier is { IsLive: true } && unit.Target.CurrentTarget is { } target && IsAnySoldierReady())
        {
            // The second argument is the bullet's flight time: a distance of 6 at a bullet speed
            // of 4 gives 1.5.
            OnAttack?.Invoke(targetSoldier, Vector3.Distance(Node.Position, target.UnitTransform.Position) / bulletSpeed);
        }
    }

    private bool IsAnySoldierReady()
    {
        var soldiers = unit.Soldiers;
        for (var i = 0; i < soldiers.Count; i++)
        {
            if (soldiers[i].IsReady)
            {
                return true;
            }
        }

        return false;
    }
}
