/*
 * Follows units as they walk, chase, stop and fall. A unit has two places here: where its
 * transform stands, and the cell it occupies in the pathfinder, which changes at the border
 * between cells. The tests give orders with GoTo or Order, let time pass, and check both places
 * along with the unit's state and target. An order onto an enemy's cell becomes a chase, so many
 * tests depend on the enemy standing there before GoTo is called.
 */
using GaleFront.Game.Battle.View.Helpers;
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

public class MovementTests
{
    [Fact]
    public Task A_squad_waits_out_its_build_time_then_walks_and_takes_each_cell_at_its_border() => Run(battle =>
    {
        DefineFighter(Riflemen, (BuildTime, 1));
        var squad = battle.Core.CreateUnit(Red, Riflemen, Cell(3, 3), Cell(7, 3), 1)!;
        Assert.Equal(1, battle.TimeUntil("the squad to set off", () => squad.Info.UnitState == UnitStateType.Move), 0.1f);

        // Walking takes a second a cell, so the border is reached after half a second: at 0.4 the
        // squad still holds its first cell, at 0.6 it holds the next and has freed the old one.
        battle.Game.Pass(0.4f);
        Assert.Equal(Cell(3, 3), squad.Move.CurrentOccupiePosition);
        battle.Game.Pass(0.2f);
        Assert.Equal([squad], battle.Core.Pathfinder.GetUnitsInPosition(Cell(4, 3)));
        Assert.Empty(battle.Core.Pathfinder.GetUnitsInPosition(Cell(3, 3)));

        // Four cells take 4 seconds, of which 0.6 have passed.
        Assert.Equal(3.4f, battle.TimeUntil("the squad to arrive", () => squad.Info.UnitState == UnitStateType.Idle), 0.15f);
        Assert.Equal(0, Vector3.Distance(battle.Core.Pathfinder.MapToGlobalPosition(Cell(7, 3)), squad.UnitTransform.Position), 0.01f);
    });

    [Fact]
    public Task Squads_sent_to_one_cell_settle_on_cells_of_their_own() => Run(battle =>
    {
        var squads = new[] { Cell(4, 3), Cell(10, 3), Cell(7, 1), Cell(7, 6) }.Select(cell => battle.Put(Red, Riflemen, cell)).ToList();
        squads.ForEach(squad => squad.GoTo(Cell(7, 3)));
        battle.Game.Pass(10);

        Assert.All(squads, squad => Assert.Equal(UnitStateType.Idle, squad.Info.UnitState));
        Assert.Equal(4, squads.DistinctBy(squad => squad.Move.CurrentOccupiePosition).Count());
        // Just one squad gets the goal itself; the other three must have given way to cells nearby
        // instead of walking on or sharing.
        Assert.Single(squads, squad => squad.Move.CurrentOccupiePosition == Cell(7, 3));
    });

    [Fact]
    public Task An_order_onto_an_enemy_is_a_chase_that_ends_in_range_unless_he_cannot_be_hurt() => Run(battle =>
    {
        DefineFighter(Buggy);
        // A factor of 0 means the tank can't hurt infantry, so its order onto the Dummies must
        // leave it where it stands.
        FactorsOf(Tank)[UnitClassType.Infantry] = 0;
        battle.Core.Pathfinder.SetCellType(Cell(9, 3), CellType.Debree);
        var enemy = battle.Put(Blue, Dummies, Cell(9, 3));
        var squad = battle.Put(Red, Riflemen, Cell(3, 3));
        var tank = battle.Put(Red, Tank, Cell(3, 5));
        var buggy = battle.Put(Red, Buggy, Cell(3, 1));
        squad.GoTo(Cell(9, 3));
        tank.GoTo(Cell(9, 3));
        buggy.GoTo(Cell(9, 3));
        battle.Game.WaitUntil("the chase to end", () => squad.Info.UnitState == UnitStateType.Attack);

        // The squad halts two cells short of the enemy, as soon as he is in range, and doesn't
        // walk on to the cell it was sent to.
        Assert.Equal(Cell(7, 3), squad.Move.CurrentOccupiePosition);
        Assert.Same(enemy, squad.Target.CurrentTarget);
        Assert.Equal(Cell(3, 5), tank.Move.CurrentOccupiePosition);

        // Wheels can't follow him onto rough ground, but bullets can.
        battle.Game.WaitUntil("the buggy to fire", () => buggy.Target.CurrentTarget == enemy);
    });

    [Fact]
    public Task A_vehicle_keeps_up_its_chase_when_the_enemy_walks_off_rough_ground() => Run(battle =>
    {
        DefineFighter(Buggy);
        battle.Core.Pathfinder.SetCellType(Cell(8, 3), CellType.Debree);
        var enemy = battle.Put(Blue, Dummies, Cell(8, 3));
        var buggy = battle.Put(Red, Buggy, Cell(3, 3));
        buggy.GoTo(Cell(8, 3));
        // The enemy leaves only after the buggy has its order. The cell it was sent to is barred
        // to wheels, so the buggy gets its shot only if it follows the enemy and not the cell.
        enemy.GoTo(Cell(12, 5));

        battle.Game.WaitUntil("the buggy to fire", () => buggy.Target.CurrentTarget == enemy);
    });

