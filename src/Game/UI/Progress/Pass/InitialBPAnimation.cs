using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.UI.Framework.Effects;
using GaleFront.Game.UI.Progress.Pass.Cells;

namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>
/// The bar along the row of levels. When points were gained since it last finished, it grows from the old amount to the new one and takes
/// the row along.
/// </summary>
public sealed class InitialBPAnimation : Component
{
    private const float minProgressDuration = 1;
    private const float maxProgressDuration = 2.5f;
    private const float LevelsOfLongestRun = 5;
    private const float BarHeight = 36;

    private RectNode progressFiller = null!;
    private UiParticles sparks = null!;
    private ScrollView contentScroll = null!;
    private Node tapBlocker = null!;
    private RectNode levelsHolder = null!;
    private BattlePassProgressInfo progressInfo = null!;
    private List<LevelRewardItem> levelRewardItems = [];
    private int previousProgress;
    private int previousLevel;
    private int currentProgress;
    private int currentLevel;
    private bool firstOpen;
    private bool waitsForWindow;
    private int? seasonInView;
    private int? progressInView;
    private Routine? animationCor;

    public bool IsRunning => animationCor is not null;

    public float FillWidth => progressFiller.Width;

    private static LocalGameSettingsData Settings => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    private int SeasonId => progressInfo.BattlePass?.seasonID ?? 0;

    /// <summary>The bar, for the content of the view.</summary>
    /// <param name="skip">To be laid over the view: it takes the taps while the bar grows.</param>
    public static InitialBPAnimation Build(ScrollView view, out Box skip)
    {
        var bar = Kit.Widget<InitialBPAnimation>(bar =>
        [
            Kit.Image("ui_fill").Tinted(Theme.Energy).Width(0).Along(Anchor.Left, margin: 4).Into(out bar.progressFiller)
                .Holding(Fireworks.Fountain().Size(0, 0).At(Anchor.Right).Into(out bar.sparks)),
        ]);
        bar.contentScroll = view;
        skip = Kit.Box().Fill().OnTap(bar.SkipAnimation).Hidden().Into(out bar.tapBlocker);
        return BattlePassLayout.OnStrip(bar.On("ui_track").Height(BarHeight).Along(Anchor.Center));
    }

    /// <param name="items">The cells in use, one for each level.</param>
    public void Init(RectNode levelsHolder, BattlePassProgressInfo info, List<LevelRewardItem> items)
    {
        this.levelsHolder = levelsHolder;
        progressInfo = info;
        levelRewardItems = items;
        currentProgress = info.CurrentProgress;
        currentLevel = info.CurrentPassLevel;

        // The stored level may be one that this pass lacks, so it is worked out again; and the bar never runs backwards.
        previousProgress = (seasonInView == SeasonId ? progressInView : null) ?? Settings.GetShownBattlePass(SeasonId).Progress;
        previousLevel = info.BattlePass?.GetLevelForPoints(Math.Clamp(previousProgress, 0, currentProgress)) ?? 0;
        firstOpen = !Settings.CheckWindowVisited(VisitedWindows.BattlePass);

        Node.SiblingIndex = 0;
        waitsForWindow = !IsActiveAndEnabled;
        if (!waitsForWindow)
        {
            StartInit();
        }
    }

    /// <summary>While its window stays open the bar goes on from where it stands; the next opening starts from what is stored.</summary>
    public void CloseWindow() => progressInView = null;

    public void SkipAnimation()
    {
        if (IsRunning)
        {
            FinishAnimation();
            contentScroll.HorizontalPosition = (float)currentLevel / levelRewardItems.Count;
        }
    }

    /// <summary>The fill ends under a level's badge when the points are just that level's, and moves evenly from there to the next.</summary>
    public float GetWidthForProgress(int progress, int level)
    {
        if (level >= levelRewardItems.Count)
        {
            return levelsHolder.Width;
        }

        var pass = progressInfo.BattlePass!;
        var (start, startPoints) = level > 0 ? (levelRewardItems[level - 1].Middle, pass.GetPointsForLevel(level)) : (0, 0);
        return Maths.Lerp(start, levelRewardItems[level].Middle, Maths.InverseLerp(startPoints, pass.GetPointsForLevel(level + 1), progress));
    }

    protected override void WhenEnabled()
    {
        if (waitsForWindow)
        {
            waitsForWindow = false;
            After(Wait.Frame, StartInit);
        }
    }

    protected override void WhenDisabled()
    {
        if (IsRunning)
        {
            FinishAnimation();
        }
    }

    private void StartInit()
    {
        if (IsRunning)
        {
            return;
        }

        var isNewRow = seasonInView != SeasonId;
        seasonInView = SeasonId;
        if (previousProgress != currentProgress && !firstOpen && levelRewardItems.Count > 0)
        {
            animationCor = StartRoutine(StartAnimation());
            return;
        }

        SetProgress();
        if (isNewRow)
        {
            Layouts.Flush();
            contentScroll.HorizontalPosition = firstOpen ? 0 : ScrollPositionOf(currentLevel);
        }
    }

    private void SetProgress()
    {
        progressInView = currentProgress;
        progressFiller.Width = GetWidthForProgress(currentProgress, currentLevel);
    }

    /// <summary>Where the level's badge, and with it the end of the fill, is in the middle of the view.</summary>
    private float ScrollPositionOf(int level) =>
        level < 1 || contentScroll.Range.X <= 0 ? 0 : Maths.Clamp01((levelRewardItems[level - 1].Middle - contentScroll.Viewport.Width / 2) / contentScroll.Range.X);

    /// <summary>Reads its end anew in every frame, as a state reply may move it.</summary>
    private IEnumerator<Wait> StartAnimation()
    {
        tapBlocker.SetActive(true);
        sparks.Play();
        SoundUtils.PlaySfx(SoundNames.PassProgress);
        Layouts.Flush();
        contentScroll.StopMovement();

        var currentFillerWidth = GetWidthForProgress(Math.Min(previousProgress, currentProgress), previousLevel);
        var initial = ScrollPositionOf(previousLevel);
        var duration = Maths.Lerp(minProgressDuration, maxProgressDuration, Maths.InverseLerp(1, LevelsOfLongestRun, currentLevel - previousLevel));
        var time = 0f;
        do
        {
            var offset = Curve.EaseInOut.Evaluate(time / duration);
            progressFiller.Width = Maths.Lerp(currentFillerWidth, GetWidthForProgress(currentProgress, currentLevel), offset);
            contentScroll.HorizontalPosition = Maths.Lerp(initial, ScrollPositionOf(currentLevel), offset);
            yield return Wait.Frame;
            time += Clock.DeltaTime;
        }
        while (time < duration && progressFiller.Width != GetWidthForProgress(currentProgress, currentLevel));

        contentScroll.HorizontalPosition = ScrollPositionOf(currentLevel);
        FinishAnimation();
    }

    private void FinishAnimation()
    {
        StopRoutine(animationCor);
        animationCor = null;
        sparks.Stop();
        SoundUtils.StopSoundGroup(SoundNames.PassProgress);
        SetProgress();
        tapBlocker.SetActive(false);
        Settings.SetShownBattlePass(SeasonId, currentProgress, currentLevel);
    }
}
