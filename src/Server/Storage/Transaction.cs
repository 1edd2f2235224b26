using System.Text.Json;

namespace GaleFront.Server.Storage;

/// <summary>One transaction: its moment, its rules, and the accounts that it has opened. They are all stored together, or none is.</summary>
internal sealed class Transaction(Database database, GameRules rules, long now, Random random)
{
    private readonly Dictionary<string, (Account Account, string Stored)> opened = [];

    /// <summary>For the tables that a feature keeps beside the accounts.</summary>
    public Database Database => database;

    public GameRules Rules => rules;

    public long Now => now;

    public Random Random => random;

    /// <summary>Opens a player's account and brings it up to date; null when there is no such player. Changes to it are stored.</summary>
    public Account? Find(string playerId)
    {
        if (opened.TryGetValue(playerId, out var entry))
        {
            return entry.Account;
        }

        return StateOf(playerId) is { } stored ? CatchUp(Track(Parse(stored), stored)) : null;
    }

    /// <summary>A player to read from, as they were last seen: their season may be a past one. Cheap enough for lists.</summary>
    public Player? Peek(string playerId) =>
        opened.TryGetValue(playerId, out var entry) ? entry.Account.Player : StateOf(playerId) is { } stored ? Parse(stored) : null;

    /// <summary>Stores a new player, with what every feature starts them with.</summary>
    public Account Enrol(Player player)
    {
        player.SeasonId = rules.Season.Id;
        var stored = Serialize(player);
        database.Execute("INSERT INTO players (id, state) VALUES (?1, ?2)", player.Id, stored);

        var account = Track(player, stored);
        foreach (var feature in Feature.All)
        {
            feature.Enrol(account);
        }

        return CatchUp(account);
    }

    public void Save()
    {
        foreach (var (playerId, (account, stored)) in opened)
        {
            if (Serialize(account.Player) is var state && state != stored)
            {
                database.Execute("UPDATE players SET state = ?2 WHERE id = ?1", playerId, state);
            }
        }
    }

    // What the calendar gives or takes is no part of the request's reply, where it would pass for a chest's drop: the next state brings it.
    private static Account CatchUp(Account account)
    {
        AccountCalendar.CatchUp(account);
        account.ForgetStockChanges();
        return account;
    }

    private static Player Parse(string state) => JsonSerializer.Deserialize(state, PlayerJson.Default.Player)!;

    private static string Serialize(Player player) => JsonSerializer.Serialize(player, PlayerJson.Default.Player);

    private Account Track(Player player, string stored)
    {
        var account = new Account(player, this);
        opened.Add(player.Id, (account, stored));
        return account;
    }

    private string? StateOf(string playerId) => database.Value<string>("SELECT state FROM players WHERE id = ?1", playerId);
}
