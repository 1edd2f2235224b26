/*
 * Puts up a small dialog whose accept and cancel buttons run actions given by the caller. It is
 * built once, hidden, and each Init fills it for one question and shows it. Close only hides it,
 * so the same panel can be filled again.
 */
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Progress.Missions;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>Asks whether to change a mission, for free or at a price. The missions' own rows ask through <see cref="WindowSimple"/>.</summary>
public sealed class RefreshMissionWindow : Component
{
    private Label titleText = null!;
    private Label descriptionText = null!;
    private Label freeResetText = null!;
    private Price resetQuestPriceText = null!;
    private Button acceptBtn = null!;
    private Button cancelBtn = null!;

    public static RefreshMissionWindow Build() => Kit.Dialog<RefreshMissionWindow>(DialogSize.Small, panel =>
    [
        Kit.Header(Kit.Title().Into(out panel.titleText), panel.Close),
        Kit.Paragraph("", Theme.LeadSize).Into(out panel.descriptionText),
        Kit.Paragraph().Tinted(Theme.Good).Into(out panel.freeResetText),
        Kit.Price(Theme.HeadingSize).Into(out panel.resetQuestPriceText),
        Kit.Row(
            Kit.Button(TaskTexts.Cancel, ButtonStyle.Secondary).Into(out panel.cancelBtn),
            Kit.Button(MissionTexts.Change, ButtonStyle.Primary).Into(out panel.acceptBtn)),
    ]).Hidden();

    /// <summary>
    /// Exactly one of the two lines under the description is shown. With freeResets at 2 it is the
    /// free text with the number 2 in it; at 0 or below it is the price of replaceCost in gold.
    /// </summary>
    public void Init(string title, string description, Action? OnAccept, Action? OnDecline, int freeResets, int replaceCost)
    {
        freeResetText.SetActive(freeResets > 0);
        resetQuestPriceText.SetActive(freeResets <= 0);
        titleText.Text = title;
        descriptionText.Text = description;
        freeResetText.Text = TextTranslate.Format(MissionTexts.AskFreeChange, freeResets);
        resetQuestPriceText.Show(Constants.GOLDSID, replaceCost, prefix: "x");
        // The actions are assigned, not added, so those of an earlier question are replaced.
        // Nothing here hides the panel after a press: only the header is wired to Close, and an
        // action that should end the dialog has to call it.
        acceptBtn.OnClick = OnAccept;
        cancelBtn.OnClick = OnDecline;
        SetActive(true);
    }

    public void Close() => SetActive(false);
}
