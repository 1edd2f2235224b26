/*
 * Sends the device's ids, app version and model to sign the player in, and sorts out the reply. A
 * success reaches the caller only if it holds both a user id and a token. An error goes to the
 * caller first and then, by its code, to a notice for the player. SocialAuthResponse borrows
 * Request with null callbacks, so building the request must not depend on them.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Platform.Identity;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Requests.Account;

/// <summary>Signs the player in by the device's ids; the reply brings the user id and the access token.</summary>
public sealed class AuthenticateResponse(
    UserType userType,
    string deviceID,
    string? androidID,
    string? appleID,
    string? socialID,
    Action<JObject>? onAuthenticated,
    Action<ErrorCode, JObject?>? onAuthenticateError) : TypicalResponse
{
    /// <summary>
    /// A field of its own rather than the captured parameter, so that it can be passed by reference
    /// and cleared.
    /// </summary>
    private Action<JObject>? onAuthenticated = onAuthenticated;

    public override RequestMap Request() => new RequestMap("user", "auth")
        .With("userType", (int)userType)
        .WithIds(deviceID, androidID, appleID, socialID)
        .With("appVersion", App.Version)
        .With("deviceModel", DeviceIdentity.Model);

    public override void OnSuccess(JObject reply)
    {
        base.OnSuccess(reply);
        var callback = Once(ref onAuthenticated);
        // A reply without the id or the token can't start a session, so it is logged and not
        // passed on.
        if (reply.Data(RequestMap.UserIdKey) is null || reply.Data(RequestMap.TokenKey) is null)
        {
            Log.Error("Error request: no data uID");
            return;
        }

        callback?.Invoke(reply);
    }

    public override void OnError(JObject? reply, ErrorCode code)
    {
        base.OnError(reply, code);
        onAuthenticateError?.Invoke(code, reply);
        Log.Info($"AUTHENTICATE ERROR: {code}");
        TellPlayer(reply, code);
        // After a refusal, a later success must not reach the caller.
        onAuthenticated = null;
    }

    private static void TellPlayer(JObject? reply, ErrorCode code)
    {
        switch (code)
        {
            case ErrorCode.TESTING_TERMINATED:
                ServerNotices.TestingOver();
                break;
            case ErrorCode.NOT_VALID_VERSION:
                ServerNotices.UpdateNeeded();
                break;
            case ErrorCode.SERVER_UNAVAILABLE:
                ServerNotices.Maintenance();
                break;
            case ErrorCode.BATTLE_IN_PROGRESS:
                ServerNotices.SessionTakenOver();
                break;
            // The only case that needs the reply itself, which it hands to the account window.
            case ErrorCode.OTHER_ACCOUNT_DETECTED:
                Log.Info("OTHER ACCOUT DETECTED!");
                WindowAccountLink.Open(reply!);
                break;
            case ErrorCode.NO_SOCIAL_LINKED:
                // The sign-in service tries again without the social id.
                break;
            default:
                // Codes without a case of their own still reach the player, as an unexpected
                // error.
                ServerNotices.Unexpected(code);
                break;
        }
    }
}
