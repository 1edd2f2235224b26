/*
 * Plays through the battle pass by granting points and gold in portions, each sized for the
 * screens that follow, and taking rewards on the way. Show waits a second for a screen to settle,
 * while bare Shot calls catch flights and tears in mid-motion. The order matters: the ticket is
 * bought before the elite reward is taken, and the last points come once the top level is reached.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Data;
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Progress.Pass;
using Newtonsoft.Json.Linq;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The battle pass, from its first level to the endless chest.</summary>
internal sealed class PassChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.Grant((Sid.PassPoints, 105));
        game.OpenPass();
        Show("first-visit");
        game.Tap("RulesButton");
        Show("rules-stars");
        game.Tap("NextButton");
        Show("rules-tracks");
        // A drag from 60 to 40 percent of the width turns the page to the left, so the swipe is
        // exercised as well as NextButton.
        game.Drag(Screen.Size * new Vector2(0.6f, 0.5f), Screen.Size * new Vector2(0.4f, 0.5f));
        Show("rules-season");
        game.PressBack();
        game.TapAndRest("BattlePassItemUI");
        Show("star-hint");
        game.PressBack();

        game.TapPassCell(1, BattlePassRewardType.Common);
        Shot("reward-flight");
        game.TapPassCell(6, BattlePassRewardType.Common);
        Show("chest-hint");
        game.Tap(Screen.Size * new Vector2(0.5f, 0.98f));
        game.TapAndRest("OpenBuyWindowButton");
        game.Tap("PlusLevelButton");
        game.Tap("PlusLevelButton");
        Show("buy-points");
        game.Tap("BuyProgressButton");
        game.Pass(0.7f);
        Shot("bar-grows");
        game.WatchPass();

        game.Grant((Sid.Gold, 500));
        game.ScrollToLevel(4);
        game.Tap(PassSteps.UnlockButton);
        Show("ticket");
        game.Tap(PassSteps.BuyTicketButton);
        // Times add up from the purchase: the tear at 0.4 seconds, the parts at 0.7, the bought
        // ticket at 1.7 and its flight at 2.75. Changing one pass shifts all the later pictures.
        game.Pass(0.4f);
        Shot("ticket-tears");
        game.Pass(0.3f);
        Shot("ticket-parts");
        Show("ticket-bought");
        game.Pass(1.05f);
        Shot("ticket-flies");
        game.WaitUntil("the pass", ManagerUtility.WindowManager.IsWindowOpen<WindowBattlePass>);
        Show("unlocking");
        game.TakePassReward(2, BattlePassRewardType.Elite);
        game.TakePassReward(3, BattlePassRewardType.Common);
        Show("elite");

        // No season of ours leaves a track bare, but the game data may.
        DataUtility.BattlePasses.CurrentPass!.passLevels[20].Init(JObject.Parse("""{ "eliteReward": { "544": 2000 } }"""), 20);
        game.Grant((Sid.PassPoints, 1000));
        game.WatchPass();
        Show("later-levels");
        // Level 21 is index 20 of passLevels, the one rewritten above. Its JSON names just an
        // elite reward, which leaves the common track bare.
        game.ScrollToLevel(21);
        Show("bare-track");
        game.Grant((Sid.PassPoints, 460));
        game.WatchPass();
        Show("top-level");
        game.Grant((Sid.PassPoints, 150));
        game.WaitForChest();
        Shot("endless-chest");

        void Show(string name)
        {
            game.Pass(1);
            Shot(name);
        }
    }
}
