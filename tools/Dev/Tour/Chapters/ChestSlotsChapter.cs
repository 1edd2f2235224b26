/*
 * Fills the chest slots by a victory and by gifts, then takes the home screen's chests through
 * their states. Each state builds on the one before: a chest has to be started before another can
 * be out of turn, and the slots have to be full before a victory finds no room.
 */
namespace GaleFront.Dev.Tour.Chapters;

/// <summary>The chests of the home screen in each of their states, with their panels.</summary>
internal sealed class ChestSlotsChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(new TestGameOptions { Language = Plan.Language });
        game.WaitForHome();
        game.WinBattle();
        game.WaitForHome();
        game.Pass(0.5f);
        Shot("falling");
        game.Pass(2);
        game.GiveChests(Sid.BrassChest, Sid.MarshalsChest);
        game.Pass(2);
        ShowPanel("ChestSlot1", "panel-start");
        game.Tap("WindowChestInfo/StartButton");
        game.Pass(3);
        Shot("states");
        ShowPanel("ChestSlot1", "panel-speed-up");
        ShowPanel("ChestSlot2", "panel-out-of-turn");
        ShowPanel("DailyChest", "panel-daily");
        game.Tap("DailyChest");
        // One win short: with the count at 4, the next victory makes the daily chest ready.
        game.ChangeAccount(account => account.Player.DailyChest.Wins = 4);
        game.WinBattle();
        game.Pass(4);
        Shot("daily-ready");
        game.Tap("DailyChest");
        game.RevealChest();
        game.CollectChest();
        game.Pass(1);
        Shot("daily-waiting");
        game.Fight();
        game.DecideBattle(won: true);
        game.Pass(4);
        ShowPanel("OpenChestButton", "panel-no-room");

        // Leaves the panel open, so the caller can go on to tap a button in it.
        void ShowPanel(string chest, string name)
        {
            game.Tap(chest);
            game.Pass(0.5f);
            Shot(name);
        }
    }
}
