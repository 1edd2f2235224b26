/*
 * Starts the Models scene and shoots two models, the one shown at first while it moves and then a
 * tank while it attacks.
 */
using GaleFront.Game.DevTools;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The model scene.</summary>
internal sealed class DevModelsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language, Scene = DevScene.Models });
        game.TapAndSettle("MoveButton");
        Shot("soldier");
        game.Tap($"Model{Sid.Tank}");
        game.TapAndSettle("AttackButton");
        Shot("tank");
    }
}
