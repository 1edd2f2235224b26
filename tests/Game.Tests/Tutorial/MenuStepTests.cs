/*
 * Plays the tutorial steps that take place in the menus and checks what the server has stored
 * afterwards. A test enters the sequence with StartAt, then lets a Newcomer follow the guidance
 * with PlayPast, PlayToTheEnd or single moves. Others disturb the flow instead, with a lost reply,
 * a relaunch, a download or the back key, and check that the tutorial still moves on. Waiting for
 * a state comes before each check that depends on it.
 */
using GaleFront.Game.Tests.Net;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Steps;
using GaleFront.Game.UI.Cards.Upgrade;

namespace GaleFront.Game.Tests.Tutorial;

public sealed class MenuStepTests
{
    [Theory]
    [InlineData(1, 1024, 768)]
    [InlineData(2, 2560, 1080)]
    public Task A_clumsy_newcomer_is_led_from_the_last_chest_into_a_battle_against_the_bot(int seed, int width, int height) => TestGame.Run(TestTutorial.Options, game =>
    {
        Screen.Resize(width, height);
        game.StartAt(TutorialStep.FifthChestStartOpenStep);

        // A fixed seed makes the clumsy moves the same in each run, so a failure can be repeated.
        new Newcomer(game, new Random(seed)).PlayPast(TutorialStep.WaitToReloadMenuStep);
        // A second newcomer, without a random source, plays what is left after the menu has been
        // reloaded.
        new Newcomer(game).PlayToTheEnd();

        game.WaitForBattle();
        // Read after the battle has begun, so the server has already stored the finished tutorial.
        var player = game.StoredPlayer();
        Assert.Equal(BattleType.Rating, BattleCore.battleInfo!.battleType);
        Assert.Equal([539, 541, 20, 534, 559, 543, 34, 50], player.Decks[0]);
        Assert.Equal((true, 0, 0), (player.Tutorial.IsFinished, player.Chests.Count, player.DailyChest.Wins));
    });

