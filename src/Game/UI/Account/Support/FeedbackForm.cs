/*
 * Takes feedback from typing to reward. Each edit re-evaluates the send button, and a tap keeps a
 * copy of the text and submits it as a report through the base class. When the report succeeds,
 * the copy goes to the server, the form is cleared, the rating event is raised and the window
 * closes; a first feedback also plays the gold effect.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Service;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.UI.Account.Support;

/// <summary>A window in which the player says what they think of the game. The server pays gold for the first time.</summary>
public abstract partial class FeedbackForm : ReportWindow
{
    /// <summary>
    /// Feeds the caption and the effect; changing it doesn't change what the server pays.
    /// </summary>
    private const int ShownReward = 50;

    /// <summary>
    /// The text as it was at the tap. The input may be edited or cleared while the report is under
    /// way, so completion sends this copy.
    /// </summary>
    private string submitted = "";

    private static UserInfoData Profile => ManagerUtility.User.UserInfoData;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        uokerIcon.Sprite = ManagerUtility.Sprite.GetHeroSprite(Speaker);
        playerLabel.Text = Profile.aka;
        descriptionText.Placeholder!.Text = TextTranslate.Format(AccountTexts.FeedbackPlaceholder, DataUtility.Options.FeedbackMinDescription);
        rewardHolder.SetActive(!Profile.feedbackApp);
        ChangeButtonInteraction();
    }

    public void ChangeButtonInteraction()
    {
        // A text of exactly the minimum length is enough, and spaces count. A report under way
        // blocks a second one.
        var usable = !IsSending && descriptionText.Text.Length >= DataUtility.Options.FeedbackMinDescription;
        sendButton.Interactable = usable;
        sendButton.Face.Sprite = usable ? ManagerUtility.Sprite.upgradeButton : ManagerUtility.Sprite.lockedUpgradeButton;
    }

    public void OnClickSendButton() => SendReport(descriptionText.Text);

    public void Clear() => descriptionText.Text = "";

    protected override void WhenCreated() => descriptionText.ValueChanged += _ => ChangeButtonInteraction();

    /// <summary>
    /// Runs at the start and the end of sending, so the button locks and unlocks with it.
    /// </summary>
    protected override void ShowSending() => ChangeButtonInteraction();

    protected override void OnBugReportComplete(bool didSucceed, string? errorMessage)
    {
        if (!didSucceed)
        {
            // The text stays in the input, so the player can send it again.
            return;
        }

        ServerBridge.SendRequest(new FeedbackResponse(submitted));
        // Taken before the window closes, while the icon is still in place.
        var from = goldIcon.WorldRect.Center;
        Clear();
        ManagerUtility.EventManager.Event(TypeOfEvent.RateGame);
        // The player may have closed the window while the report was being sent.
        if (Node.ActiveInHierarchy)
        {
            CloseWindow();
        }

        if (!Profile.feedbackApp)
        {
            PlayReceiveGoldAnim(from);
        }
    }

    /// <summary>Only the menu has a counter to fly to. The gold itself comes with the server's reply.</summary>
    private static void PlayReceiveGoldAnim(Vector2 from) => CollectResourceEffectController.Instance?.PlayEffect(Constants.GOLDSID, ShownReward, new Vector3(from, 0));

    private void SendReport(string text)
    {
        submitted = text;
        Submit(email: null, $"{ApplicationId} |\n\n Message subject: Feedback |\n\n Descroption: {text}");
    }
}
