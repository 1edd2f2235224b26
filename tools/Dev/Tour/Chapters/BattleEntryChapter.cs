using GaleFront.Game.Core;
using GaleFront.Game.UI.Home;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The windows around the fight button.</summary>
internal sealed class BattleEntryChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Tap("ModeInfoButton");
        game.Pass(1);
        Shot("mode-goal");
        game.Tap("Page0/NextButton");
        game.Pass(2);
        Shot("mode-spots");
        game.Tap("Page1/NextButton");
        game.Pass(2);
        Shot("mode-rewards");
        game.PressBack();

        game.Pass(1);
        ManagerUtility.WindowManager.OpenWindow<WindowWait>()!.ConnectConfirmed();
        game.Pass(1.7f);
        Shot("search");
        game.Tap("WindowWait/CancelButton");

        // It starts a battle as it opens, so it is seen with all its motion over and before the server has answered.
        var preparation = ManagerUtility.WindowManager.OpenWindow<WindowBattlePreparation>()!;
        preparation.GetAllInChildren<Tween>().ForEach(tween => tween.StopAtEnd());
        Shot("preparation");
    }
}
