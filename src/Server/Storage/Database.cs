using Microsoft.Data.Sqlite;

namespace GaleFront.Server.Storage;

/// <summary>The SQLite file. All access is through <see cref="Transact"/>, one transaction at a time.</summary>
internal sealed class Database : IDisposable
{
    private const string FileName = "server.db";
    private const long SchemaVersion = 1;
    private const int CorruptError = 11;
    private const int NotADatabaseError = 26;

    private const string Schema = """
        CREATE TABLE IF NOT EXISTS players (id TEXT PRIMARY KEY, state TEXT NOT NULL) STRICT;
        CREATE TABLE IF NOT EXISTS devices (hash BLOB PRIMARY KEY, player TEXT NOT NULL REFERENCES players) STRICT;
        CREATE TABLE IF NOT EXISTS tokens (serial INTEGER PRIMARY KEY, hash BLOB NOT NULL UNIQUE, player TEXT NOT NULL REFERENCES players) STRICT;
        CREATE INDEX IF NOT EXISTS tokens_by_player ON tokens (player);
        PRAGMA user_version = 1;
        """;

    private readonly Lock gate = new();
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];

    private Database(SqliteConnection connection) => this.connection = connection;

    public static Database Open(string folder)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, FileName);
        if (File.Exists(path))
        {
            Inspect(path);
        }

        var database = new Database(Connect(path, SqliteOpenMode.ReadWriteCreate));
        try
        {
            database.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            database.Transact(() => database.Execute(Schema));
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Commits what <paramref name="work"/> wrote before returning its result, or nothing if it throws.</summary>
    public T Transact<T>(Func<T> work)
    {
        lock (gate)
        {
            // Takes the write lock at once, so a second server on the same file can't act on a state that is about to change.
            Execute("BEGIN IMMEDIATE");
            try
            {
                var result = work();
                Execute("COMMIT");
                return result;
            }
            // After some failures, a full disk for one, SQLite has rolled back by itself.
            catch when (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
            {
                Execute("ROLLBACK");
                throw;
            }
        }
    }

    /// <summary>Runs a statement whose parameters are written ?1, ?2 and so on.</summary>
    public int Execute(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>The first column of the first row, or the default when there is no row.</summary>
    public T? Value<T>(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteScalar() is T value ? value : default;

    public void Dispose()
    {
        lock (gate)
        {
            connection.Dispose();
        }
    }

    /// <summary>Looks the file over through a read-only connection: a writing one would fold its journal into a damaged file.</summary>
    private static void Inspect(string path)
    {
        try
        {
            using var database = new Database(Connect(path, SqliteOpenMode.ReadOnly));
            if (database.FindDamage() is { } damage)
            {
                throw new DamagedDatabaseException(path, damage);
            }
        }
        catch (SqliteException error) when (error.SqliteErrorCode is CorruptError or NotADatabaseError)
        {
            throw new DamagedDatabaseException(path, error.Message.TrimEnd('.'), error);
        }
    }

    private static SqliteConnection Connect(string path, SqliteOpenMode mode)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    private string? FindDamage()
    {
        if (Value<string>("PRAGMA integrity_check(1)") is not "ok" and var finding)
        {
            return finding?.ReplaceLineEndings(" ");
        }

        return Value<long>("PRAGMA user_version") switch
        {
            // The first start was cut short before it wrote anything.
            0 when Value<long>("SELECT count(*) FROM sqlite_schema") == 0 => null,
            not SchemaVersion => "it was written by another program or version",
            _ when Value<long>("SELECT count(*) FROM players WHERE NOT json_valid(state)") > 0 => "an account can't be read",
            _ => null,
        };
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        if (!prepared.TryGetValue(sql, out var command))
        {
            command = prepared[sql] = new SqliteCommand(sql, connection);
        }

        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++)
        {
            command.Parameters.AddWithValue($"?{i + 1}", values[i]);
        }

        return command;
    }
}
