using GaleFront.Game.Tests.Net;
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;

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
        Assert.Null(squad.Target.CurrentTarget);

        squad.Order(new OnSetTargetArguments(enemy));
        squad.Order(new OnAttackArguments(0.2f));
        enemy.Give(new BuffBurning(10, 3, (int)BuffType.Burn, enemy));
        foreach (var support in new[] { 50, 51, 52 })
        {
            battle.Core.CreateSupport(Red, support, Cell(7, 3), 0);
        }

        battle.Game.Pass(5);
        Assert.Equal((5, 500), (shots, enemy.Health.CurrentHealth));

        var goal = battle.Core.Pathfinder.MapToGlobalPosition(Cell(10, 3));
        enemy.Order(new OnMoveToPositionArguments(enemy.UnitTransform.Position, goal, null, []));
        Assert.Equal(3, battle.TimeUntil("the enemy to arrive", () => enemy.Move.CurrentCell == Cell(10, 3)), 0.05f);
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
        Assert.Equal((5, 500), (shots, squad.Health.CurrentHealth));
    });

    private static Task RunOnline(Action<Skirmish> body) => TestGame.Run(game =>
    {
        DefineFighter(Riflemen);
        DefineFighter(Tank, (Health, 1000));
        ServerListenerTests.Connect(game, new ScriptedRooms());
        var core = game.LoadBattle(SmallMap.Open());
        core.SetSides(Red, Blue);
        core.Init();
        body(new Skirmish(game, core));
    });
}
