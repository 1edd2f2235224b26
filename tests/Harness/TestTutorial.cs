using GaleFront.Game.Core;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.Tutorial.Steps;
using GaleFront.Platform;

namespace GaleFront.Harness;

/// <summary>Ways into the middle of the tutorial.</summary>
public static class TestTutorial
{
    /// <summary>For a launch whose body begins with <see cref="StartAt"/>.</summary>
    public static TestGameOptions Options { get; } = new() { Tutorial = true, WaitForMenu = false };

    /// <summary>The running tutorial's overlay.</summary>
    public static TutorialMessage Overlay => ManagerUtility.TutorialManager!.TutorialMessage;

    /// <summary>While the game is still loading, takes the new account through the steps before this one. Returns when the menu is up.</summary>
    public static void StartAt(this TestGame game, TutorialStep step)
    {
        game.WaitUntil("the player's state", () => ManagerUtility.User?.UserStateReceived == true);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var client = new WireClient(http, game.ServerUrl!, Settings.CheckSalt) { PlayerId = ServerBridge.UID!, Token = ServerBridge.CRC! };
        for (var passed = TutorialStep.Map_Tutorial_1; passed < step; passed++)
        {
            game.StoredPlayer().Chests.ForEach(chest => Send("Cardsbox/TakeReward", ("uniqId", chest.Id)));
            switch (passed)
            {
                case TutorialStep.FirstChestStartOpenStep: EditDeck(deck => TutorialStepBase.TrainedDeck.ToArray().CopyTo(deck, 0)); break;
                case TutorialStep.FirstCardUpgrade: Send("user/CardUpgrade", ("sID", TutorialStepBase.infantrySid)); break;
                case TutorialStep.FirstCardEquipStep: EditDeck(deck => deck[3] = TutorialStepBase.imperialSid); break;
                case TutorialStep.DailyWinChestTakeStep: Send("Cardsbox/OpenDailyChest", ("uniqId", game.StoredPlayer().DailyChest.Chest.Id)); break;
            }

            Send("tutorial/ChangeStep", ("step", (int)passed));
        }

        // A state reply only adds chests to those that are held.
        ManagerUtility.User.Chests.RemoveChest(ManagerUtility.User.Chests.GetDailyChest()!.UniqID);
        ManagerUtility.User.GetUserState();
        game.WaitForMenu();

        void Send(string route, (string Name, object? Value) parameter) => Task.Run(() => client.Do(route, parameter)).GetAwaiter().GetResult();

        void EditDeck(Action<int[]> edit) => game.Server.Accounts.Edit(client.PlayerId, account => edit(account.Player.Decks[0]));
    }

    /// <summary>Before the first frame: a tutorial whose steps only wait, for a test of what the rest of the game does at each.</summary>
    public static TutorialManager Idle() => Scenes.Persistent.Add(new TutorialManager { CreateStep = _ => new TemplateStep() });

    public static void JumpTo(this TutorialManager tutorial, int step) => tutorial.SetTutorialStep(step, sendRequest: false, forceSet: false);

    /// <summary>Waits for the next message, and taps Continue until it has been read, or has gone with the connection.</summary>
    /// <param name="onPrompt">Called once the message can be read.</param>
    public static void ReadMessage(this TestGame game, Action? onPrompt = null)
    {
        var over = false;
        InternetReachability.OnInternetDisconnected += Finish;
        game.WaitUntil("a message", () => over || Overlay is { AwaitsReading: true, interactionAvialable: true });
        if (!over)
        {
            Overlay.OnMessageRead += Finish;
            onPrompt?.Invoke();
        }

        while (!over)
        {
            game.Tap(Overlay.skipDialogueButton);
        }

        InternetReachability.OnInternetDisconnected -= Finish;

        void Finish() => over = true;
    }
}
