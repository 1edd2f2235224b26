namespace GaleFront.Server.Chests;

/// <summary>Paying out rewards that may hold chests.</summary>
public static class Rewards
{
    /// <summary>Gives the items, and opens the chests among them on the spot, by the tables of the player's league.</summary>
    /// <returns>What each of those chests held. It is in "sbonus" with the rest.</returns>
    public static IReadOnlyList<ChestDrop> Grant(this Account account, IEnumerable<KeyValuePair<int, int>> items) =>
        [.. items.SelectMany(item => account.Grant(item.Key, item.Value))];

    /// <inheritdoc cref="Grant(Account, IEnumerable{KeyValuePair{int, int}})"/>
    public static IReadOnlyList<ChestDrop> Grant(this Account account, int sid, int count = 1)
    {
        if (account.Rules.IsChest(sid))
        {
            return [.. Enumerable.Range(0, count).Select(_ => account.OpenChest(sid, account.League))];
        }

        account.Give(sid, count);
        return [];
    }

    internal static ChestDrop OpenChest(this Account account, int sid, League league, OrderedDictionary<int, int>? fixedContents = null)
    {
        var items = fixedContents ?? new Loot(account, league).RollChest(league.Chests[sid]);
        account.Give(items);
        account.Report(new ChestOpened(sid));
        return new ChestDrop(sid, items);
    }
}

/// <summary>What one chest held, in the order in which it is to be shown.</summary>
public sealed record ChestDrop(int Sid, IReadOnlyDictionary<int, int> Items);
