namespace GaleFront.Server.Storage;

/// <summary>The history of the database. A file's "user_version" is the number of steps that it has been through.</summary>
internal static class Schema
{
    private const string Accounts = """
        CREATE TABLE players (id TEXT PRIMARY KEY, state TEXT NOT NULL) STRICT;
        CREATE TABLE devices (hash BLOB PRIMARY KEY, player TEXT NOT NULL REFERENCES players) STRICT;
        CREATE TABLE tokens (serial INTEGER PRIMARY KEY, hash BLOB NOT NULL UNIQUE, player TEXT NOT NULL REFERENCES players) STRICT;
        CREATE INDEX tokens_by_player ON tokens (player);
        """;

    private const string PaidWinsFollowTheDay = "UPDATE players SET state = json_remove(state, '$.PaidWinsReset')";

    /// <summary>The SQL of each step. New ones go at the end, and one that has been released never changes.</summary>
    public static IReadOnlyList<string> Steps { get; } =
    [
        Accounts,
        PaidWinsFollowTheDay,
        TransferCodes.Table,
        Receipts.Table,
        Standings.Table,
    ];
}
