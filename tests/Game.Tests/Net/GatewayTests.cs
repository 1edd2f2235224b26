/*
 * Checks how a raw reply from the server is turned into a call of a request's success or error
 * handler, and what the sign-in sends and logs. The first test hands replies straight to
 * ServerBridge.WebRequestResult, while others put a StubbornServer in the real one's place, which
 * gives one fixed answer and records the requests it gets. ErrorWatch has to be told of the errors
 * a test provokes on purpose.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Platform.Identity;

namespace GaleFront.Game.Tests.Net;

public sealed class GatewayTests
{
    [Fact]
    public Task A_reply_reaches_the_handler_that_its_error_names() => TestGame.Run(game =>
    {
        (string Reply, string? Handled)[] table =
        [
            ("""{"error":"0"}""", "success"),
            ("""{"error":0,"data":{"stake":{"2":"0"}}}""", "success"),
            ("""{"error":"18"}""", "NOT_ENAUGH_MONEY"),
            ("""{"error":120}""", "SERVER_UNAVAILABLE"),
            ("""{"error":"x"}""", "NO_ERROR"),
            ("""{"data":{}}""", null),
            ("[]", "NOT_CONVERT_TO_JSON"),
            ("", "NOT_CONVERT_TO_JSON"),
            ("""{"error":0} trailing""", "NOT_CONVERT_TO_JSON"),
        ];

        // Error codes count as numbers or as numeric strings. A reply without an error field calls
        // neither handler, which leaves handled null, and text after a complete object makes the
        // whole reply unreadable.
        Assert.All(table, row =>
        {
            string? handled = null;
            ServerBridge.WebRequestResult(new ClearCashResponse(_ => handled = "success", (_, code) => handled = code.ToString()), row.Reply);
            Assert.Equal(row.Handled, handled);
        });
        ErrorWatch.Expect("Can't convert to JsonData");
    });

    [Fact]
    public Task A_failing_status_counts_as_an_unreadable_reply_whatever_its_body_says() => TestGame.Run(game =>
    {
        using var server = new StubbornServer("""{"error":0}""", status: 500);
        Log.Written += (_, _) => ErrorWatch.Forgive("Can't convert to JsonDataERROR");

        Assert.Equal((null, ErrorCode.NOT_CONVERT_TO_JSON), game.Try(new RateAppResponse()));
    });

    [Fact]
    public Task The_log_shows_a_sign_in_without_what_would_open_the_account() => TestGame.Run(game =>
    {
        var log = "";
        Log.Written += (_, line) => log += line;

        var ids = SocialManager.Instance;
        var reply = game.Send(new AuthenticateResponse(UserType.Regular, ids.DeviceID, ids.AndroidID, null, null, null, null));
        game.FetchState();

        // Finding the uID proves that the sign-in did get into the captured log. Without this, the
        // checks for absent secrets would also pass on an empty log.
        Assert.Contains($"\"uID\":\"{ServerBridge.UID}\"", log);
        Assert.All([reply.Data("CRC").Text(), ServerBridge.CRC, DeviceIdentity.Id, ids.AndroidID], secret => Assert.DoesNotContain(secret!, log));
    });

    [Fact]
    public Task A_sign_in_refused_for_its_social_id_is_tried_once_more_without_it() => TestGame.Run(game =>
    {
        using var server = new StubbornServer("""{"error":"102"}""");
        var social = SocialManager.Instance;
        social.FBManager.OnLogIn!(SignType.ViaSocialID, new SignIDData(null, null, null, "social-id", "social-token"));

        social.PlatformSignOut();
        social.PlatformSignIn();
        // Leaves time for the second attempt. The exact list below also rules out a third.
        game.Pass(2);

        var signIns = server.Requests.Where(sent => (string?)sent["act"] == "auth");
        // A null socialID reads as a null string here, so the second entry stands for the attempt
        // without the social id.
        Assert.Equal(["social-id", null], signIns.Select(sent => (string?)sent["socialID"]));
    });
}
