namespace GaleFront.Server.Friends;

/// <summary>Making and ending friendships. Both sides change in one transaction, and every reply brings the player's lists.</summary>
internal static class FriendActions
{
    public static JsonObject Lists(Account account) => new()
    {
        ["friendsList"] = Profiles.Of(account.Transaction, account.Player.Friends.Ids),
        ["requestsList"] = Profiles.Of(account.Transaction, account.Player.Friends.Requests),
    };

    /// <summary>The id may come with its prefix or without, as some accounts have none.</summary>
    public static JsonObject Ask(Account account, Request request)
    {
        var typed = request.Text("friendUID").Trim().ToUpperInvariant();
        var bare = typed.StartsWith(AccountStore.IdPrefix, StringComparison.Ordinal) ? typed[AccountStore.IdPrefix.Length..] : typed;
        var other = account.Transaction.Find(AccountStore.IdPrefix + bare) ?? account.Transaction.Find(bare);
        RefusedException.Unless(other is not null && other != account, ReplyCode.UnknownFriend);
        Ask(account.Player, other.Player);
        return Lists(account);
    }

    public static JsonObject Answer(Account account, Request request)
    {
        var (askerId, accepted) = (request.Text("userRequestedID"), request.Number("confirmation", max: 1) == 1);
        RefusedException.Unless(account.Player.Friends.Requests.Remove(askerId), ReplyCode.UnknownFriend);
        if (accepted && account.Transaction.Find(askerId) is { } asker)
        {
            Befriend(account.Player, asker.Player);
        }

        return Lists(account);
    }

    /// <summary>A friendship that the other side has just ended is no reason to refuse: the list must come back without it.</summary>
    public static JsonObject Delete(Account account, Request request)
    {
        var friendId = request.Text("friendUID");
        if (account.Player.Friends.Ids.Remove(friendId))
        {
            account.Transaction.Find(friendId)?.Player.Friends.Ids.Remove(account.Player.Id);
        }

        return Lists(account);
    }

    /// <summary>Asking someone who has asked first accepts their request.</summary>
    private static void Ask(Player asker, Player asked)
    {
        if (asker.Friends.Requests.Remove(asked.Id))
        {
            Befriend(asker, asked);
        }
        else if (!asker.Friends.Ids.Contains(asked.Id) && !asked.Friends.Requests.Contains(asker.Id))
        {
            RefusedException.Unless(asked.Friends.Requests.Count < FriendRecord.MostRequests, ReplyCode.ListFull);
            asked.Friends.Requests.Add(asker.Id);
        }
    }

    private static void Befriend(Player one, Player other)
    {
        RefusedException.Unless(Math.Max(one.Friends.Ids.Count, other.Friends.Ids.Count) < FriendRecord.MostFriends, ReplyCode.ListFull);
        one.Friends.Ids.Add(other.Id);
        other.Friends.Ids.Add(one.Id);
    }
}
