using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace GaleFront.Server.Storage;

/// <summary>
/// The players' accounts. Each call is one transaction, and safe from any thread. Requests, tests and tools all change
/// an account the same way: inside <see cref="Edit{T}"/>.
/// </summary>
public sealed class AccountStore
{
    // Players read their ids out to each other, so no letter looks like a digit.
    private const string IdAlphabet = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
    private const int IdLength = 8;
    private const int TokenLength = 48;

    // A running client that signs in again goes on with its first token, so a new token must not end the older ones.
    private const int TokensPerPlayer = 32;

    // Too short to be the hash of any device id.
    private static readonly byte[] OwnerSeat = [.. "owner"u8];

    private readonly Database database;
    private readonly GameContent content;
    private readonly TimeProvider time;
    private readonly Random random;

    internal AccountStore(Database database, GameContent content, TimeProvider time, Random random) =>
        (this.database, this.content, this.time, this.random) = (database, content, time, random);

    /// <summary>The rules in force now.</summary>
    public GameRules Rules => content.EditionAt(time.GetUtcNow()).Rules;

    /// <summary>Issues a new token for the device's account, which is created at the first call.</summary>
    public Session SignIn(string deviceId) => database.Transact(() =>
    {
        var device = Hash(deviceId);
        var playerId = PlayerOf(device) ?? Register(device);
        var session = new Session(playerId, RandomNumberGenerator.GetHexString(TokenLength, lowercase: true));
        database.Execute("INSERT INTO tokens (hash, player) VALUES (?1, ?2)", Hash(session.Token), playerId);
        database.Execute(
            "DELETE FROM tokens WHERE serial IN (SELECT serial FROM tokens WHERE player = ?1 ORDER BY serial DESC LIMIT -1 OFFSET ?2)",
            playerId,
            TokensPerPlayer);

        return Change(playerId, account =>
        {
            account.SetPresence(Presence.Online);
            account.SettleAbandonedBattles();
            return session;
        });
    });

    /// <summary>
    /// Names the device of the player in whose data folder this server lives. Should they lose their device id with a damaged file, the next
    /// one that is seated here opens the same account. No request leads to this.
    /// </summary>
    public void SeatOwner(string deviceId) => database.Transact(() =>
    {
        var device = Hash(deviceId);
        var playerId = PlayerOf(device) ?? PlayerOf(OwnerSeat) ?? Register(device);
        return database.Execute("INSERT OR REPLACE INTO devices (hash, player) VALUES (?1, ?3), (?2, ?3)", device, OwnerSeat, playerId);
    });

    public bool IsValid(Session session) => database.Transact(() => Holds(session));

    /// <summary>A copy of the player's state: changing it stores nothing.</summary>
    public Player Get(string playerId) => Edit(playerId, account => account.Player);

    /// <summary>Stores what <paramref name="edit"/> does to the account, or nothing if it throws.</summary>
    /// <exception cref="KeyNotFoundException">There is no such player.</exception>
    public T Edit<T>(string playerId, Func<Account, T> edit) => database.Transact(() => Change(playerId, edit));

    /// <inheritdoc cref="Edit{T}"/>
    public void Edit(string playerId, Action<Account> edit) => EditAll([playerId], edit);

    internal void EditAll(IEnumerable<string> playerIds, Action<Account> edit) => database.Transact(() =>
    {
        foreach (var playerId in playerIds)
        {
            Change(playerId, account =>
            {
                edit(account);
                return account;
            });
        }

        return true;
    });

    internal T EditSignedIn<T>(Session session, Func<Account, T> edit) =>
        database.Transact(() => Holds(session) ? Change(session.PlayerId, edit) : throw new RefusedException(ReplyCode.WrongToken));

    // A device id opens its account just as a token does, so neither is stored as it is.
    private static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    private string? PlayerOf(byte[] device) => database.Value<string>("SELECT player FROM devices WHERE hash = ?1", device);

    private bool Holds(Session session) =>
        database.Value<string>("SELECT player FROM tokens WHERE hash = ?1", Hash(session.Token)) is { } holder && holder == session.PlayerId;

    private string Register(byte[] device)
    {
        string playerId;
        do
        {
            playerId = random.GetString(IdAlphabet, IdLength);
        }
        while (StateOf(playerId) is not null);

        var account = Open(new Player { Id = playerId });
        account.Enrol();
        database.Execute("INSERT INTO players (id, state) VALUES (?1, ?2)", playerId, Serialize(account.Player));
        database.Execute("INSERT INTO devices (hash, player) VALUES (?1, ?2)", device, playerId);
        return playerId;
    }

    private T Change<T>(string playerId, Func<Account, T> edit)
    {
        var before = StateOf(playerId) ?? throw new KeyNotFoundException($"There is no player {playerId}.");
        var account = Open(JsonSerializer.Deserialize(before, PlayerJson.Default.Player)!);
        account.JoinCurrentSeason();
        var result = edit(account);

        var after = Serialize(account.Player);
        if (after != before)
        {
            database.Execute("UPDATE players SET state = ?2 WHERE id = ?1", playerId, after);
        }

        return result;
    }

    private Account Open(Player player)
    {
        var now = time.GetUtcNow();
        return new Account(player, content.EditionAt(now).Rules, now.ToUnixTimeSeconds(), random);
    }

    private string? StateOf(string playerId) => database.Value<string>("SELECT state FROM players WHERE id = ?1", playerId);

    private static string Serialize(Player player) => JsonSerializer.Serialize(player, PlayerJson.Default.Player);
}
