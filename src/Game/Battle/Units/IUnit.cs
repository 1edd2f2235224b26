using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units;

/// <summary>
/// Anything that fights on the map. Nothing changes a unit directly: an order goes to <see cref="OrderHandler"/>, which raises
/// the matching event, and the unit's components do the work.
/// </summary>
[TypeForPool(PoolObjectType.Unit)]
public interface IUnit : IPooledObject, IDeactivatable
{
    event Action<IUnit>? OnCreated;
    event Action<IUnit>? OnDead;
    event Action<IUnit>? OnChaseTargetReached;
    event Action<FractionType>? OnFractionChange;
    event Action<int>? OnSetHealth;
    event Action<int, bool>? OnTakeDamage;
    event Action<int, bool>? OnTakeHeal;
    event Action? OnTakeFullHeal;
    event Action<float>? OnHealthBoost;
    event Action? OnSplashShieldReceived;
    event Action<IUnit?>? OnSetTarget;
    event Action? OnAttackEnd;
    event Action<UnitStateType>? OnSetState;
    event Action? OnMoveEnd;
    event Action<int>? OnTeleport;
    event Action<float>? OnAttack;
    event Action<SoldierCommponent>? OnSoldierDead;
    event Action<int, int, int>? OnTakeMoveOrder;
    event Action? OnDeactivate;
    event Action<List<Vector3>>? OnMovePathChanged;
    event Action? OnStartDrag;
    event Action<int>? OnDrag;
    event Action<List<Vector3>>? OnEndDrag;
    event Action<Vector3>? OnSetMoveTo;
    event Action<int>? OnMoveOrder;
    event Action<Vector3, Vector3, IUnit?>? OnMoveOrderOnline;
    event Action<float>? OnStartDecay;
    event Action<IUnit?>? OnSetProtector;
    event Action<IUnit?>? OnProtectOtherUnit;
    event Action<IBuff>? OnAddBuff;
    event Action<int>? OnCellOccupying;
    event Action<IEffectsPlacer?, SoldierEffectPlacementBone, EffectType>? OnPlaceEffectsOnSoldiers;
    event Action<int, float, bool>? OnChangeUnitBuffs;
    event Action? OnUpdateAction;

    Node UnitTransform { get; }

    IPathfinder Pathfinder { get; }
    IComponentInfo Info { get; }
    IComponentViewer Viewer { get; }
    IComponentStats Stats { get; }
    IComponentHealth Health { get; }
    IComponentBuff Buff { get; }
    IComponentCellEffect? CellEffect { get; }
    IComponentMove Move { get; }
    IComponentTarget Target { get; }
    IComponentAttack Attack { get; }
    IReadOnlyList<SoldierCommponent> Soldiers { get; }
    bool IsOnline { get; }

    /// <summary>Starts a new life of a unit just taken from its pool. Once built, it goes to <paramref name="finalCell"/>.</summary>
    void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell);

    /// <summary>Carries out an order; all its effects are complete when the call returns.</summary>
    void OrderHandler(object? sender, OrderArgumentBase e);

    /// <summary>The soldier that takes the next single-target hit.</summary>
    SoldierCommponent? GetTargetSoldier();
}
