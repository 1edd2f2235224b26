using GaleFront.Game.Core.Bundles;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Bars;

namespace GaleFront.Game.UI.Shell.Loading;

/// <summary>Shows the download of the bundles, and after it the load of the menu.</summary>
public class BundlesLoadingScreen : Component
{
    protected Label loadingProgressText = null!;
    protected ProgressBarDefault loadingProgress = null!;

    private Routine? progressRoutine;

    protected static AssetBundlesManager Bundles => ManagerUtility.Bundles;

    /// <summary>The title screen. It asks for no text until it is initialised, as the texts are themselves a download.</summary>
    public static BundlesLoadingScreen Build() => Kit.Widget<BundlesLoadingScreen>(screen =>
    [
        TitleScreen.Build(),
        TitleScreen.Progress(out screen.loadingProgressText, out screen.loadingProgress),
    ]).Fill();

    /// <summary>Early in the tutorial the screen keeps out of the way, and tries again at each step.</summary>
    public virtual void Init()
    {
        ManagerUtility.EventManager.OnTutorialStepUpdate -= Init;
        if (ManagerUtility.TutorialManager?.CurrentTutorialStep is not < (int)TutorialStep.FirstCardEquipStep)
        {
            ShowBundlesProgress();
            return;
        }

        if (Scenes.Active.Name == SceneNames.Menu)
        {
            Close();
        }

        ManagerUtility.EventManager.OnTutorialStepUpdate += Init;
    }

    public void ShowBundlesProgress()
    {
        if (Bundles.finishedLoading)
        {
            return;
        }

        SetActive(true);
        StopFollowing();
        Bundles.OnBundlesLoaded += BundlesLoadingFinished;
        progressRoutine = StartRoutine(FollowBundles());
    }

    public void ShowSceneLoadProgress(SceneOperation ao) => StartRoutine(FollowScene(ao));

    public void Close() => SetActive(false);

    protected virtual void BundlesLoadingFinished() => StopFollowing();

    protected virtual void UpdateLoadingTexts() => loadingProgressText.Text = TextTranslate.GetTextByPath(ShellTexts.Loading);

    protected virtual void SetProgressFill(float portion) => loadingProgress.Value = portion;

    protected override void WhenEnabled()
    {
        Lang.OnLanguageChanged += UpdateLoadingTexts;
        SetProgressFill(0);
    }

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= UpdateLoadingTexts;

    protected override void WhenDestroyed()
    {
        StopFollowing();
        ManagerUtility.EventManager?.OnTutorialStepUpdate -= Init;
    }

    private void StopFollowing()
    {
        StopRoutine(progressRoutine);
        Bundles?.OnBundlesLoaded -= BundlesLoadingFinished;
    }

    private IEnumerator<Wait> FollowBundles()
    {
        while (true)
        {
            UpdateLoadingTexts();
            SetProgressFill(Bundles.bytesToLoad == 0 ? 1 : Maths.Clamp01((float)Bundles.bytesLoaded / Bundles.bytesToLoad));
            yield return Wait.Frame;
        }
    }

    /// <summary>The bar does not run back from where the bundles left it.</summary>
    private IEnumerator<Wait> FollowScene(SceneOperation load)
    {
        while (!load.IsDone)
        {
            SetProgressFill(Math.Max(load.Progress, loadingProgress.Value));
            yield return Wait.Frame;
        }
    }
}
