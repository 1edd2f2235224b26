using GaleFront.Game.Core.Levels;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Gives the player the whole menu, and shows the way to the first rating battle, with which the tutorial ends.</summary>
public sealed class GuideToRatingMode : TutorialStepBase
{
    private const float GuideDelay = 1;

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);

        // None of them is shown at present.
        messages.Add(Speech(TutorialTexts.TrainingOver));
        messages.Add(Speech(TutorialTexts.Leagues));
        messages.Add(Speech(TutorialTexts.FirstRatingBattle));
    }

    public override void StepBegun()
    {
        base.StepBegun();
        TutorialMessage.BlockEnable = false;
        MainWindow.Instance!.WindowsSwitchEnabled = true;
        Events.OnSingleBattleStart += BattleStarted;
        Events.OnOnlineBattleStart += BattleStarted;
        StartRoutine(Guide());
    }

    public override void StopStep()
    {
        base.StopStep();
        Events.OnSingleBattleStart -= BattleStarted;
        Events.OnOnlineBattleStart -= BattleStarted;
    }

    public override void ForceSetTutorial() => ForceStock(RecruitStock);

    private static void SetPVPGameMode(WindowBattlePreparation preparationWindow)
    {
        preparationWindow.ToggleModesSwitch(false);
        preparationWindow.SetGameMode(GameModeType.PvP);
    }

    private IEnumerator<Wait> Guide()
    {
        yield return Wait.Seconds(GuideDelay);

        // The player may look round the other tabs first, and finds the hand again on the way back.
        while (true)
        {
            Tutorial.GuidePlayerToTab(LeftMenuButtonType.Map);
            yield return Wait.Until(() => CurrentWindow is WindowBattle);

            Tutorial.CancelGuideToTab();
            TutorialMessage.HandPointer.ShowPointerInMenu((RectNode)((WindowBattle)CurrentWindow!).fightButton, playActivity: true);
            yield return Wait.Until(() => CurrentWindow is not WindowBattle);
            TutorialMessage.HandPointer.HidePointer();
        }
    }

    private void BattleStarted()
    {
        // That window starts its battle in the very call that opens it, so this is the first that the step hears of it.
        if (Scenes.Find<WindowBattlePreparation>() is { } preparationWindow)
        {
            SetPVPGameMode(preparationWindow);
        }

        Report(AnalyticsTutorialStep.RatingBattleStart);
        StopStep();
        Tutorial.CancelGuideToTab();
        TutorialMessage.HandPointer.HidePointer();
        ManagerUtility.AnalyticsManager.SendTutorialCompleteEvent(AnalyticsManager.TutorialId);
        StepFinished();
    }
}
