/*
 * Checks that units in an online battle act on orders and messages and decide nothing themselves.
 * RunOnline connects a scripted room, loads the small map and hands over a Skirmish, with the room
 * for tests that deliver raw messages. Most tests first let time pass or cause something that
 * would change a unit offline, and assert that nothing happened. Then they give the order and
 * check its effect.
 */
using GaleFront.Game.Tests.Net;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

/// <summary>The test plays the room server's part by handing the units their orders.</summary>
public class OnlineUnitTests
{
    [Fact]
    public Task Units_walk_and_fire_as_they_are_told_and_nothing_deals_damage_by_itself() => RunOnline(battle =>
    {
        var (squad, enemy) = (battle.Put(Red, Riflemen, Cell(5, 3)), battle.Put(Blue, Riflemen, Cell(7, 3)));
        var shots = 0;
        squad.Soldiers.ToList().ForEach(soldier => soldier.OnShot += _ => shots++);
        battle.Game.Pass(1);
        // The two squads stand within range of each other, yet after a second neither side's
        // presence has given the squad a target: that takes an order.
        Assert.Null(squad.Target.CurrentTarget);

        squad.Order(new OnSetTargetArguments(enemy));
        squad.Order(new OnAttackArguments(0.2f));
        enemy.Give(new BuffBurning(10, 3, (int)BuffType.Burn, enemy));
        foreach (var support in new[] { 50, 51, 52 })
        {
            battle.Core.CreateSupport(Red, support, Cell(7, 3), 0);
        }

        battle.Game.Pass(5);
        // One attack order is worth one shot from each of the five soldiers, even over five
        // seconds. Neither those shots, the burning nor the three supports may touch the enemy's
        // 500.
        Assert.Equal((5, 500), (shots, enemy.Health.CurrentHealth));

        var goal = battle.Core.Pathfinder.MapToGlobalPosition(Cell(10, 3));
        enemy.Order(new OnMoveToPositionArguments(enemy.UnitTransform.Position, goal, null, []));
        Assert.Equal(3, battle.TimeUntil("the enemy to arrive", () => enemy.Move.CurrentCell == Cell(10, 3)), 0.05f);
        // Walking moves the enemy's current cell, but the cell he occupies stays the old one,
        // since no order to occupy another has come.
        Assert.Equal(Cell(7, 3), enemy.Move.CurrentOccupiePosition);
    });

    [Fact]
    public Task A_unit_dies_once_and_one_that_died_standing_fires_once_a_soldier_in_its_next_life() => RunOnline(battle =>
    {
        var (tank, squad) = (battle.Put(Red, Tank, Cell(5, 2)), battle.Put(Red, Riflemen, Cell(5, 3)));
        var (deaths, shots) = (0, 0);
        tank.OnDead += _ => deaths++;
        squad.Soldiers.ToList().ForEach(soldier => soldier.OnShot += _ => shots++);
        battle.Game.Step(2);
        tank.Order(new OrderArgumentBase(MessageType.MUnit.Dead));
        Assert.Equal(1, deaths);

        battle.Rebirth(squad, Cell(5, 3));
        squad.Order(new OnSetTargetArguments(battle.Put(Blue, Riflemen, Cell(7, 3))));
        squad.Order(new OnAttackArguments(0.2f));
        battle.Game.Pass(1);
        // The shot handlers were attached in the squad's first life and still count, as the
        // soldiers are used again. Five shots mean one a man; anything left over from the first
        // life that fired as well would raise the number.
        Assert.Equal((5, 500), (shots, squad.Health.CurrentHealth));
    });

    [Fact]
    public Task Soldiers_fall_and_a_squad_decays_only_on_the_rooms_word() => RunOnline(battle =>
    {
        DefineFighter(Riflemen, (Lifetime, 1));
        var squad = battle.Put(Red, Riflemen, Cell(5, 3));
        battle.Game.Pass(2);
        squad.Order(new OnSetHealthArguments(470));
        squad.Order(new OrderArgumentBase(MessageType.MUnit.SoldierDead));
        // Two seconds have passed with a lifetime of 1 and nothing has drained. Setting 470 only
        // lowers the total; the soldier falls through the separate order, and the other four keep
        // 100 each.
        Assert.Equal([0, 100, 100, 100, 100], HitPoints(squad));

        squad.Order(new OnDecayStartArguments(25));
        battle.Game.Pass(1.2f);
        Assert.Equal([0, 80, 100, 100, 100], HitPoints(squad));
    });

    [Fact]
    public Task A_crate_that_the_room_drops_shows_until_the_room_puts_a_unit_on_its_cell() => RunOnline((battle, room) =>
    {
        var squad = battle.Put(Red, Riflemen, Cell(5, 3));
        room.Deliver(Message.Create(MessageType.WORLD, MessageType.MWorld.BonusDropWarning).Add(Cell(6, 3)));
        room.Deliver(Message.Create(MessageType.WORLD, MessageType.MWorld.BonusDrop).Add(Cell(6, 3)).Add(MapBonusDropType.DamageBoost));
        battle.Game.Pass(3);
        var crate = Assert.Single(Scenes.FindAll<BonusDropView>());
        Assert.Equal((791, Cell(6, 3)), (crate.Sid, battle.Core.Pathfinder.GlobalToMapPosition(crate.Node.Position)));

        squad.Order(new OnCellOccupyingArguments(Cell(6, 3)));
        battle.Game.WaitUntil("the crate to go", () => !crate.Node.ActiveSelf);
        // The crate goes as soon as the squad is told to occupy its cell, but the boost stays at
        // its resting value of 1: picking up a crate gives no buff by itself here.
        Assert.Equal(1, squad.Buff.GetBuffRelativeBoost(Damage));
    });

    private static Task RunOnline(Action<Skirmish> body) => RunOnline((battle, _) => body(battle));

    /// <summary>
    /// The order matters: stats are defined before any unit is created, the room is connected
    /// before the battle loads, and the sides are set before Init. Tests that need other stats
    /// define them again before they put their units down.
    /// </summary>
    private static Task RunOnline(Action<Skirmish, ScriptedRooms> body) => TestGame.Run(game =>
    {
        DefineFighter(Riflemen);
        DefineFighter(Tank, (Health, 1000));

        // The scripted room introduces neither player, so their badges have no portraits.
        game.Tolerate("heroAvatarsSprites not contain a sprite named: _small");
        var room = new ScriptedRooms();
        ServerListenerTests.Connect(game, room);
        var core = game.LoadBattle(SmallMap.Open());
        core.SetSides(Red, Blue);
        core.Init();
        body(new Skirmish(game, core), room);
    });
}
