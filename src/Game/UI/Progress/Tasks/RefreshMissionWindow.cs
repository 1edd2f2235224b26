using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Progress.Missions;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>Asks whether to change a mission, for free or at a price. The missions' own rows ask through <see cref="WindowSimple"/>.</summary>
public sealed class RefreshMissionWindow : Component
{
    private Label titleText = null!;
    private Label descriptionText = null!;
    private Label freeResetText = null!;
    private Label resetQuestPriceText = null!;
    private Node priceHolder = null!;
    private Button acceptBtn = null!;
    private Button cancelBtn = null!;

    public static RefreshMissionWindow Build() => Kit.Dialog<RefreshMissionWindow>(DialogSize.Small, panel =>
    [
        Kit.Header(Kit.Title().Into(out panel.titleText), panel.Close),
        Kit.Paragraph("", Theme.LeadSize).Into(out panel.descriptionText),
        Kit.Paragraph("", Theme.CaptionSize).Tinted(Theme.Good).Into(out panel.freeResetText),
        Kit.Chip(Kit.Icon("icon_gold", 56), Kit.Heading().Into(out panel.resetQuestPriceText)).Into(out panel.priceHolder),
        Kit.Row(
            Kit.Button(TaskTexts.Cancel, ButtonStyle.Secondary).Into(out panel.cancelBtn),
            Kit.Button(MissionTexts.Change, ButtonStyle.Primary).Into(out panel.acceptBtn)),
    ]).Hidden();

    public void Init(string title, string description, Action? OnAccept, Action? OnDecline, int freeResets, int replaceCost)
    {
        freeResetText.SetActive(freeResets > 0);
        priceHolder.SetActive(freeResets <= 0);
        titleText.Text = title;
        descriptionText.Text = description;
        freeResetText.Text = TextTranslate.Format(MissionTexts.AskFreeChange, freeResets);
        resetQuestPriceText.Text = $"x{replaceCost}";
        acceptBtn.OnClick = OnAccept;
        cancelBtn.OnClick = OnDecline;
        SetActive(true);
    }

    public void Close() => SetActive(false);
}
