/*
 * Keeps a player's rating and latest text on their record, and pays gold for the first text.
 */
namespace GaleFront.Server.Linking;

/// <summary>Rating the game, and writing about it.</summary>
internal static class FeedbackActions
{
    private const int MaxLength = 1000;

    public static JsonObject Rate(Account account, Request request)
    {
        account.Player.Feedback.Rated = true;
        return [];
    }

    public static JsonObject Leave(Account account, Request request)
    {
        var text = request.Text("text");
        RefusedException.Unless(text.Length is > 0 and <= MaxLength, ReplyCode.WrongParameter);
        // Must run before Text is set below: a null Text is the sign that the gold is still
        // unpaid.
        if (account.Player.Feedback.Text is null)
        {
            account.Give(Sids.Gold, account.Rules.House.FeedbackGold);
        }

        account.Player.Feedback.Text = text;
        return [];
    }
}