    [Fact]
    public Task The_first_chest_opens_by_itself_and_pays_for_the_upgrade_that_the_back_key_cannot_leave() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.FirstChestStartOpenStep);
        var windows = ManagerUtility.WindowManager;
        game.WaitUntil("the chest to open", () => windows.currentOpenedWindow is WindowChestOpen);
        AssertBackKeyOnlyAsks();

        var newcomer = new Newcomer(game);
        // The number of moves is left open; the loop ends as soon as the upgrade window is the
        // current one.
        while (windows.currentOpenedWindow is not WindowSquadUpgrade)
        {
            newcomer.MakeAMove();
        }

        AssertBackKeyOnlyAsks();
        // The middle of the screen lies outside the zone that the step allows, so the tap brings
        // up the message about the blocked zone.
        game.Tap(Screen.Size / 2);
        Assert.Equal(TextTranslate.GetTextByPath(TutorialTexts.BlockedZone), SystemMessage.Instance.Text);

        newcomer.PlayPast(TutorialStep.FirstCardUpgrade);
        // The upgrade is read from the stored player, which proves that the server accepted it and
        // not just the window.
        Assert.Equal(2, game.StoredPlayer().CardLevels[TutorialStepBase.infantrySid]);
        Assert.Equal(TutorialStepBase.TrainedDeck, game.StoredPlayer().Decks[0]);

        void AssertBackKeyOnlyAsks()
        {
            // Remembered before the first press, to show that neither press closes the window. The
            // first opens the question, and the second shuts it again and leaves time running.
            var needed = windows.currentOpenedWindow;
            game.PressBack();
            game.Pass(0.5f);
            Assert.True(game.CanTap("TutorialQuestion/OkButton"));
            game.PressBack();
            Assert.Equal((needed, false, 1), (windows.currentOpenedWindow, TestTutorial.Overlay.Question.IsOpen, Clock.TimeScale));
        }
    });

    [Fact]
    public Task The_orens_of_a_chest_are_counted_up_under_the_message_that_follows_it() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.FifthChestStartOpenStep);
        var newcomer = new Newcomer(game);
        newcomer.PlayPast(TutorialStep.FifthChestStartOpenStep);
        // The step can be over while the chest window still shows its cards, so the newcomer goes
        // on until it closes.
        while (ManagerUtility.WindowManager.currentOpenedWindow is WindowChestOpen)
        {
            newcomer.MakeAMove();
        }

        game.WaitUntil("the message", () => TestTutorial.Overlay.AwaitsReading);

        // The message has stopped time, yet the counter must already show the full stock. A count
        // that ran on scaled time would be stuck below it.
        Assert.Equal((ManagerUtility.Instance.Stock.GetItemCount(Sid.Orens), 0), (game.Counters().Orens, Clock.TimeScale));
    });

    /// <summary>The game was quit after the deed, and before the report of its step.</summary>
    [Theory]
    [InlineData(TutorialStep.FirstChestStartOpenStep)]
    [InlineData(TutorialStep.FirstCardUpgrade)]
    [InlineData(TutorialStep.FifthChestStartOpenStep)]
    [InlineData(TutorialStep.FirstCardEquipStep)]
    [InlineData(TutorialStep.UserRenameStep)]
    [InlineData(TutorialStep.DailyWinChestTakeStep)]
    public Task A_step_whose_goal_is_met_finishes_without_the_player(TutorialStep step) => TestGame.Run(
        TestTutorial.Options,
        game =>
        {
            TestTutorial.Idle();
            game.StartAt(step + 1);
            // Starting one step later leaves the account with the deed done; setting the number
            // back then makes the step look unreported. For the rename step, the count of 1 stands
            // for the deed.
            game.Server.Accounts.Edit(ServerBridge.UID!, account => (account.Player.Tutorial.Step, account.Player.Renames) = ((int)step, 1));
        },
        relaunched =>
        {
            relaunched.WaitForMenu();
            // No newcomer plays here, so the step has to notice by itself within three seconds
            // that its goal is met.
            relaunched.WaitUntil("the step to be counted", () => relaunched.StoredPlayer().Tutorial.Step > (int)step, seconds: 3);
        });

    [Theory]
    [InlineData(TutorialStep.ThirdChestStartOpenStep)]
    [InlineData(TutorialStep.DailyWinChestTakeStep)]
    public Task A_chest_that_was_taken_by_a_lost_request_does_not_hold_its_step_up(TutorialStep step) => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(step);
        var player = game.StoredPlayer();
        // Picks the request that the step will send: storage for a won chest if the player has
        // one, otherwise the daily chest. The step must go on although the answer is lost.
        game.LoseReply(player.Chests is [var won, ..] ? new CardsBoxStorage(won.Id) : new CardsBoxDailyOpenResponce(player.DailyChest.Chest.Id));

        new Newcomer(game).PlayPast(step);
    });

    [Fact]
    public Task A_menu_that_was_built_during_a_download_is_built_anew_before_the_last_step() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.BattlePassMessageStep);
        // Started while the menu is up, so that the fight button is locked when the newcomer sets
        // out. The battle at the end is reached only if that lock does not outlive the download.
        ManagerUtility.Bundles.OfferToLoadInsufficientBundles();
        game.WaitUntil("the download to lock the fight button", game.IsFightLocked);

        new Newcomer(game).PlayToTheEnd();
        game.WaitForBattle();
    });

    [Fact]
    public Task The_dormant_steps_run_when_they_are_put_into_the_sequence() => TestGame.Run(TestTutorial.Options, game =>
    {
        // Has to be in place before StartAt, because this factory decides which step objects the
        // sequence gets. Numbers other than 12, 13 and 14 become a TemplateStep.
        Scenes.Persistent.Add(new TutorialManager
        {
            CreateStep = name => (int)name switch { 12 => new ExcursionMesageStep(), 13 => new RatingMessageStep(), 14 => new QuestsMessageStep(), _ => new TemplateStep() },
        });
        game.StartAt(TutorialStep.UserRenameStep);
        List<string> read = [];

        // The prompt is noted while its box is still the current one. The list thus holds the
        // texts in reading order, which the last check compares.
        new Newcomer(game) { OnPrompt = () => read.Add(TestTutorial.Overlay.CurrentBox!.Text.Text) }.PlayPast(TutorialStep.DailyWinChestTakeStep);

        Assert.Equal(new[] { TutorialTexts.Excursion, TutorialTexts.Rating, TutorialTexts.Quests }.Select(key => TextTranslate.GetTextByPath(key)), read);
    });
}
