/*
 * Asks for a rating in a dialog with two bodies beside the speaker: the question, and the
 * inherited feedback form. Each opening starts with the question. Rating tells the server, opens
 * the store page and closes, while the other button swaps the question for the form, whose sending
 * is handled by the base class.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Service;
using GaleFront.Platform;

namespace GaleFront.Game.UI.Account.Support;

/// <summary>Asks the player to rate the game, or else to say what is wrong with it.</summary>
public sealed class WindowRateGame : FeedbackForm
{
    private const int Stars = 5;

    private Node rateHolder = null!;
    private Node feedbackHolder = null!;

    private static string? storeUrl => Settings.Get(Settings.StoreUrlKey);

    /// <summary>
    /// Both bodies fill the same box, so one must be inactive whenever the other is shown.
    /// </summary>
    public static WindowRateGame Build() => Kit.Dialog<WindowRateGame>(DialogSize.Large, window =>
    [
        Kit.Header(AccountTexts.RateGame, window.CloseWindow),
        window.WithSpeaker(window.Question().Into(out window.rateHolder), window.Form().Appearing(fromScale: 1).Into(out window.feedbackHolder)),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        LocalPlayerDataManager.Instance.LocalSessionData.RateGameOffered = true;
        // Needed on each opening, as the window may have been closed while the form was showing.
        rateHolder.SetActive(true);
        feedbackHolder.SetActive(false);
    }

    public void OnClickRateUsButton()
    {
        ServerBridge.SendRequest(new RateAppResponse());
        AccountNotices.OpenPage(storeUrl);
        CloseWindow();
    }

    public void OnClickFeedbackButton()
    {
        rateHolder.SetActive(false);
        feedbackHolder.SetActive(true);
    }

    /// <summary>
    /// The middle star is the largest: indexes 0 to 4 give sizes 120, 140, 160, 140, 120. The
    /// delays grow from 0.15 to 0.47, so the stars appear one after another.
    /// </summary>
    private static Component Star(int index) =>
        Kit.Icon("icon_star", 160 - 20 * Math.Abs(index - Stars / 2)).Appearing(fromScale: 0.2f, delay: 0.15f + 0.08f * index);

    /// <summary>
    /// The stars are decoration without handlers; the player answers with the two buttons.
    /// </summary>
    private LinearLayout Question() => Kit.Column(
        Kit.Spacer(),
        Kit.Row([.. Enumerable.Range(0, Stars).Select(Star)]),
        Kit.Paragraph(AccountTexts.RateQuestion, Theme.HeadingSize),
        Kit.Spacer(),
        Kit.Row(
            Kit.Button(AccountTexts.WriteFeedback, ButtonStyle.Secondary, OnClickFeedbackButton, "icon_edit").GrowWidth().Named("FeedbackButton"),
            Kit.Button(AccountTexts.RateUs, ButtonStyle.Primary, OnClickRateUsButton, "icon_heart").GrowWidth().Named("RateUsButton")).GrowWidth())
        .Gap(Theme.Margin).Fill();
}
