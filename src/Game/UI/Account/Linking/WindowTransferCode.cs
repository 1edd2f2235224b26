/*
 * Runs the transfer code dialog in two modes, chosen by whether an answer callback came with the
 * opening. With one, the player can make a code or enter one; without one, the account's current
 * code is shown, with the choice to copy it, revoke it or enter another. Make stores its code and
 * closes, and CloseWindow is where the waiting caller gets its answer.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform;
using GaleFront.Platform.Social;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>The social login's dialog: makes a transfer code, takes another account's, and shows the one that the account has.</summary>
public sealed partial class WindowTransferCode : Window
{
    private const string AnswerKey = "answer";

    /// <summary>
    /// Non-null while a caller waits. It also selects the mode on opening.
    /// </summary>
    private Action<TransferCode?>? answer;
    /// <summary>
    /// Set by Make alone, so closing after a successful Take, or with no choice made, answers null.
    /// </summary>
    private TransferCode? made;

    private static FBManager Login => SocialManager.Instance.FBManager;

    /// <summary>Answers once the dialog has closed: with the code that the player made, or with null.</summary>
    public static void Ask(Action<TransferCode?> answer)
    {
        if (ManagerUtility.WindowManager.OpenWindow<WindowTransferCode>(new() { [AnswerKey] = answer }) is null)
        {
            // No window will close later, so the caller is answered here and isn't left waiting.
            answer(null);
        }
    }

    public static void Show() => ManagerUtility.WindowManager.OpenWindow<WindowTransferCode>();

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        answer = contentParams.Read<Action<TransferCode?>>(AnswerKey);
        askHolder.SetActive(answer is not null);
        // Set apart from its holder because EnterAnother reveals the holder in the mode without a
        // caller, where a made code would have nobody to go to.
        makePanel.SetActive(answer is not null);
        codeHolder.SetActive(answer is null);
        codeText.Text = Login.Network.CurrentToken?.Text;
        makeButton.Interactable = ManagerUtility.User.IsTutorialFinished;
        makeText.Saying(makeButton.Interactable ? AccountTexts.MakeText : AccountTexts.CodeAfterTutorial);
        serverNote.Saying(Settings.HasBuiltInServer ? AccountTexts.BuiltInServer : AccountTexts.OneServer);
        // Called directly as well, so the button and hint are reset even if the assignment raises
        // no change.
        CheckInput(codeInput.Text = "");
    }

    public override void CloseWindow()
    {
        // Both fields are copied and cleared before the callback runs, and the callback comes
        // after the base close. A callback that calls Ask again thus finds a closed dialog, and
        // its new answer isn't wiped.
        var (waiting, code) = (answer, made);
        answer = null;
        made = null;
        base.CloseWindow();
        waiting?.Invoke(code);
    }

    protected override void WhenCreated() => codeInput.ValueChanged += CheckInput;

    private void CheckInput(string text)
    {
        takeButton.Interactable = TransferCode.Parse(text) is not null;
        // A half-typed code keeps the ordinary hint; the warning waits until the text is complete
        // and still can't be parsed.
        var mistyped = !takeButton.Interactable && TransferCode.IsComplete(text);
        takeText.Saying(mistyped ? AccountTexts.Typo : AccountTexts.TakeText).Tinted(mistyped ? Theme.BadText : Theme.Text);
    }

    private void Make()
    {
        made = TransferCode.Create();
        CloseWindow();
    }

    /// <summary>
    /// The parse can't give null here as long as the button follows CheckInput, which enables it
    /// for text that parses. An unknown code leaves the dialog open, and the next edit restores the
    /// hint.
    /// </summary>
    private void Take() => Login.Enter(
        TransferCode.Parse(codeInput.Text)!.Token,
        whenKnown: CloseWindow,
        whenUnknown: () => takeText.Saying(AccountTexts.UnknownCode).Tinted(Theme.BadText));

    private void EnterAnother()
    {
        codeHolder.SetActive(false);
        askHolder.SetActive(true);
    }

    /// <summary>
    /// Line breaks turn into spaces before trimming, so a code copied across two lines fits the
    /// input as one.
    /// </summary>
    private void Paste() => codeInput.Text = Clipboard.Text.ReplaceLineEndings(" ").Trim();

    private void Copy()
    {
        Clipboard.Text = codeText.Text;
        AccountNotices.Show(AccountTexts.Copied);
    }

    /// <summary>
    /// The dialog closes before the code is revoked, so a dead code doesn't stay on display.
    /// </summary>
    private void Revoke() => WindowSimple.VerificationWindow(
        () =>
        {
            CloseWindow();
            Login.Revoke();
        },
        TextTranslate.GetTextByPath(AccountTexts.Revoke),
        TextTranslate.GetTextByPath(AccountTexts.RevokeQuestion));
}
