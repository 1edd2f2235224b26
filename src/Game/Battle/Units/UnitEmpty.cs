/*
 * Sets up a unit that counts as offline whatever the battle is, stands on its start cell and
 * ignores the final one. Orders pass through the base class, which turns them into events. Its
 * health does not decide its life: it does not subscribe IsDead to health changes, so a Dead order
 * is what ends it.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Battle.View.Pools;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Battle.Units;

/// <summary>A bare unit without soldiers: it holds one cell until it is told to die.</summary>
[TypeForPool(PoolObjectType.Unit)]
public sealed class UnitEmpty : UnitBase
{
    public override IComponentCellEffect CellEffect => throw new NotSupportedException("An empty unit has no cell effect.");

    public override void Init(int id, FractionType fraction, int lvl, int startCell, int finalCell)
    {
        BeginLife(isOnline: false);
        Info.Init(id, fraction, lvl);
        Stats.Init();
        Viewer.Init();
        Health.Init();
        Target.Init();
        Attack.Init();
        Move.Init(startCell, null);
        RaiseCreated();
    }

    public override SoldierCommponent GetTargetSoldier() => throw new NotSupportedException("An empty unit has no soldier.");

    /// <summary>
    /// Besides the squad orders, attacking, protecting and full healing are refused; a Dead order
    /// must stay accepted, or the unit could not be removed by an order.
    /// </summary>
    protected override bool Accepts(MUnit code) => !IsSquadOrder(code) && code is not (MUnit.Attack or MUnit.Protect or MUnit.TakeFullHeal);

    protected override void CarryOut(object? sender, OrderArgumentBase e)
    {
        if (e.orderType == MUnit.SoldierDead)
        {
            GetTargetSoldier().SetHP(0);
        }

        base.CarryOut(sender, e);
    }
}
