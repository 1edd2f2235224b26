namespace GaleFront.Server.Linking;

/// <summary>Signing in, moving an account between devices, and what the player has told us of the game.</summary>
internal sealed class LinkingFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        Route.WithoutToken("user", "auth", LinkingActions.Auth),
        new("user", "linkSocial", LinkingActions.Link),
        new("user", "unlinkSocial", LinkingActions.Unlink),
        Route.WithoutToken("user", "changeOwner", LinkingActions.ChangeOwner),
        new("user", "rateApp", FeedbackActions.Rate),
        new("user", "feedbackApp", FeedbackActions.Leave),
    ];

    public override void Describe(Account account, StateJson state)
    {
        state.User["appRated"] = account.Player.Feedback.Rated;
        state.User["feedbackApp"] = account.Player.Feedback.Text is not null;
    }
}
