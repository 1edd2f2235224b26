/*
 * Ties the life of a base to its health: JoinSide subscribes IsDead before the components are
 * initialised, and Deactivate removes it so that a later life does not subscribe twice. Squad
 * orders, attacks and soldier deaths are refused, and so is every order after the battle ends.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Units.Soldiers;
using static GaleFront.Game.Net.Realtime.MessageType;

namespace GaleFront.Game.Battle.Units;

/// <summary>A side's base. It carries the only health that decides the battle.</summary>
public sealed class UnitTower : UnitStructure
{
    protected override bool LivesByHealth => true;

    public override SoldierCommponent GetTargetSoldier() => soldier;

    public override void Deactivate()
    {
        Health.OnHealthChanged -= IsDead;
        base.Deactivate();
    }

    protected override bool Accepts(MUnit code) =>
        !BattleCore.Instance.isBattleEnd && !IsSquadOrder(code) && code is not (MUnit.Attack or MUnit.SoldierDead);

    protected override void JoinSide(Player player) => Health.OnHealthChanged += IsDead;

    protected override List<int> Footprint(int ownCell, Player player) => [ownCell, .. player.BasePartPos];
}
