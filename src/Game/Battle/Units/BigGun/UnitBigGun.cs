/*
 * Wires the big gun's components into one unit and drives them from the battle's update list. A
 * new target makes the unit ask for the Attack state, and a lost one for Idle;
 * ComponentAttackBigGun listens for the state and fires from the unit's update action. Init and
 * Deactivate must pair up, since Init adds listeners that Deactivate removes.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Pools;
using GaleFront.Game.Battle.View.Structures;
using GaleFront.Game.Core.Diagnostics;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Battle.Units.BigGun;

/// <summary>The gun that shells a base for whoever holds the most spots. It never moves or dies, and its soldier lives in its view.</summary>
[TypeForPool(PoolObjectType.Unit)]
public sealed class UnitBigGun : UnitBase, IUpdateComponent
{
    public SoldierCommponent Gun { get; private set; } = null!;

    public Node DefaultTarget => View.DefaultTarget;

    public override IComponentCellEffect? CellEffect
    {
        get
        {
            TWDebug.Log("IComponentCellEffect is not implemented");
            return null;
        }
    }

    private static BigGunViewInstance View => BigGunViewInstance.Instance ?? throw new InvalidOperationException("The big gun has no view.");

    public override void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell)
    {
        BeginLife(BattleCore.Instance.IsOnline);
        Info.Init(id, fraction, lvl);
        Stats.Init();
        // Needs Info and Stats to be set up: Gun.Init starts the reload clock from the reload stat
        // and the current fraction.
        SoldierInit();
        Viewer.Init();
        Health.Init();
        Target.Init();
        Attack.Init();
        Move.Init(startCell, null);
        BattleCore.Instance.AddUpdateListener(this);
        BattleCore.Instance.OnBattleEnd += Deactivate;
        // Hooked after Attack.Init, so the attack component has chosen its soldier before the new
        // state is asked for.
        Target.OnTargetChanged += OnTargetChanged;
        Info.OnFractionChanged += TakeHoldersLevel;
        RaiseCreated();
    }

    public void OnUpdate() => RaiseUpdateAction();

    public override SoldierCommponent GetTargetSoldier() => Gun;

    public override void Deactivate()
    {
        BattleCore.Instance.RemoveUpdateListener(this);
        BattleCore.Instance.OnBattleEnd -= Deactivate;
        Target.OnTargetChanged -= OnTargetChanged;
        Info.OnFractionChanged -= TakeHoldersLevel;
        base.Deactivate();
    }

    /// <summary>
    /// Squad orders and the four codes named here are refused, and other codes are accepted.
    /// </summary>
    protected override bool Accepts(MUnit code) =>
        !IsSquadOrder(code) && code is not (MUnit.Dead or MUnit.SoldierDead or MUnit.Protect or MUnit.TakeFullHeal);

    private void SoldierInit()
    {
        Gun = View.SolderComponent;
        // The gun comes from the view, and is initialised only while the unit's soldier list is
        // empty.
        if (Soldiers.Count == 0)
        {
            Soldiers = [Gun];
            Gun.Init(this, 0);
        }
    }

    /// <summary>A new player level promises a stronger gun, so the gun fights at the level of whoever holds it.</summary>
    private void TakeHoldersLevel(FractionType holder)
    {
        // A holder without a player leaves the level as it was; a player of level 7 makes it 7.
        if (BattleCore.Instance.GetPlayer(holder) is { } player)
        {
            Require<ComponentInfoDefault>().Level = player.playerLevel;
        }
    }

    private void OnTargetChanged(IUnit? target) => RaiseSetState(target is null ? UnitStateType.Idle : UnitStateType.Attack);
}
