/*
 * Drives the tutorial overlay directly, without playing the steps that would normally call it.
 * Messages, pointer, focus, hint and markers are set up in groups, each followed by a picture
 * after a wait that suits its animation. The pass preview and the versus screen come last, because
 * they need the overlay cleared and the tutorial moved to another step.
 */
using GaleFront.Game.Core;
using GaleFront.Game.Tutorial;
using GaleFront.Game.Tutorial.PassPreview;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Dev.Tour.Chapters;

/// <summary>Each piece of the overlay, called by hand: also those that no step of the sequence uses.</summary>
internal sealed class TutorialOverlayChapter : Chapter
{
    protected override void Play()
    {
        using var game = TestGame.Start(TestTutorial.Options with { Language = Plan.Language });
        TestTutorial.Idle();
        game.StartAt(TutorialStep.WaitToReloadMenuStep);
        var overlay = TestTutorial.Overlay;
        var fightButton = game.Find("FightButton");
        game.Pass(1);

        overlay.ShowMessage(TutorialTexts.TrainingOver, heroMessage: true, showTime: 0, speakerSid: 0, null);
        overlay.HandPointer.ShowPointerInMenu(overlay.skipDialogueButton, playActivity: true);
        Show("hero-message", 1.7f);
        game.Tap("SkipButton");
        Show("skip");
        // Declining to skip keeps the tutorial going, so the message can then be read in the usual
        // way.
        game.Tap("TutorialQuestion/CancelButton");
        game.ReadMessage();

        // The hand still points at the skip button from the first message.
        overlay.HandPointer.HidePointer();
        overlay.FocusManager.ActivateFocusAreaOnUI(fightButton, 480);
        overlay.ShowMessage(TutorialTexts.FirstRatingBattle, heroMessage: false, showTime: 8, speakerSid: 0, null);
        Show("plain-message", 2);
        game.ReadMessage();

        overlay.FocusManager.Hide();
        overlay.ShowHint(TutorialTexts.Leagues, null);
        overlay.ShowButtonShine(fightButton, new Vector3(2), Vector3.Zero);
        overlay.SetCanvasAttentionMarkers([new(-400, -100), new(400, 0)]);
        overlay.HandPointer.ShowPointerDragCard(new Vector2(-300, -350), new Vector2(200, 50), interval: 1);
        Show("hint-and-drag", 1.3f);

        // Clears the overlay's message state before the pass is laid out on a canvas of its own at
        // the order of windows.
        overlay.ResetTutorialMessage();
        var pass = TutorialBattlePass.Build();
        Scenes.Active.Add(Kit.Canvas(Canvases.WindowsOrder, Kit.Backdrop(), pass));
        pass.UpdateTutorialBattlePass((int)TutorialStep.Map_Tutorial_3, []);
        Show("pass-preview", 2);

        // The jump must come before the start, which takes no argument and so depends on the
        // current step.
        ManagerUtility.TutorialManager!.JumpTo((int)TutorialStep.Map_Tutorial_3);
        ManagerUtility.TutorialManager!.StartTutorialBattle();
        Show("versus", 3);

        void Show(string name, float after = 1)
        {
            game.Pass(after);
            Shot(name);
        }
    }
}
