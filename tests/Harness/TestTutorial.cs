using GaleFront.Game.Core;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.Tutorial.Steps;

namespace GaleFront.Harness;

/// <summary>Ways into the middle of the tutorial.</summary>
public static class TestTutorial
{
    /// <summary>For a launch whose body begins with <see cref="StartAt"/>.</summary>
    public static TestGameOptions Options { get; } = new() { Tutorial = true, WaitForMenu = false };

    /// <summary>The running tutorial's overlay.</summary>
    public static TutorialMessage Overlay => ManagerUtility.TutorialManager!.TutorialMessage;

    /// <summary>Puts the new account at a step while the game is still loading, and returns when that step has begun in the menu.</summary>
    public static void StartAt(this TestGame game, TutorialStep step)
    {
        game.WaitUntil("the player's state", () => ManagerUtility.User?.UserStateReceived == true);
        game.Server.Accounts.Edit(ServerBridge.UID!, account => account.Player.Tutorial.Step = (int)step);
        ManagerUtility.User.GetUserState();
        game.WaitForMenu();
    }

    /// <summary>Before the first frame: a tutorial whose steps only wait, for a test of what the rest of the game does at each.</summary>
    public static TutorialManager Idle() => Scenes.Persistent.Add(new TutorialManager { CreateStep = _ => new TemplateStep() });

    public static void JumpTo(this TutorialManager tutorial, int step) => tutorial.SetTutorialStep(step, sendRequest: false, forceSet: false);

    /// <summary>Waits for the next message, and taps Continue until it has been read.</summary>
    public static void ReadMessage(this TestGame game)
    {
        var read = false;
        game.WaitUntil("a message", () => Overlay is { AwaitsReading: true, interactionAvialable: true });
        Overlay.OnMessageRead += () => read = true;
        while (!read)
        {
            game.Tap(Overlay.skipDialogueButton);
        }
    }
}
