/*
 * Chooses whom a unit shoots at and announces each change through OnTargetChanged. Offline,
 * changes in occupation, new units and the unit's own state only schedule a look; Update performs
 * it some frames later, if the state still allows fighting. The look keeps a target that is still
 * in reach, or else draws one at random from the enemies that can be reached and hurt. SetTarget
 * lets the unit's OnSetTarget event name a target directly. Every change passes through the
 * CurrentTarget setter, which also moves the death handler from the old target to the new.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Picks a random enemy within reach and keeps him while he stays there. Online it follows the room server's choice.</summary>
public sealed class ComponentTargetDefault : UnitComponent, IComponentTarget
{
    /// <summary>A burst of changes on the map leads to one look, this many frames after the last of them.</summary>
    private const int RecheckDelayFrames = 2;

    private readonly List<IUnit> candidates = new(6);
    /// <summary>
    /// The frame on which the next look is due, or null when none is.
    /// </summary>
    private long? recheckFrame;

    public event Action<IUnit?>? OnTargetChanged;

    /// <summary>
    /// Read from the stats on first use and kept once positive. A range of 3 cells gives 3 *
    /// 1.7320508 + 0.01, about 5.21 world units.
    /// </summary>
    public float AttackRadius => field > 0 ? field : field = unit.Stats.GetAttackRadius();

    public IUnit? CurrentTarget
    {
        get;
        private set
        {
            // Setting the same target again raises no event and does not subscribe to its death a
            // second time.
            if (value == field)
            {
                return;
            }

            field?.OnDead -= OnCurrentTargetDead;
            field = value;
            field?.OnDead += OnCurrentTargetDead;
            OnTargetChanged?.Invoke(value);
        }
    }

    private bool MayFight => unit.Info.UnitState is UnitStateType.Idle or UnitStateType.Attack or UnitStateType.MoveAndAttack
        || unit.Info is { UnitState: UnitStateType.Move, IsFireOnMove: true };

    public void Init()
    {
        unit.OnDeactivate += Deactivate;
        unit.OnSetTarget += SetTarget;
        // Online, Init neither follows the map and the unit's state nor schedules a first look.
        if (!unit.IsOnline)
        {
            unit.Info.OnFractionChanged += OnFractionChanged;
            unit.Info.OnStateChanged += OnUnitStateChanged;
            unit.Pathfinder.OnCellFullOccupation += OnOccupationChanged;
            BattleCore.Instance.Units.OnCreateUnit += OnCreateUnit;
            UpdateTarget();
        }
    }

    /// <summary>Reach is measured between the cells that the two units hold, not between their bodies.</summary>
    public bool CanReachUnit(IUnit checkUnit) => checkUnit.Info.UnitState != UnitStateType.Death
        && Vector3.DistanceSquared(HeldCentre(checkUnit), HeldCentre(unit)) < AttackRadius * AttackRadius;

    public bool CanDoDamage(IUnit checkUnit) => DataSoldier.GetDamageFactor(unit.Sid, checkUnit.Sid) > 0;

    /// <summary>
    /// Removing a handler that was never added does nothing, so the online case needs no branch of
    /// its own. Clearing the target comes last and also releases its death handler.
    /// </summary>
    public void Deactivate()
    {
        recheckFrame = null;
        unit.OnDeactivate -= Deactivate;
        unit.OnSetTarget -= SetTarget;
        unit.Info.OnFractionChanged -= OnFractionChanged;
        unit.Info.OnStateChanged -= OnUnitStateChanged;
        unit.Pathfinder.OnCellFullOccupation -= OnOccupationChanged;
        BattleCore.Instance.Units.OnCreateUnit -= OnCreateUnit;
        CurrentTarget = null;
    }

    protected override void Update()
    {
        // A comparison with null is false, so nothing happens while no look is scheduled.
        if (Clock.Frame >= recheckFrame)
        {
            recheckFrame = null;
            if (MayFight)
            {
                FindRandomTarget();
            }
        }
    }

    private Vector3 HeldCentre(IUnit holder) => unit.Pathfinder.MapToGlobalPosition(holder.Move.CurrentOccupiePosition);

    /// <summary>
    /// Each call overwrites the frame before it: changes on frames 100 and 101 set 102 and then
    /// 103, and the one look runs on 103.
    /// </summary>
    private void UpdateTarget() => recheckFrame = Clock.Frame + RecheckDelayFrames;

    private void FindRandomTarget()
    {
        if (CurrentTarget is { } kept && CanReachUnit(kept))
        {
            // A target named while the unit was stunned or still gliding has not started an attack yet.
            if (unit.Info.UnitState == UnitStateType.Idle)
            {
                // Raised directly, since the setter stays silent when the value is unchanged.
                OnTargetChanged?.Invoke(kept);
            }

            return;
        }

        // Cleared before the search, so the unit is left without a target when no candidate turns
        // up.
        CurrentTarget = null;
        candidates.Clear();
        foreach (var other in BattleCore.Instance.Units.GetOtherUnits(unit.Info.Fraction))
        {
            if (CanReachUnit(other) && CanDoDamage(other))
            {
                candidates.Add(other);
            }
        }

        if (candidates.Count > 0)
        {
            CurrentTarget = Rng.Pick(candidates);
        }
    }

    private void SetTarget(IUnit? target)
    {
        // Null clears the target. A target out of reach or immune to this unit is ignored, and the
        // current one stays.
        if (target is null || (CanReachUnit(target) && CanDoDamage(target)))
        {
            CurrentTarget = target;
        }
    }

    private void OnOccupationChanged(int cell)
    {
        // The cell does not matter: a change anywhere on the map can bring an enemy into reach or
        // take the target out of it.
        if (MayFight)
        {
            UpdateTarget();
        }
    }

    /// <summary>A fortification, or a squad that lands on a held cell, appears without fully occupying anything.</summary>
    private void OnCreateUnit(IUnit created) => OnOccupationChanged(created.Move.CurrentOccupiePosition);

    private void OnUnitStateChanged(UnitStateType state)
    {
        switch (state)
        {
            case UnitStateType.Idle:
            // Must stand before the plain Move case below, which would otherwise drop the target
            // of a unit that fires on the move. States not listed leave the target as it is.
            case UnitStateType.Move when unit.Info.IsFireOnMove:
                UpdateTarget();
                break;
            case UnitStateType.Move or UnitStateType.Death or UnitStateType.Stun:
                CurrentTarget = null;
                break;
        }
    }

    private void OnFractionChanged(FractionType fraction) => CurrentTarget = null;

    private void OnCurrentTargetDead(IUnit dead)
    {
        CurrentTarget = null;
        UpdateTarget();
    }
}
