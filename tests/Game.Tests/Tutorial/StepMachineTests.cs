/*
 * Runs the tutorial's step machine inside a whole game with its own server, and checks that client
 * and server end at the same step after late replies, refusals, lost connections, skips and a
 * change of account. Each test is a script for TestGame.Run that brings the player to a step, acts
 * through taps or direct calls, and then compares the screen, the clock and the stored player.
 * Waits sit between acting and checking, because replies and menu reloads take game time.
 */
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.Tutorial.Steps;
using GaleFront.Platform;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Tests.Tutorial;

public sealed class StepMachineTests
{
    /// <summary>
    /// Handed to Tolerate before the server is stopped, in both tests that cut the connection.
    /// </summary>
    private const string LostReply = "Can't convert to JsonData";

    /// <summary>
    /// Looked up at each use, so a manager that was replaced by a reload is not held on to. It may
    /// be used only while a tutorial runs, since the property behind it is null once the tutorial
    /// is over.
    /// </summary>
    private static TutorialManager Manager => ManagerUtility.TutorialManager!;

    [Fact]
    public Task A_late_state_reply_does_not_undo_a_step_but_a_refused_report_does() => TestGame.Run(TestTutorial.Options, game =>
    {
        TestTutorial.Idle();
        game.StartAt(TutorialStep.UserRenameStep);
        List<int> steps = [];
        // Records the step at each update, so a step back shows up in the list as well as the
        // final value.
        ManagerUtility.EventManager.OnTutorialStepUpdate += () => steps.Add(Manager.CurrentTutorialStep);

        // One state comes while the reports are under way, and one after their replies.
        foreach (var latency in new[] { 2, 0.5f })
        {
            // The first request is answered after 2 and the second after 0.5. The reports below
            // also travel at 0.5, so the second state lands among them and the first one after
            // them.
            Http.Latency = latency;
            ManagerUtility.User.GetUserState();
            game.Step();
        }

        // No time passes between the two finishes, so the second report leaves before the first is
        // answered.
        FinishStep();
        FinishStep();
        game.Pass(3);
        Assert.Equal([13, 14], steps);
        Assert.Equal(14, game.StoredPlayer().Tutorial.Step);

        // The client jumps to 16 while the server still holds 14. Finishing moves the client on to
        // 17, the server refuses that report, and the list ends with the return to 14.
        Manager.JumpTo(16);
        FinishStep();
        game.Pass(3);
        Assert.Equal([13, 14, 16, 17, 14], steps);

        // The cast throws if the current step is not a TemplateStep, so the steps visited here
        // have to be of that type.
        static void FinishStep() => ((TemplateStep)Manager.CurrentStep!).UpdatePreviosBattlePass();
    });

