namespace GaleFront.Server.Linking;

/// <summary>Which account each transfer code opens. A client sends the code's hash, which opens the account just as well and so is hashed again.</summary>
internal sealed class TransferCodes(Database database)
{
    public const string Table = "CREATE TABLE transfer_codes (hash BLOB PRIMARY KEY, player TEXT NOT NULL UNIQUE REFERENCES players) STRICT";

    public string? OwnerOf(string socialId) => database.Value<string>("SELECT player FROM transfer_codes WHERE hash = ?1", AccountStore.Hash(socialId));

    public bool HasOne(string playerId) => database.Value<long>("SELECT count(*) FROM transfer_codes WHERE player = ?1", playerId) > 0;

    public void Bind(string socialId, string playerId) =>
        database.Execute("INSERT INTO transfer_codes (hash, player) VALUES (?1, ?2)", AccountStore.Hash(socialId), playerId);

    public void Revoke(string playerId) => database.Execute("DELETE FROM transfer_codes WHERE player = ?1", playerId);
}
