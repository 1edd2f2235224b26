/*
 * Passes damage and healing on to the side's base and answers with the base's soldier when aimed
 * at, while other orders go through the usual handling. JoinSide finds the base at the start of
 * Init, so the base must be set on the player before its parts are initialised.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Battle.Units.Soldiers;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Battle.Units;

/// <summary>One further cell of a base. Whatever hits or heals it, and whoever aims at it, reaches the base itself.</summary>
public sealed class UnitTowerPart : UnitStructure
{
    private IUnit rootTower = null!;

    public override SoldierCommponent? GetTargetSoldier() => rootTower.GetTargetSoldier();

    public override void OrderHandler(object? sender, OrderArgumentBase e)
    {
        if (e.orderType is MUnit.TakeDamage or MUnit.TakeHeal)
        {
            // Reported here because the base class is bypassed; the base then receives the order
            // with this part as its sender.
            BattleCore.Instance.Feed.ReportOrder(this, sender, e);
            rootTower.OrderHandler(this, e);
        }
        else
        {
            base.OrderHandler(sender, e);
        }
    }

    protected override bool Accepts(MUnit code) => !IsSquadOrder(code)
        && code is not (MUnit.Attack or MUnit.AttackEnd or MUnit.SetTarget or MUnit.SoldierDead or MUnit.Protect or MUnit.TakeFullHeal);

    protected override void JoinSide(Player player) =>
        rootTower = player.Base ?? throw new InvalidOperationException("A base must exist before its parts.");

    /// <summary>
    /// Duplicates are dropped and the first is kept: own cell 5, base cell 4 and parts 5 and 6 give
    /// 5, 4, 6.
    /// </summary>
    protected override List<int> Footprint(int ownCell, Player player) =>
        [.. player.BasePartPos.Prepend(player.BasePos).Prepend(ownCell).Distinct()];
}
