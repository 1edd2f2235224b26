/*
 * Maps the "user" requests to their handlers, gives an account its first name and creation time,
 * and writes the player's identity into the state reply.
 */
namespace GaleFront.Server.Players;

/// <summary>Who the player is, and whether they are at the game.</summary>
internal sealed class PlayerFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("user", "state", PlayerActions.State),
        new("user", "changeOnlineStatus", PlayerActions.ChangeOnlineStatus),
        new("user", "getAkaExample", NameActions.Propose),
        new("user", "setNewUserAka", NameActions.Rename),
        new("user", "getUserInfoById", Profiles.GetByIds),
    ];

    public override void Enrol(Account account)
    {
        // Set directly, not through Rename, so Renames stays 0 and the first change of name is
        // still free.
        account.Player.Name = NameActions.InventName(account);
        account.Player.Created = account.Now;
    }

    /// <summary>
    /// Fills keys of state.User, an object that RatingFeature also writes to, so keys must not
    /// clash.
    /// </summary>
    public override void Describe(Account account, StateJson state)
    {
        var player = account.Player;
        state.User["uID"] = player.Id;
        state.User["aka"] = player.Name;
        state.User["changeAkaCount"] = player.Renames;
        state.User["level"] = account.Level;
        state.User["clanName"] = "";
        state.User["photo"] = "";
        state.User["createtime"] = player.Created;
        state.User["lastvisit"] = player.LastVisit;
        state.User["onlineStatus"] = (int)player.Presence;
    }
}
