/*
 * Places one selected squad among enemies and own vehicles, then gives it two orders: a walk to an
 * empty cell and an attack on the tank.
 */
using static GaleFront.Harness.Sid;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A selected squad with its path, its range and what it can do to each enemy.</summary>
internal sealed class OrdersChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        var battle = new StagedBattle(game);
        var squad = battle.Put(battle.Own, Stormtroopers, battle.Cell(-6, 6));
        var tank = battle.Put(battle.Enemy, Tank, battle.Cell(2, 6));
        battle.Put(battle.Enemy, Riflemen, battle.Cell(3, 7));
        battle.Put(battle.Enemy, Gyrocopters, battle.Cell(5, 6));
        battle.Put(battle.Own, Buggy, battle.Cell(-7, 3), battle.Cell(-2, 2));
        game.Pass(1.5f);

        battle.Core.SelectUnit(squad);
        battle.Core.SelectedUnitMoveOrder(battle.Cell(-3, 7));
        game.Pass(0.3f);
        Shot("move");

        battle.ZoomIn(tank.UnitTransform.Position);
        // An order to the cell where the tank stands serves as the attack. The wait ends once the
        // tank is below nine tenths of its health, so the picture shows a fight under way.
        battle.Core.SelectedUnitMoveOrder(tank.Move.CurrentCell);
        game.WaitUntil("the squad to hit the tank", () => tank.Health.CurrentHealthRatio < 0.9f);
        Shot("attack");
    }
}
