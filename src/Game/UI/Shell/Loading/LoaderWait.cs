/*
 * Shows one bar across the downloads and the scene load that follows them. Callers report a
 * download through SetProgressWithLabel, then hand the scene's operation to StartShowProgress,
 * whose routine moves the bar until the load is done, holds it full for a moment and destroys the
 * node. The node is kept across scenes from its creation on, because that routine has to outlive
 * the scene it began in.
 */
using GaleFront.Game.Core.Timing;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Shell.Loading;

/// <summary>A progress bar with a label that outlives the scene load it shows. Downloads fill nine tenths of it.</summary>
public sealed class LoaderWait : Component
{
    private const float DownloadShare = 0.9f;

    private ProgressBarDefault progressBar = null!;
    private Label loadTitleLabel = null!;

    public static LoaderWait Build()
    {
        var loader = new LoaderWait();
        return Kit.Canvas(Canvases.WindowsOrder, TitleScreen.Progress(out loader.loadTitleLabel, out loader.progressBar)).As(loader);
    }

    public void Initialize() => Node.KeepAcrossScenes();

    public void StartShowProgress(SceneOperation ao) => StartRoutine(Follow(ao));

    public void SetProgressWithLabel(float maxValue, float curValue, string? textLabel)
    {
        // With 50 of 100 loaded the bar stands at 0.5 * 0.9 = 0.45, and the last tenth is left for
        // the scene.
        SetProgress(curValue / maxValue * DownloadShare);
        SetLabel(textLabel);
    }

    public void SetProgress(float fillrate) => progressBar.Value = fillrate;

    /// <summary>
    /// Null keeps the text that is showing, so a caller can move the bar alone.
    /// </summary>
    public void SetLabel(string? label) => loadTitleLabel.Text = label ?? loadTitleLabel.Text;

    public void HideThisWindow() => Node.Destroy();

    protected override void WhenCreated() => Initialize();

    private IEnumerator<Wait> Follow(SceneOperation load)
    {
        SetLabel(TextTranslate.GetTextByPath(ShellTexts.MovingToFront));
        while (!load.IsDone)
        {
            SetProgress(Maths.Lerp(DownloadShare, 1, load.Progress) * DownloadShare);
            yield return Wait.Frame;
        }

        SetProgress(1);
        yield return CoroutineTools.WaitSecond_1;
        HideThisWindow();
    }
}
