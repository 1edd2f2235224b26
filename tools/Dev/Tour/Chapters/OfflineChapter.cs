/*
 * Stops the server under a running menu and photographs the blocking overlay, waiting until it
 * reports itself as showing because the loss takes time to be noticed.
 */
using GaleFront.Game.Net.Connectivity;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The menu while the server is away.</summary>
internal sealed class OfflineChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.StopServer();
        game.WaitUntil("the overlay", () => Scenes.Find<NoInternetBlocker>()!.IsShowing);
        game.Pass(1);
        Shot("overlay");
    }
}
