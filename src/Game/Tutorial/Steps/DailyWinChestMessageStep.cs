/*
 * Brings the player back to the battle tab and, if the daily chest can be taken, focuses on it and
 * shows one message.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Progress.Chests.Slots;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Tells of the daily chest.</summary>
public sealed class DailyWinChestMessageStep : MenuStep
{
    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.Add(Speech(TutorialTexts.DailyChest));
    }

    protected override IEnumerator<Wait> Script()
    {
        LockMenu();
        yield return Wait.For(ReturnToBattleTab());
        yield return CoroutineTools.WaitSecond_0_2;
        // Leaving here still finishes the step, because MenuStep calls StepFinished however the
        // script ends.
        if (Scenes.Find<EverydayBattleCardboxController>() is not { chestAvialable: true } dailyChest)
        {
            yield break;
        }

        // The focus also keeps the message off the chest.
        FocusOn(dailyChest.RectNode, DailyWinChestTakeStep.FocusWidths);
        yield return Wait.Seconds(MessageDelay);
        Report(AnalyticsTutorialStep.EverydayWinChestDialogue);
        // The focus is not hidden afterwards: DailyWinChestTakeStep keeps a focus that it finds in
        // place.
        yield return Say(0);
    }
}
