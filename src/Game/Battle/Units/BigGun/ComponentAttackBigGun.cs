/*
 * Turns a change of target into a soldier to aim at and a delay for the damage, and a change of
 * state into firing on each update. Init and Deactivate hook and unhook the same events on the
 * unit, its target and its info, so they must be called in pairs. Online, the state still sets
 * IsAttack, but UpdateAttack is not hooked and OnAttack stays silent.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Soldiers;

namespace GaleFront.Game.Battle.Units.BigGun;

/// <summary>Aims the big gun at its target's soldier and, offline, fires it whenever it is loaded and has turned.</summary>
public sealed class ComponentAttackBigGun : UnitComponent, IComponentAttack
{
    private Vector3 ViewPosition;
    private float delayForBulletDoDamage;
    private SoldierCommponent? targetSoldier;

    public event Action<SoldierCommponent, float>? OnAttack;
    public event Action<SoldierCommponent?>? OnPrepareOrder;

    public bool IsAttack { get; private set; }

    public SoldierComponentBigGun? BigGunSoldier => unit.Soldiers is [SoldierComponentBigGun gun, ..] ? gun : null;

    public void Init()
    {
        ViewPosition = unit.Pathfinder.MapToGlobalPosition(BattleCore.Instance.Spots.BigGunViewPosition);
        unit.OnDeactivate += Deactivate;
        unit.OnAttackEnd += EndAttack;
        unit.Target.OnTargetChanged += OnTargetChanged;
        unit.Info.OnStateChanged += OnStateChanged;
    }

    public void Deactivate()
    {
        EndAttack();
        unit.OnDeactivate -= Deactivate;
        unit.OnAttackEnd -= EndAttack;
        unit.Target.OnTargetChanged -= OnTargetChanged;
        unit.Info.OnStateChanged -= OnStateChanged;
        targetSoldier?.OnDead -= SetNewTargetSoldier;
    }

    private void OnTargetChanged(IUnit? target)
    {
        if (target is not null)
        {
            // Fixed when the target changes, not per shot: a distance of 30 at speed 15 gives 2.
            delayForBulletDoDamage = Vector3.Distance(ViewPosition, target.UnitTransform.Position) / unit.Stats.GetBulletSpeed();
        }

        SetNewTargetSoldier(null);
    }

    /// <summary>
    /// Also handles OnDead of the current soldier, so a death leads straight to another choice. The
    /// old hook is dropped first, or soldiers aimed at earlier could still call back.
    /// </summary>
    private void SetNewTargetSoldier(SoldierCommponent? deadSoldier)
    {
        targetSoldier?.OnDead -= SetNewTargetSoldier;
        targetSoldier = unit.Target.CurrentTarget?.GetTargetSoldier();
        targetSoldier?.OnDead += SetNewTargetSoldier;
        OnPrepareOrder?.Invoke(targetSoldier);
    }

    private void OnStateChanged(UnitStateType state)
    {
        // Unhooks before the hook may be added again, or a repeated Attack state would run
        // UpdateAttack twice per update. It also clears IsAttack, so it has to come before the
        // next line.
        EndAttack();
        IsAttack = state == UnitStateType.Attack;
        if (IsAttack && !unit.IsOnline)
        {
            unit.OnUpdateAction += UpdateAttack;
        }
    }

    private void EndAttack()
    {
        IsAttack = false;
        unit.OnUpdateAction -= UpdateAttack;
    }

    private void UpdateAttack()
    {
        if (BigGunSoldier is { IsReady: true } && targetSoldier is { IsLive: true })
        {
            OnAttack?.Invoke(targetSoldier, delayForBulletDoDamage);
        }
    }
}
