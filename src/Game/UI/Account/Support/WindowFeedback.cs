/*
 * Shows the inherited feedback form as a dialog of its own, and drops the typed text on closing so
 * that the next opening starts empty.
 */
namespace GaleFront.Game.UI.Account.Support;

/// <summary>The feedback form on its own.</summary>
public sealed class WindowFeedback : FeedbackForm
{
    public static WindowFeedback Build() => Kit.Dialog<WindowFeedback>(DialogSize.Large, window =>
    [
        Kit.Header(AccountTexts.Feedback, window.CloseWindow),
        window.WithSpeaker(window.Form()),
    ]);

    public override void CloseWindow()
    {
        base.CloseWindow();
        Clear();
    }
}
