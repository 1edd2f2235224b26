namespace GaleFront.Server.Players;

/// <summary>Signing in, the whole state, and presence.</summary>
internal static class PlayerActions
{
    private const int MaxDeviceIdLength = 256;

    /// <summary>The device id alone names the account: the other ids of the request come with no proof.</summary>
    public static JsonObject Auth(AccountStore accounts, Request request)
    {
        var deviceId = request.Text("deviceID");
        RefusedException.Unless(!string.IsNullOrWhiteSpace(deviceId) && deviceId.Length <= MaxDeviceIdLength, ReplyCode.WrongParameter);
        var session = accounts.SignIn(deviceId);
        return new JsonObject { ["uID"] = session.PlayerId, ["CRC"] = session.Token };
    }

    public static JsonObject State(Account account, Request request) => StateJson.Of(account);

    public static JsonObject ChangeOnlineStatus(Account account, Request request)
    {
        account.SetPresence((Presence)request.Number("onlineStatus", max: (int)Presence.Away));
        return [];
    }
}
