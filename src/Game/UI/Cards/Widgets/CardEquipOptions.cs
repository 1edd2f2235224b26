/*
 * Fills a small hidden yes-or-no dialog from the owner's texts and callbacks. Build lays it out
 * once; Init then shows it and stores the two sids with the callbacks, which Confirm and Cancel
 * read when a button is pressed. Either answer runs its callback first and hides the dialog
 * afterwards; a null callback just closes it.
 */
using GaleFront.Game.UI.Framework;

namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>Asks whether a squad should bring its hero into the deck with it.</summary>
public sealed class CardEquipOptions : Component
{
    private Label infoText = null!;
    private Label questionText = null!;
    private int squadSid;
    private int generalSid;
    private Action<int, int>? OnConfirm;
    private Action? OnCancel;

    public static CardEquipOptions Build() => Kit.Dialog<CardEquipOptions>(DialogSize.Small, panel =>
    [
        Kit.Paragraph().Into(out panel.infoText),
        Kit.Paragraph().Tinted(Theme.Gold).Into(out panel.questionText),
        Kit.Row(
            Kit.Button(CommonTexts.No, ButtonStyle.Secondary, panel.Cancel).Named("CancelButton"),
            Kit.Button(CommonTexts.Yes, ButtonStyle.Primary, panel.Confirm).Named("ConfirmButton")),
    ]).Hidden();

    /// <param name="OnConfirm">Takes the hero's sid, then the squad's.</param>
    public void Init(int sidTriedToEquip, int connectedGeneralSid, string infoText, string questionText, Action<int, int>? OnConfirm, Action? OnCancel)
    {
        SetActive(true);
        (squadSid, generalSid, this.OnConfirm, this.OnCancel) = (sidTriedToEquip, connectedGeneralSid, OnConfirm, OnCancel);
        (this.infoText.Text, this.questionText.Text) = (infoText, questionText);
    }

    public void Confirm()
    {
        // The hero comes first here, although Init takes the squad first. Both are ints, so the
        // compiler would accept them swapped.
        OnConfirm?.Invoke(generalSid, squadSid);
        SetActive(false);
    }

    public void Cancel()
    {
        OnCancel?.Invoke();
        SetActive(false);
    }
}
