/*
 * Builds a banner of a title and a row of stars, and fills both once, on creation, from the number
 * of training battles passed; a later change of that number does not reach it.
 */
namespace GaleFront.Game.Tutorial.Overlay;

/// <summary>Says on the versus screen which training battle comes now.</summary>
public sealed class TutorialLoadingScreenOverlay : Component
{
    private const int TrainingBattles = 5;

    private Label trainingBattleText = null!;

    public static TutorialLoadingScreenOverlay Build() => Kit.Widget<TutorialLoadingScreenOverlay>(overlay =>
    [
        Kit.Row(
                Kit.Title().FontSize(Theme.SubtitleSize).Into(out overlay.trainingBattleText),
                Kit.Row([.. Enumerable.Range(0, TrainingBattles).Select(_ => TutorialLoadingStar.Build())]).Gap(8))
            .Gap(Theme.Margin).Pad(new Insets(48, 0)).Height(104).On(PanelStyle.Accent).At(Anchor.Top, 0, Theme.Gap).Appearing(delay: 0.4f),
    ]).Fill();

    protected override void WhenCreated()
    {
        var passed = ManagerUtility.TutorialManager!.PassedTutorialFights;
        trainingBattleText.Text = TextTranslate.Format(TutorialTexts.TrainingBattleNumber, passed + 1);
        foreach (var (index, star) in GetAllInChildren<TutorialLoadingStar>().Index())
        {
            // With 2 battles passed, the title counts 3, stars 0 and 1 are passed, star 2 is
            // current, and 3 and 4 are locked.
            star.Init(index < passed ? StarViewMode.Passed : index == passed ? StarViewMode.Current : StarViewMode.Locked);
        }
    }
}
