/*
 * Draws one achievement as a row of medals, a description with a progress bar, and either a status
 * plate or a collect button. Build makes the widgets and stores them in the row's fields, and Init
 * then fills them, so Init needs a row that came from Build. The plate and the button are never
 * both shown.
 */
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Progress.Missions;

namespace GaleFront.Game.UI.Progress.Achievements;

/// <summary>One achievement: its grades, the progress towards the next, and that grade's reward once it is reached.</summary>
public sealed class AchievementsItemUI : Component
{
    public const int Grades = 3;

    private readonly Image[] grades = [.. Enumerable.Range(0, Grades).Select(_ => Kit.Icon("icon_medal", 96))];
    private Label achievementDescription = null!;
    private ProgressBarWithText progressBar = null!;
    private Node rewardsHolder = null!;
    private Node progressButton = null!;
    private Label progressCaption = null!;
    private Image rewardIcon = null!;
    private Label rewardCountText = null!;

    public static AchievementsItemUI Build()
    {
        // Made before its tree, because the builders below write to its fields and the button
        // takes its ClaimRewards.
        var row = new AchievementsItemUI();
        return Kit.Row(
            Kit.Row(row.grades).Gap(0).Pad(12).On("ui_plate", Theme.Edge),
            Kit.Column(
                Kit.Heading().Aligned(Anchor.Left).GrowWidth().Into(out row.achievementDescription),
                ProgressBarWithText.Build().GrowWidth().Into(out row.progressBar))
                .GrowWidth(),
            Kit.Box(Kit.Heading("", Theme.BodySize).Tinted(Theme.QuietText).Into(out row.progressCaption))
                .Size(400, Theme.ButtonHeight).On(PanelStyle.Well).Into(out row.progressButton),
            Kit.Button(MissionTexts.Collect, ButtonStyle.Good, row.ClaimRewards).Width(400).Into(out row.rewardsHolder)
                .Holding(Kit.Icon((Sprite?)null, 56).Into(out row.rewardIcon), Kit.Heading("", Theme.LeadSize).Into(out row.rewardCountText)))
            .Gap(Theme.Margin).Pad(new Insets(Theme.Margin, 0)).Height(184).GrowWidth().On(PanelStyle.Raised).As(row);
    }

    /// <param name="achDescr">A text's key.</param>
    public void Init(string achDescr, int need, int done, int grade, int rewardSid, int rewardCount)
    {
        achievementDescription.Saying(achDescr);
        rewardIcon.Sprite = ManagerUtility.Sprite.GetRewardSprite(rewardSid);
        rewardCountText.Text = $"{rewardCount}";
        progressBar.Init(done, need);

        // With need 10 and done 12, grade 1 shows the collect button, while grade 3, the last,
        // shows the plate with the Done text. With done 9 and grade 1 the plate says InProgress.
        var rewardWaits = done >= need && grade != Grades;
        rewardsHolder.SetActive(rewardWaits);
        progressButton.SetActive(!rewardWaits);
        progressCaption.Saying(grade == Grades ? MissionTexts.Done : MissionTexts.InProgress);
        foreach (var (index, image) in grades.Index())
        {
            // Grade 2 leaves the first two medals in their own colours and turns the third black.
            image.Color = index < grade ? Color.White : Color.Black;
        }
    }

    /// <summary>Does nothing: the server keeps no achievements.</summary>
    public void ClaimRewards()
    {
    }
}
