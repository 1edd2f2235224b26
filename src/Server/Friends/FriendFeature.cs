/*
 * Connects the requests of the "friends" service with FriendActions; listing needs only the
 * account, so its lambda drops the request that the others read.
 */
namespace GaleFront.Server.Friends;

/// <summary>Friends and the requests to become one.</summary>
internal sealed class FriendFeature : Feature
{
    public override IEnumerable<Route> Routes =>
    [
        new("friends", "getUserFriends", (account, _) => FriendActions.Lists(account)),
        new("friends", "addFriendByUID", FriendActions.Ask),
        new("friends", "confirmFriendRequest", FriendActions.Answer),
        new("friends", "deleteUserFromFriends", FriendActions.Delete),
    ];
}
