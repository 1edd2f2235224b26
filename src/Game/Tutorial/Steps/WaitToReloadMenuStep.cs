using GaleFront.Game.Core.Bundles;
using GaleFront.Game.Core.Timing;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell.Loading;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>Waits for the bundles that the first real battle needs, and for a menu that is built with them.</summary>
public sealed class WaitToReloadMenuStep : MenuStep
{
    private static AssetBundlesManager Bundles => ManagerUtility.Bundles;

    /// <summary>A menu that was built during a download keeps its fight button locked.</summary>
    private static bool IsMenuOutdated =>
        Bundles.needToReload || !ManagerUtility.WindowManager.GetWindow<WindowBattle>()!.fightButton.Require<Button>().Interactable;

    protected override void BlockedZoneClick() => Toast(TutorialTexts.WaitForDownload);

    protected override IEnumerator<Wait> Script()
    {
        TutorialMessage.BlockEnable = Bundles.finishedLoading;
        yield return Wait.Until(() => Bundles.finishedLoading);
        if (IsMenuOutdated)
        {
            // The step begins again in the new menu, and finishes there.
            ReloadMenu();
        }

        yield return CoroutineTools.WaitSecond_0_5;
        Report(AnalyticsTutorialStep.MenuReload);
    }

    private static void ReloadMenu()
    {
        if (Scenes.Find<BundlesBackgroundLoadingScreen>() is { } strip)
        {
            strip.FinishLoading();
        }
        else
        {
            ManagerUtility.LevelLoader.GoToMenu();
        }
    }
}
