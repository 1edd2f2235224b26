/*
 * Keeps a unit's identity, its traits and its current state and fraction, and tells listeners when
 * one of the last two changes. Init reads the class from the soldier's definition and the traits
 * from the squad's card, then hooks up to the unit's events. From then on those events drive
 * SetUnitState and SetUnitFraction, until Deactivate unhooks them.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Who a unit is, from its soldier's definition and its card.</summary>
public sealed class ComponentInfoDefault(int sid, int squadSid) : UnitComponent, IComponentInfo
{
    public event Action<FractionType>? OnFractionChanged;
    public event Action<UnitStateType>? OnStateChanged;

    public int Sid => sid;
    public int SquadSid => squadSid;
    public int Id { get; private set; }
    public int Level { get; internal set; }
    public FractionType Fraction { get; private set; }
    public UnitStateType UnitState { get; private set; }
    public UnitClassType UnitClass { get; private set; }
    public PathfinderUnitType PathfinderType { get; private set; }
    public CellOccupationType CellOccupationType { get; private set; }
    public bool UseUnitsLimit { get; private set; }
    public bool CanBeSelected { get; private set; }
    public bool CanCapturePoints { get; private set; }
    public bool IsFireOnMove { get; private set; }
    public bool CanLanding { get; private set; }
    public bool IsDoSplashDamage { get; private set; }
    public bool InflameCell { get; private set; }
    public bool PoisonCell { get; private set; }
    public bool OccupyMultipleCells { get; private set; }

    public void Init(int id, FractionType fraction, int lvl)
    {
        Id = id;
        Level = lvl;
        Fraction = fraction;
        // Raises OnStateChanged if the state was not Idle before. Listeners then see the new Id,
        // Level and Fraction, but the traits below are not read yet.
        SetUnitState(UnitStateType.Idle);
        // Both sids must be in the storage, because a missing entry fails here or at the card with
        // a null reference.
        UnitClass = DataUtility.Storage.GetObjectBySid<DataSoldier>(sid)!.u_type;

        var card = DataUtility.Storage.GetObjectBySid<DataSquad>(squadSid)!;
        // A trait is on when its stat is above 0.
        bool Has(StatType stat) => card.GetStatValue(stat, DataCard.LocalPlayersLevel) > 0;
        IsFireOnMove = Has(StatType.FireOnMove);
        CanLanding = Has(StatType.Landing);
        InflameCell = Has(StatType.InflameCell);
        PoisonCell = Has(StatType.PoisonCell);
        IsDoSplashDamage = Has(StatType.Splash);
        OccupyMultipleCells = Has(StatType.OccupyMultipleCells);
        UseUnitsLimit = card.UseUnitsLimit;
        CellOccupationType = card.CellOccupation;
        CanBeSelected = card.CanBeSelected;
        CanCapturePoints = card.CanCapturePoints;
        PathfinderType = card.PathfinderType;

        unit.OnDeactivate += Deactivate;
        unit.OnFractionChange += OnChangeFraction;
        unit.OnDead += OnDead;
        unit.OnSetState += SetUnitState;
    }

    public void Deactivate()
    {
        unit.OnDeactivate -= Deactivate;
        unit.OnFractionChange -= OnChangeFraction;
        unit.OnDead -= OnDead;
        unit.OnSetState -= SetUnitState;
    }

    private void SetUnitState(UnitStateType state)
    {
        // Repeated orders raise nothing, and the property is set before the event, so handlers
        // read the new state.
        if (state != UnitState)
        {
            UnitState = state;
            OnStateChanged?.Invoke(state);
        }
    }

    private void SetUnitFraction(FractionType fraction)
    {
        if (fraction != Fraction)
        {
            Fraction = fraction;
            OnFractionChanged?.Invoke(fraction);
        }
    }

    private void OnChangeFraction(FractionType fraction)
    {
        SetUnitFraction(fraction);
        // ComponentAttackDefault ends its attack on the fraction change. Without this reset, a new
        // order to attack would match the old state, raise nothing and leave the squad silent.
        SetUnitState(UnitStateType.Idle);
    }

    private void OnDead(IUnit dead) => SetUnitState(UnitStateType.Death);
}
