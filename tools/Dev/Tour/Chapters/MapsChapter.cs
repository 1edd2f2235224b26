using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Core.Levels;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Each map with two armies on it and flyers at every spot, from afar and from near.</summary>
internal sealed class MapsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        TestBattles.MountEverything();
        foreach (var map in Content.List("maps").Select(path => Path.GetFileNameWithoutExtension(path)).Where(name => !SceneNames.IsTrainingMap(name)).ToList())
        {
            var name = map.Split('_')[^1].ToLowerInvariant();
            var battle = new StagedBattle(game, map) { SquadsASide = 3 };
            battle.Reinforce();
            battle.FlyToSpots();
            game.Pass(1.5f);
            Shot(name);
            GameCamera.Required.ForceSmoothSetZoom(1);
            game.Pass(3);
            Shot($"{name}-near");
        }

        // The world must show no edge, whatever the window's shape and wherever the opening flight begins.
        foreach (var (name, aspect) in new[] { ("wide", 32f / 9), ("tablet", 4f / 3), ("tall", 9f / 16) })
        {
            Screen.Resize(Math.Min(Plan.Size.Width, (int)(Plan.Size.Height * aspect)), Math.Min(Plan.Size.Height, (int)(Plan.Size.Width / aspect)));
            _ = new StagedBattle(game, "Map_Steppe_Windmills");
            Shot($"window-{name}");
        }

        Screen.Resize(Plan.Size.Width, Plan.Size.Height);
        game.LoadBattle(MapLayout.Read("Map_Steppe_Crossing"));
        game.WaitUntil("the battle camera", () => GameCamera.Required.mainBattleCamera.IsActiveAndEnabled);
        game.Pass(0.4f);
        Shot("opening-flight");
    }
}
