/*
 * Decides when a support report may be sent, builds its text and passes it to Submit. A change of
 * the email runs ValidateEmail, which stores its verdict in validatedEmail; edits of the
 * description or the subject also end in ChangeButtonIteraction(bool), which joins that verdict
 * with the other conditions. ShowSending ties both the spinner and the button to IsSending, and a
 * successful reply clears the form.
 */
using System.Text.RegularExpressions;

namespace GaleFront.Game.UI.Account.Support;

/// <summary>The form for writing to support.</summary>
public sealed partial class WindowSupport : ReportWindow
{
    private const int minDescriptionLength = 15;

    /// <summary>
    /// The verdict of the last ValidateEmail call. The button's test reads this and not the text,
    /// so a new address has to go through ValidateEmail first.
    /// </summary>
    private bool validatedEmail;

    public static bool IsEmail(string text) => EmailPattern().IsMatch(text);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        Init();
        ShowSending();
    }

    public void Init()
    {
        subjectDropdown.SetOptions(AccountTexts.Subjects.Select(key => TextTranslate.GetTextByPath(key)));
        descriptionText.Placeholder!.Text = TextTranslate.Format(AccountTexts.DescriptionPlaceholder, minDescriptionLength);
        // The address can be left from an earlier report, so it is tested again on each opening.
        ValidateEmail(emailText.Text);
    }

    public void ValidateEmail(string text)
    {
        validatedEmail = IsEmail(text);
        ChangeButtonIteraction();
    }

    public void ChangeButtonIteraction() => ChangeButtonIteraction(!IsSending);

    /// <summary>For a change of the subject, whichever it is.</summary>
    public void ChangeButtonIteraction(int value) => ValidateEmail(emailText.Text);

    public void ChangeButtonIteraction(bool isInteractable)
    {
        // All the conditions must hold at once. A description of 14 characters keeps the button
        // locked and one of 15 passes; spaces count too.
        var usable = isInteractable && validatedEmail && descriptionText.Text.Length >= minDescriptionLength && subjectDropdown.Caption.Text != "";
        reportButton.Interactable = usable;
        reportButton.Face.Sprite = usable ? ManagerUtility.Sprite.enableButton : ManagerUtility.Sprite.lockButton;
    }

    public void SendReport() => SendReport(emailText.Text, descriptionText.Text);

    public void SendReport(string email, string description)
    {
        var user = ManagerUtility.User.UserInfoData;
        Submit(
            email,
            $" {ApplicationId} |\n\n Message subject: {subjectDropdown.Caption.Text} |\n\n Description: {description} | \n\n User ID: {user.uID} | \n\n User name: {user.aka} |");
    }

    /// <summary>Keeps the address for the next report.</summary>
    public void Clear()
    {
        subjectDropdown.Value = 0;
        ClearDescription();
    }

    public void ClearDescription() => descriptionText.Text = "";

    protected override void WhenCreated()
    {
        emailText.ValueChanged += ValidateEmail;
        descriptionText.ValueChanged += _ => ChangeButtonIteraction();
    }

    protected override void ShowSending()
    {
        SendProgress.SetActive(IsSending);
        ChangeButtonIteraction();
    }

    protected override void OnBugReportComplete(bool didSucceed, string? errorMessage)
    {
        // After a failure the text stays in place, so the player can send it again without
        // retyping.
        if (didSucceed)
        {
            Clear();
        }
    }

    [GeneratedRegex("([a-zA-Z0-9]{1,20})[@]([a-zA-Z]{2,10})[.]([a-zA-Z]{2,10})[.]?([a-zA-Z]{2,10})?$")]
    private static partial Regex EmailPattern();
}
