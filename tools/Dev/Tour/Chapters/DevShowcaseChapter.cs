/*
 * Lets the Showcase scene play by itself and shoots it twice, at times that have to match the
 * course of its battle.
 */
using GaleFront.Game.DevTools;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The showcase battle, at each side's attack.</summary>
internal sealed class DevShowcaseChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Scene = DevScene.Showcase });
        game.Pass(16);
        Shot("attack");
        // Counted on from the first shot, so this is 29 seconds after the start.
        game.Pass(13);
        Shot("counterattack");
    }
}
