/*
 * Shows one mission as a small row with its star, title, and either a progress bar or a check
 * mark. Build creates the row once, and Init can be called again to give it another mission or
 * hide it with null. Tapping opens the missions window at that mission's type.
 */
using GaleFront.Game.Data.Progress;
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Progress.Missions.Summary;

/// <summary>One mission of the summary. A tap opens its tab.</summary>
public sealed class MiniQuestItemUI : Component
{
    public const float Height = Theme.SmallButtonHeight;

    private Label questNameText = null!;
    private ProgressBarWithText progressBar = null!;
    private Node completedHolder = null!;
    private Tween notificationTween = null!;
    private Image starImg = null!;

    public DataQuest? currentQuestData { get; private set; }

    public static MiniQuestItemUI Build()
    {
        // The tween is made along with the row so that the backing plate can take it and Init can
        // later switch the same one on and off.
        var row = new MiniQuestItemUI { notificationTween = new TweenAlpha { From = 0.1f, To = 0.4f, Duration = 0.7f, Style = PlayStyle.PingPong } };
        var look = Kit.Row(
            Kit.Image("ui_plate").Tinted(Theme.Good).Fill(3).With(row.notificationTween),
            Kit.Icon((Sprite?)null, 44).Into(out row.starImg),
            Kit.Paragraph("", Theme.SmallSize).Aligned(Anchor.Left).Height(Height).Set(name => name.LineHeight = 1.1f).Into(out row.questNameText),
            ProgressBarWithText.Build().Width(136).Into(out row.progressBar),
            Kit.Icon("icon_check", 48).Into(out row.completedHolder),
            Kit.Divider().Along(Anchor.Bottom));
        return Kit.Tappable(look.Gap(10).Pad(new Insets(12, 0)).Height(Height).GrowWidth().Named(nameof(MiniQuestItemUI)), row.ToMissionsWindow)
            .With(new MiniQuestMapBlocker()).Tagged(Canvases.OverMapTag).As(row);
    }

    /// <summary>Without a mission the row is hidden.</summary>
    public void Init(DataQuest? questData)
    {
        currentQuestData = questData;
        SetActive(questData is not null);
        if (questData is null)
        {
            return;
        }

        var (quests, sprites) = (ManagerUtility.User.questsManager, ManagerUtility.Sprite);
        var (progress, taken) = (quests.GetMissionProgress(questData.Id), quests.GetMissionRewardTaken(questData.Id));
        questNameText.Text = TextTranslate.GetTextByPath(questData.title);
        // Only the first kind of star is pictured, and the check is needed because First throws on
        // an empty collection.
        if (questData.starPoints.Count > 0)
        {
            starImg.Sprite = sprites.GetCurrencySprite(questData.starPoints.Keys.First());
        }

        // The check mark takes the place of the bar once the reward is taken.
        completedHolder.SetActive(taken);
        progressBar.SetActive(!taken);
        progressBar.Init(progress, questData.need);
        progressBar.FillColor = progress < questData.need ? sprites.progressBarColor : sprites.fullProgressBarColor;
        // The plate pulses only while a reward waits. With a need of 5, that is from progress 5
        // until it is taken; before and after, the tween is off.
        notificationTween.SetActive(!taken && progress >= questData.need);
        notificationTween.PlayForward();
    }

    /// <summary>
    /// Needs a mission, which a visible row has, since Init hides the row when given null.
    /// </summary>
    public void ToMissionsWindow() => WindowQuests.Open(currentQuestData!.missionType);
}
