/*
 * Uses the spawn panel in the Spawn scene, first to place a unit from the full list, then with a
 * search typed in and several of its buttons pressed.
 */
using GaleFront.Game.DevTools;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The spawn panel, with its whole list and with a search.</summary>
internal sealed class DevSpawnChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Scene = DevScene.Spawn });
        game.Pass(2);
        game.Tap($"Card{Sid.Stormtroopers}");
        game.TapCell(144);
        game.Pass(1);
        Shot("list");

        // The tap gives the field the focus, so that the typed text goes into it.
        game.Tap("SearchInput");
        game.Type("5");
        game.Tap("RedFlag");
        game.Tap("GridButton");
        game.Tap("KillButton");
        game.TapAndSettle("PauseButton");
        Shot("search");
    }
}
