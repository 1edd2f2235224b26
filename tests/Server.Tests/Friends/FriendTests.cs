/*
 * Checks friend requests between two players, from asking to confirming, ignoring and parting.
 * After each step Lists fetches the friends and open requests of a player as two strings of ids,
 * and comparing both players at once shows that the two sides agree. The last test covers ids that
 * can't be befriended and lists that are full.
 */
using GaleFront.Server.Friends;

namespace GaleFront.Server.Tests.Friends;

public sealed class FriendTests : ServerTest
{
    private const string Add = "friends/addFriendByUID";
    private const string Confirm = "friends/confirmFriendRequest";

    [Fact]
    public async Task Two_players_become_friends_and_part_on_both_sides()
    {
        var other = await SignIn("other");
        Assert.StartsWith("GF-", other.PlayerId);

        await Client.Do(Add, ("friendUID", other.PlayerId));
        // The same id without its "GF-" and in lower case still finds the player, and the repeated
        // request leaves a single entry.
        await Client.Do(Add, ("friendUID", other.PlayerId[3..].ToLowerInvariant()));
        Assert.Equal((("", ""), ("", Client.PlayerId)), (await Lists(Client), await Lists(other)));

        await other.Do(Confirm, ("userRequestedID", Client.PlayerId), ("confirmation", 1));
        // Asking someone who is already a friend is accepted but must not leave a new request
        // behind.
        await Client.Do(Add, ("friendUID", other.PlayerId));
        Assert.Equal(((other.PlayerId, ""), (Client.PlayerId, "")), (await Lists(Client), await Lists(other)));

        // One side's removal clears both lists.
        await other.Do("friends/deleteUserFromFriends", ("friendUID", Client.PlayerId));
        Assert.Equal((("", ""), ("", "")), (await Lists(Client), await Lists(other)));
    }

    [Fact]
    public async Task An_ignored_request_goes_and_two_that_cross_make_a_friendship()
    {
        var other = await SignIn("other");
        await other.Do(Add, ("friendUID", Client.PlayerId));
        // A confirmation of 0 drops the request without making a friendship, and the same player
        // may ask again.
        await Client.Do(Confirm, ("userRequestedID", other.PlayerId), ("confirmation", 0));
        Assert.Equal(("", ""), await Lists(Client));

        await other.Do(Add, ("friendUID", Client.PlayerId));
        // The other player's request is already waiting, so asking back counts as consent and no
        // confirmation is needed.
        await Client.Do(Add, ("friendUID", other.PlayerId));
        Assert.Equal(((other.PlayerId, ""), (Client.PlayerId, "")), (await Lists(Client), await Lists(other)));
    }

    [Fact]
    public async Task Nobody_is_befriended_unasked_or_beyond_the_bounds()
    {
        var other = await SignIn("other");
        // An id that nobody has, the player's own id in both spellings, and a bot from the top
        // list.
        foreach (var id in new[] { "GF-NOBODY22", Client.PlayerId, Client.PlayerId[3..], Rules.Tops.Bots[0].Id })
        {
            await AssertRefused(ReplyCode.UnknownFriend, Add, ("friendUID", id));
        }

        // The other player never asked, so there is no request to confirm.
        await AssertRefused(ReplyCode.UnknownFriend, Confirm, ("userRequestedID", other.PlayerId), ("confirmation", 1));

        // Both of the other player's lists are filled to their limits, which sets up the two
        // refusals below.
        Server.Accounts.Edit(other.PlayerId, account => account.Player.Friends = new() { Ids = Strangers(FriendRecord.MostFriends), Requests = Strangers(FriendRecord.MostRequests) });
        await AssertRefused(ReplyCode.ListFull, Add, ("friendUID", other.PlayerId));
        // Full lists don't stop a player from asking. It is the confirmation that fails, because
        // the asker has no room for one more friend.
        await other.Do(Add, ("friendUID", Client.PlayerId));
        await AssertRefused(ReplyCode.ListFull, Confirm, ("userRequestedID", other.PlayerId), ("confirmation", 1));

        static List<string> Strangers(int count) => [.. Enumerable.Range(0, count).Select(Key)];
    }

    /// <summary>
    /// An empty string means an empty list, and a doubled entry would show up as a second id after
    /// a space.
    /// </summary>
    private static async Task<(string Friends, string Requests)> Lists(WireClient player)
    {
        var data = await player.Do("friends/getUserFriends");
        return (Ids("friendsList"), Ids("requestsList"));

        string Ids(string list) => string.Join(' ', data[list]!.AsArray().Select(profile => (string)profile!["uID"]!));
    }
}
