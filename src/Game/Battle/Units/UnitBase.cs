/*
 * Turns orders into events: OrderHandler filters an order by its code, reports it to the battle's
 * feed and hands it to CarryOut, which raises the event that fits, so the subscribers do the
 * actual work. Components are looked up on the unit's node when first asked for and then kept. A
 * subclass calls BeginLife at the start of Init and RaiseCreated once its components are ready.
 * Death goes through Dead, which raises OnDead and then calls Deactivate. Units are pooled, so
 * whatever a subclass subscribes to during Init has to be unsubscribed in Deactivate.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Assets;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Battle.Units;

/// <summary>What every kind of unit shares: its components, its events and the turning of orders into those events.</summary>
public abstract class UnitBase : Component, IUnit
{
    /// <summary>Colliders, formations and anchors are measured in units of which this many make one world unit.</summary>
    public const float LocalUnitsPerWorldUnit = 33;

    /// <summary>
    /// These are filled on first use by the properties below and not looked up again, so a
    /// component swapped on the node later would go unnoticed here.
    /// </summary>
    private IComponentInfo? info;
    private IComponentStats? state;
    private IComponentHealth? healh;
    private IComponentBuff? buff;
    private IComponentCellEffect? cellEffect;
    private IComponentViewer? viewer;
    private IComponentMove? move;
    private IComponentTarget? target;
    private IComponentAttack? attack;

    public event Action<IUnit>? OnCreated;
    public event Action<IUnit>? OnDead;
    public event Action<IUnit>? OnChaseTargetReached;
    public event Action<FractionType>? OnFractionChange;
    public event Action<int>? OnSetHealth;
    public event Action<int, bool>? OnTakeDamage;
    public event Action<int, bool>? OnTakeHeal;
    public event Action? OnTakeFullHeal;
    public event Action<float>? OnHealthBoost;
    public event Action? OnSplashShieldReceived;
    public event Action<IUnit?>? OnSetTarget;
    public event Action? OnAttackEnd;
    public event Action<UnitStateType>? OnSetState;
    public event Action<int>? OnTeleport;
    public event Action<float>? OnAttack;
    public event Action<SoldierCommponent>? OnSoldierDead;
    public event Action? OnDeactivate;
    public event Action<List<Vector3>>? OnMovePathChanged;
    public event Action? OnStartDrag;
    public event Action<int>? OnDrag;
    public event Action<List<Vector3>>? OnEndDrag;
    public event Action<Vector3>? OnSetMoveTo;
    public event Action<int>? OnMoveOrder;
    public event Action<Vector3, Vector3, IUnit?>? OnMoveOrderOnline;
    public event Action<float>? OnStartDecay;
    public event Action<IUnit?>? OnSetProtector;
    public event Action<IUnit?>? OnProtectOtherUnit;
    public event Action<IBuff>? OnAddBuff;
    public event Action<int>? OnCellOccupying;
    public event Action<IEffectsPlacer?, SoldierEffectPlacementBone, EffectType>? OnPlaceEffectsOnSoldiers;
    public event Action<int, float, bool>? OnChangeUnitBuffs;
    public event Action? OnUpdateAction;

    // No unit raises these two, so their subscribers need not be kept.
    public event Action? OnMoveEnd { add { } remove { } }
    public event Action<int, int, int>? OnTakeMoveOrder { add { } remove { } }

    public Node UnitTransform => Node;
    /// <summary>
    /// Null until BeginLife takes it from the current battle, so it must not be read earlier.
    /// </summary>
    public IPathfinder Pathfinder { get; protected set; } = null!;
    public IComponentInfo Info => info ??= Required<IComponentInfo>();
    public IComponentViewer Viewer => viewer ??= Required<IComponentViewer>();
    public IComponentStats Stats => state ??= Required<IComponentStats>();
    public IComponentHealth Health => healh ??= Required<IComponentHealth>();
    public IComponentBuff Buff => buff ??= Required<IComponentBuff>();
    /// <summary>
    /// Unlike the required components, a missing cell effect is added on the spot, so merely
    /// reading this property can change the node.
    /// </summary>
    public virtual IComponentCellEffect? CellEffect => cellEffect ??= Get<IComponentCellEffect>() ?? Node.Add<ComponentCellEffect>();
    public IComponentMove Move => move ??= Required<IComponentMove>();
    public IComponentTarget Target => target ??= Required<IComponentTarget>();
    public IComponentAttack Attack => attack ??= Required<IComponentAttack>();
    public IReadOnlyList<SoldierCommponent> Soldiers { get; protected set; } = [];
    public bool IsOnline { get; private set; }
    public int Sid => Info.Sid;
    public PoolObjectType PoolObjectType => PoolObjectType.Unit;
    /// <summary>
    /// Set by Dead and cleared by BeginLife, so it stays true while a dead unit waits to be used
    /// again.
    /// </summary>
    public bool isDead { get; private set; }

    public abstract void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell);

    public abstract SoldierCommponent? GetTargetSoldier();

    /// <summary>
    /// Both bounds are exclusive and compare the numeric values of the codes, so the order of the
    /// members of MUnit matters. Create, Stop, and BumpCantAttackSign with everything above it are
    /// dropped here, as is whatever the subclass refuses, without an error or a report.
    /// </summary>
    public virtual void OrderHandler(object? sender, OrderArgumentBase e)
    {
        if (e.orderType is > MUnit.Create and < MUnit.BumpCantAttackSign and not MUnit.Stop && Accepts(e.orderType))
        {
            // Reporting comes first because carrying out the order may kill and deactivate the
            // unit.
            BattleCore.Instance.Feed.ReportOrder(this, sender, e);
            CarryOut(sender, e);
        }
    }

    /// <summary>
    /// An override removes its own subscriptions and then calls this. It runs at the end of Dead,
    /// but a squad also calls it when the battle ends, so OnDeactivate can come without OnDead.
    /// </summary>
    public virtual void Deactivate()
    {
        StopAllRoutines();
        OnDeactivate?.Invoke();
    }

    /// <summary>
    /// Popping and pushing only switch the node on and off; the state of the previous life is reset
    /// in Init.
    /// </summary>
    public void OnPop() => Node.SetActive(true);

    public void OnPush() => Node.SetActive(false);

    /// <summary>Whether the order is one that only a squad's soldiers, buffs and selection can answer.</summary>
    protected static bool IsSquadOrder(MUnit code) => code is MUnit.Drag or MUnit.PlaceEffectOnSoldiers or MUnit.ChangeUnitStats
        or MUnit.ReinitDeadSoldiers or MUnit.HealthBoost or MUnit.SplashShieldReceive;

    /// <summary>
    /// Asked after the range check in OrderHandler; false means the order is neither reported nor
    /// carried out there.
    /// </summary>
    protected abstract bool Accepts(MUnit code);

    /// <summary>
    /// Most orders are told apart by the type of their arguments; AttackEnd, StartDrag and Dead are
    /// told by their code. Apart from Dead, the cases only raise events: a damage order of 5 raises
    /// OnTakeDamage with 5 and leaves the health to the subscribers. An order that matches no case
    /// does nothing.
    /// </summary>
    protected virtual void CarryOut(object? sender, OrderArgumentBase e)
    {
        switch (e)
        {
            case OnTakeDamageArguments order: OnTakeDamage?.Invoke(order.damageValue, order.isSplashDamage); break;
            case OnTakeHealArguments order: OnTakeHeal?.Invoke(order.healValue, order.isSplashHeal); break;
            case OnSetHealthArguments order: OnSetHealth?.Invoke(order.health); break;
            case OnMoveToCellArguments order: OnMoveOrder?.Invoke(order.finalCell); break;
            case OnAttackArguments order: OnAttack?.Invoke(order.delayForDoDamage); break;
            case OnSetTargetArguments order: OnSetTarget?.Invoke(order.targetUnit); break;
            case OnChangeFractionArguments order: OnFractionChange?.Invoke(order.fraction); break;
            case OnSetStateArguments order: OnSetState?.Invoke(order.state); break;
            case OnAddBuffArguments order: OnAddBuff?.Invoke(order.buff); break;
            case OnTeleportArguments order: OnTeleport?.Invoke(order.finalCell); break;
            case OnDecayStartArguments order: OnStartDecay?.Invoke(order.lifetime); break;
            case OnDragArguments order: OnDrag?.Invoke(order.finalCell); break;
            case OnEndDragArguments order: OnEndDrag?.Invoke(order.drawPath); break;
            case OnSetProtectorArguments order: OnSetProtector?.Invoke(order.protectorUnit); break;
            case OnProtectUnitArguments order: OnProtectOtherUnit?.Invoke(order.protectedUnit); break;
            case OnCellOccupyingArguments order: OnCellOccupying?.Invoke(order.occupyCell); break;
            case OnChangeUnitBuffsArguments order: OnChangeUnitBuffs?.Invoke(order.stat, order.buffChange, order.relativeBuff); break;
            case OnHealthBoostArguments order: OnHealthBoost?.Invoke(order.healthBoostAmount); break;
            case OnTakeFullHealArguments: OnTakeFullHeal?.Invoke(); break;
            case OnApplySplashShieldArguments: OnSplashShieldReceived?.Invoke(); break;
            case { orderType: MUnit.AttackEnd }: OnAttackEnd?.Invoke(); break;
            case { orderType: MUnit.StartDrag }: OnStartDrag?.Invoke(); break;
            case { orderType: MUnit.Dead }: Dead(); break;
            // One order raises two events, the path first, so it is already known when the move
            // itself is announced.
            case OnMoveToPositionArguments order:
                OnMovePathChanged?.Invoke(order.pathPoints);
                OnMoveOrderOnline?.Invoke(order.currentPosition, order.moveToPosition, order.chaseTarget);
                break;
            // A sender that is not an effects placer becomes null, which the event allows.
            case OnEffectsPlacedOnSoldiers order:
                OnPlaceEffectsOnSoldiers?.Invoke(sender as IEffectsPlacer, order.placementBone, order.effectType);
                break;
        }
    }

    /// <summary>Whether the unit's health decides its life, and so is told to reach 0 when the unit dies on an order.</summary>
    protected virtual bool LivesByHealth => false;

    /// <summary>
    /// Has to run first in Init: with isDead left over from the previous life, Dead would return at
    /// once and the unit could not die.
    /// </summary>
    protected void BeginLife(bool isOnline)
    {
        isDead = false;
        IsOnline = isOnline;
        Pathfinder = BattleCore.Instance.PathfinderManager.Pathfinder;
    }

    /// <summary>
    /// Returns no answer, despite its name: it is a handler for health changes that kills the unit
    /// below 1. At 1 the unit lives on; 0 or a negative value leads to Dead.
    /// </summary>
    protected void IsDead(int currentHealth)
    {
        if (currentHealth < 1)
        {
            Dead();
        }
    }

    /// <summary>
    /// C# lets only the declaring class raise an event, so subclasses go through this and the
    /// methods below.
    /// </summary>
    protected void RaiseCreated() => OnCreated?.Invoke(this);

    protected void RaiseUpdateAction() => OnUpdateAction?.Invoke();

    protected void RaiseSetState(UnitStateType newState) => OnSetState?.Invoke(newState);

    protected void RaiseAttackEnd() => OnAttackEnd?.Invoke();

    protected void RaiseSetMoveTo(Vector3 point) => OnSetMoveTo?.Invoke(point);

    protected void RaiseMovePathChanged(List<Vector3> path) => OnMovePathChanged?.Invoke(path);

    protected void RaiseSoldierDead(SoldierCommponent soldier) => OnSoldierDead?.Invoke(soldier);

    /// <summary>
    /// The unit that was chased becomes the target, after the arrival has been announced.
    /// </summary>
    protected void ChaseTargetReached(IUnit reached)
    {
        OnChaseTargetReached?.Invoke(reached);
        OnSetTarget?.Invoke(reached);
    }

    private void Dead()
    {
        // Online, zeroing the health below reports the death a second time.
        if (isDead)
        {
            return;
        }

        // Must be set before any event is raised, since a handler may lead back into this method
        // and OnDead would then be raised twice.
        isDead = true;
        if (LivesByHealth)
        {
            OnSetHealth?.Invoke(0);
        }

        // OnDead goes out before Deactivate, so its subscribers still meet a unit that has its
        // subscriptions and routines.
        OnDead?.Invoke(this);
        Deactivate();
    }

    /// <summary>
    /// A missing component shows up here when it is first used, not when the unit is created.
    /// </summary>
    private T Required<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"The unit {Node.Name} has no {typeof(T).Name}.");
}