    [Fact]
    public Task A_lost_connection_takes_the_message_down_and_the_step_begins_again_with_the_menu() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.FirstCardEquipStep);
        game.WaitUntil("the message", () => TestTutorial.Overlay.AwaitsReading);

        game.Tolerate(LostReply);
        game.StopServer();
        // A request made after the stop gives the game a failure to notice.
        ManagerUtility.User.GetUserState();
        game.WaitUntil("the offline notice", () => game.Visible<NoInternetBlocker>().Single().IsShowing);
        // The message had stopped the clock, so taking it down has to set the time scale back to
        // 1.
        Assert.Equal((1, false), (Clock.TimeScale, game.IsShown("HeroMessage")));

        game.StartServer();
        // Waits for the old menu to go first, or the newcomer could start playing on the one about
        // to vanish.
        game.WaitUntil("the menu to reload", () => !ManagerUtility.MenuLoaded);
        new Newcomer(game).PlayPast(TutorialStep.FirstCardEquipStep);
        Assert.Contains(TutorialStepBase.imperialSid, game.StoredPlayer().Decks[0]);
    });

    [Fact]
    public Task Skipping_asks_first_and_then_ends_the_tutorial_for_good() => TestGame.Run(
        TestTutorial.Options,
        game =>
        {
            game.StartAt(TutorialStep.DailyWinChestMessageStep);
            game.TapAndRest("TutorialMessage/SkipButton");
            game.TapAndRest("TutorialQuestion/CancelButton");
            // Cancelling returns to the same message, with time still stopped.
            Assert.Equal((0, true), (Clock.TimeScale, TestTutorial.Overlay.AwaitsReading));

            game.TapAndRest("TutorialMessage/SkipButton");
            game.TapAndRest("TutorialQuestion/OkButton");
            game.WaitForHome();
            Assert.Equal((1, true), (Clock.TimeScale, ManagerUtility.User.IsTutorialFinished));
            Assert.Empty(game.Visible<TutorialMessage>());
            game.OpenDeck();
            Assert.Equal(game.NumbersOnServer(), game.NumbersOnScreen());
        },
        relaunched =>
        {
            // The second script runs after a restart, so the missing manager proves that the end
            // of the tutorial was stored.
            relaunched.WaitForMenu();
            Assert.Null(ManagerUtility.TutorialManager);
        });

    [Fact]
    public Task Skipping_in_the_first_battle_leads_to_a_menu_from_which_a_real_one_can_be_fought() => TestGame.Run(TestTutorial.Options, game =>
    {
        // Without a StartAt the script begins in the first battle.
        game.TapAndRest("TutorialMessage/SkipButton");
        game.Tap("TutorialQuestion/OkButton");

        game.WaitForHome();
        Assert.True(Scenes.CanLoad("Map_Desert_Oasis"));
        Assert.Equal((1, false, true), (Clock.TimeScale, game.IsFightLocked(), game.IsShown("StoreButton")));
        game.WinBattle();
        // Exactly one win, so the battle that was skipped adds none.
        Assert.Equal(1, game.StoredPlayer().Lifetime.Wins);
    });

    [Fact]
    public Task A_skip_that_never_reaches_the_server_leaves_the_player_at_the_step() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.DailyWinChestMessageStep);
        game.TapAndRest("TutorialMessage/SkipButton");
        game.Tolerate(LostReply);
        // Stopped between the question and its answer, so that it is the confirmed skip that gets
        // lost.
        game.StopServer();
        game.Tap("TutorialQuestion/OkButton");
        game.WaitUntil("the menu to reload", () => !ManagerUtility.MenuLoaded);
        game.StartServer();

        game.WaitUntil("the message again", () => ManagerUtility.MenuLoaded && game.CanTap("TutorialMessage/SkipButton"));
        Assert.False(ManagerUtility.User.IsTutorialFinished);
    });

    [Fact]
    public Task Another_account_gets_its_own_steps_and_none_of_the_overlay() => TestGame.Run(TestTutorial.Options, game =>
    {
        game.StartAt(TutorialStep.DailyWinChestMessageStep);
        game.WaitUntil("the message", () => TestTutorial.Overlay.AwaitsReading);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        // The script is synchronous and has to block here. Task.Run keeps the sign-in off any
        // synchronization context of this thread, which the blocked thread could not serve.
        var other = Task.Run(() => new WireClient(http, game.ServerUrl!, Settings.CheckSalt).SignIn("another-device")).GetAwaiter().GetResult();
        // Set before the link, so the first state fetched for the other account already leads to
        // the rename step.
        game.Server.Accounts.Edit(other.PlayerId, account => account.Player.Tutorial.Step = (int)TutorialStep.UserRenameStep);

        SocialManager.Instance.OnLinkToOtherAccount(new JObject { ["data"] = new JObject { [RequestMap.UserIdKey] = other.PlayerId, [RequestMap.TokenKey] = other.Token } });

        game.WaitUntil("the rename window", () => game.CanTap("WindowRename/RenameButton"));
        Assert.Equal((1, false), (Clock.TimeScale, game.IsShown("HeroMessage")));
    });
}
