/*
 * Points the player at the daily chest on the battle tab and waits until it is opened, or passes
 * straight on if there is none to take.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Progress.Chests.Opening;
using GaleFront.Game.UI.Progress.Chests.Slots;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Leads to the daily chest, which the training battles have filled.</summary>
public sealed class DailyWinChestTakeStep : MenuStep
{
    /// <summary>Wide enough for the corners of its slot.</summary>
    public const float FocusWidths = 1.35f;

    protected override IEnumerator<Wait> Script()
    {
        LockMenu();
        yield return Wait.For(ReturnToBattleTab());
        if (Scenes.Find<EverydayBattleCardboxController>() is { chestAvialable: true } dailyChest)
        {
            // A focus that is already set, as by DailyWinChestMessageStep, is kept instead of
            // being started again.
            if (TutorialMessage.FocusManager.Target is null)
            {
                FocusOn(dailyChest.RectNode, FocusWidths);
            }

            TutorialMessage.LeadTo<WindowBattle>(dailyChest.RectNode);
            yield return Wait.Until(() => CurrentWindow is WindowChestOpen || !dailyChest.chestAvialable);
            Report(AnalyticsTutorialStep.EverydayWinChestOpened);
        }

        // Also reached when no chest was available, so that the blocker raised by LockMenu does
        // not outlast the step.
        StopPointing();
        TutorialMessage.BlockEnable = false;
    }
}
