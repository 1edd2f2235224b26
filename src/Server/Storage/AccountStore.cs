using System.Security.Cryptography;
using System.Text;

namespace GaleFront.Server.Storage;

/// <summary>
/// The players' accounts. Each call is one transaction, and safe from any thread. Requests, tests and tools all change
/// an account the same way: inside <see cref="Edit{T}"/>.
/// </summary>
public sealed class AccountStore
{
    /// <summary>Begins the id of every new account. The game accepts a friend's id only with it.</summary>
    internal const string IdPrefix = "GF-";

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
    private readonly GameServerOptions options;
    private readonly Random random;

    internal AccountStore(Database database, GameContent content, GameServerOptions options)
    {
        this.database = database;
        this.content = content;
        this.options = options;
        random = options.Seed is { } seed ? new Random(seed) : new Random();
    }

    /// <summary>The rules in force now.</summary>
    public GameRules Rules => content.EditionAt(options.Time.GetUtcNow()).Rules;

    /// <summary>Issues a new token for the device's account, which is created at the first call.</summary>
    public Session SignIn(string deviceId) =>
        Transact(transaction => StartSession(transaction, PlayerOfDevice(deviceId) ?? Register(transaction, Hash(deviceId))));

    /// <summary>
    /// Names the device of the player in whose data folder this server lives. Should they lose their device id with a damaged file, the next
    /// one that is seated here opens the same account. No request leads to this.
    /// </summary>
    public void SeatOwner(string deviceId) => Transact(transaction =>
    {
        var device = Hash(deviceId);
        var playerId = PlayerOf(device) ?? PlayerOf(OwnerSeat) ?? Register(transaction, device);
        return database.Execute("INSERT OR REPLACE INTO devices (hash, player) VALUES (?1, ?3), (?2, ?3)", device, OwnerSeat, playerId);
    });

    public bool IsValid(Session session) => database.Transact(() => Holds(session));

    /// <summary>A copy of the player's state: changing it stores nothing.</summary>
    public Player Get(string playerId) => Edit(playerId, account => account.Player);

    /// <summary>Stores what <paramref name="edit"/> does to the account, or nothing if it throws.</summary>
    /// <exception cref="KeyNotFoundException">There is no such player.</exception>
    public T Edit<T>(string playerId, Func<Account, T> edit) => Transact(transaction => edit(Open(transaction, playerId)));

    /// <inheritdoc cref="Edit{T}"/>
    public void Edit(string playerId, Action<Account> edit) => EditAll([playerId], edit);

    internal void EditAll(IEnumerable<string> playerIds, Action<Account> edit) => Transact(transaction =>
    {
        foreach (var playerId in playerIds)
        {
            edit(Open(transaction, playerId));
        }

        return true;
    });

    internal T EditSignedIn<T>(Session session, Func<Account, T> edit) =>
        Transact(transaction => Holds(session) ? edit(Open(transaction, session.PlayerId)) : throw new RefusedException(ReplyCode.WrongToken));

    /// <summary>Stores every account that <paramref name="work"/> opens and all else that it writes, or nothing if it throws.</summary>
    internal T Transact<T>(Func<Transaction, T> work) => database.Transact(() =>
    {
        var now = options.Time.GetUtcNow();
        var transaction = new Transaction(database, content.EditionAt(now).Rules, now.ToUnixTimeSeconds(), random);
        var result = work(transaction);
        transaction.Save();
        return result;
    });

    /// <summary>Gives the device to this player from now on, and issues a token. The caller has made sure that the sender may.</summary>
    internal Session SignInAs(Transaction transaction, string deviceId, string playerId)
    {
        database.Execute("INSERT OR REPLACE INTO devices (hash, player) VALUES (?1, ?2)", Hash(deviceId), playerId);
        return StartSession(transaction, playerId);
    }

    /// <summary>For use inside a transaction.</summary>
    internal string? PlayerOfDevice(string deviceId) => PlayerOf(Hash(deviceId));

    // A device id opens its account just as a token does, so neither is stored as it is.
    internal static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    private static Account Open(Transaction transaction, string playerId) =>
        transaction.Find(playerId) ?? throw new KeyNotFoundException($"There is no player {playerId}.");

    private Session StartSession(Transaction transaction, string playerId)
    {
        var session = new Session(playerId, RandomNumberGenerator.GetHexString(TokenLength, lowercase: true));
        database.Execute("INSERT INTO tokens (hash, player) VALUES (?1, ?2)", Hash(session.Token), playerId);
        database.Execute(
            "DELETE FROM tokens WHERE serial IN (SELECT serial FROM tokens WHERE player = ?1 ORDER BY serial DESC LIMIT -1 OFFSET ?2)",
            playerId,
            TokensPerPlayer);

        var account = Open(transaction, playerId);
        account.SetPresence(Presence.Online);
        account.SettleAbandonedBattles();
        return session;
    }

    private string? PlayerOf(byte[] device) => database.Value<string>("SELECT player FROM devices WHERE hash = ?1", device);

    private bool Holds(Session session) =>
        database.Value<string>("SELECT player FROM tokens WHERE hash = ?1", Hash(session.Token)) is { } holder && holder == session.PlayerId;

    private string Register(Transaction transaction, byte[] device)
    {
        string playerId;
        do
        {
            playerId = IdPrefix + random.GetString(IdAlphabet, IdLength);
        }
        while (transaction.Peek(playerId) is not null);

        transaction.Enrol(new Player { Id = playerId, Tutorial = { Step = options.Tutorial ? 0 : null } });
        database.Execute("INSERT INTO devices (hash, player) VALUES (?1, ?2)", device, playerId);
        return playerId;
    }
}
