using GaleFront.Game.Battle.Core;
using GaleFront.Game.DevTools;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The pathfinder scene: a vehicle's way round a wall, then the order of neighbours and who holds which cell.</summary>
internal sealed class DevPathsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Scene = DevScene.Paths });
        game.TapCell(138);
        game.Tap("Tab1");
        game.TapCell(147);
        game.Tap("Tab2");
        Array.ForEach([98, 120, 142, 164], game.TapCell);
        game.Tap("VehicleSwitch");
        game.Tap("BuildButton");
        game.Pass(2);
        Shot("path");

        BattleCore.Instance.CreateUnit(BattleCore.Instance.PlayerFraction, Sid.Tank, 93, 93, 1);
        game.Tap("OccupationSwitch");
        game.TapAndSettle("NeighboursButton");
        Shot("neighbours");
    }
}
