/*
 * Builds the whole state through StateJson, or stores a reported presence and answers with an
 * empty object.
 */
namespace GaleFront.Server.Players;

/// <summary>The whole state, and presence.</summary>
internal static class PlayerActions
{
    public static JsonObject State(Account account, Request request) => StateJson.Of(account);

    public static JsonObject ChangeOnlineStatus(Account account, Request request)
    {
        // SetPresence stamps LastVisit too.
        account.SetPresence((Presence)request.Number("onlineStatus", max: (int)Presence.Away));
        return [];
    }
}
