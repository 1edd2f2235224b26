/*
 * Keeps a caption in step with whether the player has given feedback. If the profile already says
 * so, the thanks appear at once; otherwise the component listens for the rating event, changes the
 * caption the first time and stops listening.
 */
namespace GaleFront.Game.UI.Account.Support;

/// <summary>The caption of the settings' rate button, which turns into thanks once the player has given feedback.</summary>
public sealed class RateGameButton : Component
{
    private string currentLocale = AccountTexts.RateGame;

    public required Label rateButtonText { get; init; }

    public void UpdateText() => rateButtonText.Saying(currentLocale);

    public void OnGameRate()
    {
        ManagerUtility.EventManager.OnRateGame -= OnGameRate;
        currentLocale = AccountTexts.ThankYou;
        UpdateText();
    }

    protected override void WhenCreated()
    {
        if (ManagerUtility.User.UserInfoData.feedbackApp)
        {
            currentLocale = AccountTexts.ThankYou;
        }
        else
        {
            ManagerUtility.EventManager.OnRateGame += OnGameRate;
        }

        UpdateText();
    }

    /// <summary>
    /// Harmless if nothing is subscribed, and otherwise keeps the event from calling a destroyed
    /// component.
    /// </summary>
    protected override void WhenDestroyed() => ManagerUtility.EventManager.OnRateGame -= OnGameRate;
}
