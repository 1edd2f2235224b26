/*
 * Waits until nothing lies over the tabs, puts the focus on the battle pass button and holds the
 * step until its one message has been read.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Chests.Opening;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Shows the battle pass button, once the daily chest has been emptied.</summary>
public sealed class BattlePassMessageStep : MenuStep
{
    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.Add(Speech(TutorialTexts.BattlePass));
    }

    public override bool Needs(Window window) => window is WindowChestOpen;

    protected override IEnumerator<Wait> Script()
    {
        LockMenu();
        yield return UntilOnTab();
        FocusOn(Shell.battlePassButton.RectNode, 1.5f);
        yield return Wait.Seconds(MessageDelay);

        Report(AnalyticsTutorialStep.BattlePassDialogue);
        yield return Say(0);
        TutorialMessage.FocusManager.Hide();
        // LockMenu turned the side buttons off at the start; this gives them back before the step
        // finishes.
        Shell.WindowsSwitchEnabled = true;
    }
}
