using GaleFront.Game.Battle.Core;
using GaleFront.Game.Core;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Harness;

/// <summary>
/// Plays the tutorial by pointer and knows nothing of its steps: it reads each message, taps where the hand or the open zone is, and
/// closes whatever else comes up by that window's own buttons.
/// </summary>
/// <param name="whims">Makes it dawdle, tap and drag in the wrong places, and press the back key. Without it, it does as it is told.</param>
public sealed class Newcomer(TestGame game, Random? whims = null)
{
    private const float SecondsToLook = 0.7f;
    private const float LongestDawdle = 20;

    /// <summary>In seconds of the player's time at one step, outside its battle.</summary>
    private const float MenuPatience = 300;
    private const float BattlePatience = 1800;

    private const string Glow = "BattleButtonGlow";
    private const string RenameButton = "WindowRename/RenameButton";

    private static readonly string[] WaysOn = ["TakeButton", "ReturnButton", "CloseButton", "BackButton"];

    /// <summary>Called at each message, pointing hand and request for a name, before the player acts on it.</summary>
    public Action? OnPrompt { get; set; }

    /// <summary><see cref="TutorialManager.StepCount"/> once the tutorial is over.</summary>
    public static int Step =>
        ManagerUtility.User?.IsTutorialFinished == true ? TutorialManager.StepCount : ManagerUtility.TutorialManager?.CurrentTutorialStep ?? 0;

    private static TutorialMessage Overlay => TestTutorial.Overlay;

    private static bool IsFighting => BattleCore.Current is { isBattleStart: true, isBattleEnd: false };

    private static bool CanAct => Step < TutorialManager.StepCount && (ManagerUtility.MenuLoaded || ManagerUtility.loadedScene == LoadedSceneType.Battle);

    public void PlayToTheEnd() => PlayPast(TutorialStep.GuideToRatingMode);

    /// <summary>Returns when a later step is current, and fails at a step that does not end.</summary>
    public void PlayPast(TutorialStep last)
    {
        for (var step = Step; step <= (int)last; step = Step)
        {
            var (inMenu, inBattle) = (0f, 0f);
            while (Step == step)
            {
                var (start, fighting) = (Clock.RealTime, IsFighting);
                MakeAMove();
                (fighting ? ref inBattle : ref inMenu) += Clock.RealTime - start;
                if (inMenu > MenuPatience || inBattle > BattlePatience)
                {
                    throw new TimeoutException($"Stuck at step {step}, {(TutorialStep)step}. {game.Situation()}");
                }
            }
        }
    }

    /// <summary>Takes one look at the screen, acts on it, and lets a moment pass.</summary>
    public void MakeAMove()
    {
        if (CanAct && IsFighting)
        {
            new TrainingPlayer(game, whims) { OnPrompt = OnPrompt }.MakeAMove();
            return;
        }

        if (CanAct && !Overlay.Question.IsOpen && whims?.Next(3) == 0)
        {
            Stray(whims);
        }
        else if (CanAct)
        {
            Act();
        }

        // A hasty player's next tap comes before the screen has answered the last.
        game.Pass(whims?.Next(4) == 0 ? Frames.Length * whims.Next(1, 10) : SecondsToLook);
    }

    private static Vector2 Anywhere(Random whims) => new Vector2(whims.NextSingle(), whims.NextSingle()) * Screen.Size;

    private static Vector2? PointedAt() => Overlay.IsGuiding ? Overlay.HandPointer.Target?.Point ?? Overlay.Blocker.Zone?.Center : null;

    private void Act()
    {
        if (Overlay.Question.IsOpen)
        {
            TapIfPossible("TutorialQuestion/CancelButton");
        }
        else if (Overlay.AwaitsReading)
        {
            FollowPrompt(() => Overlay.interactionAvialable ? Overlay.skipDialogueButton.WorldRect.Center : null);
        }
        else if (PointedAt() is not null)
        {
            FollowPrompt(PointedAt);
        }
        else if (ManagerUtility.WindowManager.currentOpenedWindow is { IsBaseWindow: false } && !Array.Exists(WaysOn, TapIfPossible))
        {
            FollowPrompt(() => game.CanTap(RenameButton) ? game.PointOf(game.Find(RenameButton)) : null, otherwise: Screen.Size * new Vector2(0.1f, 0.5f));
        }
        else if (ManagerUtility.WindowManager.currentOpenedWindow is { IsBaseWindow: true } && !Overlay.BlockEnable)
        {
            // Nothing points anywhere: a glowing button is the last hint, and the first tab is where to look for it.
            TapIfPossible(game.IsShown(Glow) ? Glow : "MapButton");
        }
    }

    /// <summary>Looks twice, as whoever is told of the prompt may let time pass.</summary>
    private void FollowPrompt(Func<Vector2?> look, Vector2? otherwise = null)
    {
        if (look() is not null)
        {
            OnPrompt?.Invoke();
        }

        if ((look() ?? otherwise) is { } point)
        {
            game.Tap(point);
        }
    }

    private bool TapIfPossible(string widget)
    {
        if (!game.CanTap(widget))
        {
            return false;
        }

        game.Tap(widget);
        return true;
    }

    private void Stray(Random whims)
    {
        var shown = Overlay.HandPointer.Target?.Point ?? Anywhere(whims);
        switch (whims.Next(9))
        {
            case 0: game.Pass(LongestDawdle * MathF.Pow(whims.NextSingle(), 3)); break;
            case 1 or 2: game.PressBack(); break;
            case 3: game.Drag(shown, Anywhere(whims)); break;
            case 4: game.Wheel(shown, whims.Next(-4, 5)); break;
            case 5: TypeSomething(whims); break;
            default: game.Tap(Anywhere(whims)); break;
        }
    }

    private void TypeSomething(Random whims)
    {
        if (TapIfPossible("InputField"))
        {
            game.Type($"Rookie{whims.Next(100)}");
        }
    }
}