    [Fact]
    public Task A_squad_stopped_between_cells_glides_home_and_then_fights() => Run(battle =>
    {
        var squad = battle.Put(Red, Riflemen, Cell(3, 3));
        squad.GoTo(Cell(8, 3));
        battle.Game.Pass(0.7f);
        // After 0.7 seconds the squad has crossed into the next cell but not reached its middle.
        // Told to attack with nobody to shoot at, it must finish the step to the cell it holds and
        // turn idle, not freeze between the two.
        squad.Order(new OnSetStateArguments(UnitStateType.Attack));
        battle.Game.Pass(1);
        Assert.Equal((UnitStateType.Idle, Cell(4, 3)), (squad.Info.UnitState, squad.Move.CurrentOccupiePosition));

        var enemy = battle.Put(Blue, Dummies, Cell(6, 3));
        battle.Game.WaitUntil("a hit", () => enemy.Health.CurrentHealth < 300, seconds: 2);
    });

    [Fact]
    public Task A_chaser_goes_round_the_water_that_its_target_turns_behind() => Run(battle =>
    {
        // The water covers columns 4 to 9 of row 3. The enemy starts on one side of it and runs to
        // the other, so a chaser that cut straight across to him would get wet.
        var water = Enumerable.Range(4, 6).Select(column => Cell(column, 3)).ToList();
        water.ForEach(cell => battle.Core.Pathfinder.SetCellType(cell, CellType.Restricted));
        DefineFighter(Dummies, (StatType.Range, 0), (Speed, 10));
        var enemy = battle.Put(Blue, Dummies, Cell(9, 4));
        var squad = battle.Put(Red, Riflemen, Cell(3, 3));
        squad.GoTo(Cell(9, 4));
        battle.Game.Pass(0.2f);
        enemy.GoTo(Cell(9, 2));

        battle.Game.WaitUntil("the chase to end", () =>
        {
            // Checked each time the wait asks its question, so a short cut through the water fails
            // the test even if the chase ends well.
            Assert.DoesNotContain(battle.Core.Pathfinder.GlobalToMapPosition(squad.UnitTransform.Position), water);
            return squad.Target.CurrentTarget == enemy;
        });
    });

    [Fact]
    public Task A_stun_sends_a_chaser_back_to_the_cell_it_came_from_and_ends_the_chase() => Run(battle =>
    {
        var squad = battle.Put(Red, Riflemen, Cell(3, 3));
        squad.GoTo(battle.Put(Blue, Dummies, Cell(9, 3)).Move.CurrentCell);
        battle.Game.WaitUntil("the border", () => squad.Move.CurrentOccupiePosition == Cell(4, 3));
        squad.Give(new BuffElectricShock(1, 2, squad));
        battle.Game.Pass(4);

        // Unlike a squad that is merely stopped, a stunned one gives up the cell it has just
        // taken, (4, 3), and returns to the one before. The chase target must be cleared too, or
        // it would set off again.
        Assert.Equal((UnitStateType.Idle, Cell(3, 3), null), (squad.Info.UnitState, squad.Move.CurrentOccupiePosition, squad.Move.ChaseTarget));
    });

    [Fact]
    public Task A_chase_of_a_base_whose_own_cell_is_walled_off_ends_at_one_of_its_parts() => Run(battle =>
    {
        DefineFighter(Riflemen, (StatType.Range, 1));
        var blueBase = battle.Core.GetPlayer(Blue)!.Base!;
        var wall = battle.Put(Blue, Dummies, Cell(13, 3));
        var squad = battle.Put(Red, Riflemen, Cell(9, 3));
        squad.GoTo(blueBase.Move.CurrentCell);
        battle.Game.WaitUntil("a hit on the base", () => blueBase.Health.CurrentHealthRatio < 1);

        // The wall still has its 300, so the squad didn't shoot its way through: with a range of 1
        // it found a part of the base that it could reach.
        Assert.Equal((UnitsController.BASEPARTSID, 300), (squad.Target.CurrentTarget!.Sid, wall.Health.CurrentHealth));
    });

    [Fact]
    public Task A_fallen_soldier_is_left_behind_and_sinks_while_the_rest_close_ranks() => Run(battle =>
    {
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        var fallen = squad.Soldiers[0].Node;
        var place = fallen.Position;
        squad.Hit(100);
        squad.GoTo(Cell(8, 3));
        battle.Game.WaitUntil("the fallen to sink", () => !fallen.ActiveSelf);

        Assert.Equal(0, Vector3.Distance(place - Vector3.UnitY / 3, fallen.Position), 0.01f);
        // The fallen man keeps index 0 in Soldiers, so he is skipped and the two survivors are
        // matched with the formation for two. Local positions are divided by the unit scale,
        // because the formation is given in world units.
        Assert.All(
            SquadFormation.GetFormation(2).Zip(squad.Soldiers.Skip(1)),
            pair => Assert.Equal(0, Vector3.Distance(pair.First, pair.Second.Node.LocalPosition / UnitBase.LocalUnitsPerWorldUnit), 0.001f));
    });
}
