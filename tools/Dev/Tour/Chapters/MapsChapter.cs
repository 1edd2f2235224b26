using GaleFront.Game.Battle.Hud.Gestures;
using GaleFront.Game.Battle.Map;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Each map as the battle begins, from afar and from near.</summary>
internal sealed class MapsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        TestBattles.MountEverything();
        foreach (var map in Content.List("maps").Select(path => Path.GetFileNameWithoutExtension(path)).ToList())
        {
            var name = map.Split('_')[^1].ToLowerInvariant();
            game.StartBattle(MapLayout.Read(map));
            game.Pass(9);
            Shot(name);
            GameCamera.Instance.ForceSmoothSetZoom(1);
            game.Pass(3);
            Shot($"{name}-near");
        }
    }
}
