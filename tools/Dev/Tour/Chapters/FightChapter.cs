using GaleFront.Game.Battle.Units;
using static GaleFront.Dev.StagedBattle;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A selected squad with its marks, then both sides at the unit limit, from far and near.</summary>
internal sealed class FightChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        var battle = new StagedBattle(game);
        GiveOrders(game, battle);

        battle.Reinforce();
        game.Pass(4.5f);
        for (var picture = 1; picture <= 4; picture++)
        {
            game.Pass(1.3f);
            Shot($"near-{picture}");
            battle.Reinforce();
        }

        battle.ZoomOut();
        battle.Reinforce();
        game.Pass(3);
        Shot("far");
    }

    private void GiveOrders(TestGame game, StagedBattle battle)
    {
        var squad = battle.Put(battle.Own, Stormtroopers, battle.Cell(-6, 6));
        var tank = battle.Put(battle.Enemy, Tank, battle.Cell(2, 7));
        IUnit[] others =
        [
            battle.Put(battle.Enemy, Riflemen, battle.Cell(3, 5)), battle.Put(battle.Enemy, Gyrocopter, battle.Cell(5, 6)),
            battle.Put(battle.Own, Buggy, battle.Cell(-7, 3), battle.Cell(-2, 2)),
        ];
        game.Pass(1.5f);
        battle.Core.SelectUnit(squad);
        battle.Core.SelectedUnitMoveOrder(battle.Cell(-1, 9));
        game.Pass(0.35f);
        Shot("move-order");

        battle.ZoomIn(tank.UnitTransform.Position);
        battle.Core.SelectedUnitMoveOrder(tank.Move.CurrentCell);
        game.WaitUntil("the squad to hit the tank", () => tank.Health.CurrentHealthRatio < 0.9f);
        Shot("attack-order");

        foreach (var unit in others.Append(squad).Append(tank))
            Hurt(unit, unit.Health.MaxValue);
        battle.ZoomIn(battle.Map.PositionOf(battle.Cell(0, 5)));
        game.Pass(4);
    }
}
