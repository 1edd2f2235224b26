/*
 * Plays two battles in one session, the first won and the second lost, with the results decided by
 * the harness and not by play. The defeat comes after the return to the menu, so the home screen
 * is also seen with what the victory brought.
 */
namespace GaleFront.Dev.Tour.Chapters;

/// <summary>A new player's first round: home, the versus screen, a victory, home again, and a defeat.</summary>
internal sealed class HomeChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Pass(2);
        Shot("first-launch");

        game.PressFight();
        // The versus screen is shot twice, 1.35 and 3.35 seconds after the fight button is
        // pressed.
        game.Pass(1.35f);
        Shot("versus-clash");
        game.Pass(2);
        Shot("versus");

        game.WaitForBattle();
        game.DecideBattle(won: true);
        // Early enough for the burst. The shot of the settled window follows at 4.7 seconds.
        game.Pass(0.7f);
        Shot("victory-burst");
        game.Pass(4);
        Shot("victory");

        game.ReturnToMenu();
        game.Pass(4);
        Shot("after-victory");

        game.Fight();
        game.DecideBattle(won: false);
        game.Pass(4);
        Shot("defeat");
    }
}
