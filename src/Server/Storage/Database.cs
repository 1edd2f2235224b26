using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace GaleFront.Server.Storage;

/// <summary>A connection to the SQLite file. While the server runs, all access is inside <see cref="Transact"/>, one transaction at a time.</summary>
internal sealed class Database : IDisposable
{
    private readonly Lock gate = new();
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];

    public Database(string path, SqliteOpenMode mode)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false }.ToString());
        connection.Open();
    }

    /// <summary>How many steps of the <see cref="Schema"/> the file has been through.</summary>
    public long Version
    {
        get => Value<long>("PRAGMA user_version");
        set => Execute(FormattableString.Invariant($"PRAGMA user_version = {value}"));
    }

    /// <summary>Puts trouble with the file or its disk into the player's words; null when the fault is in the statement.</summary>
    public static DatabaseException? Explain(string path, SqliteException error)
    {
        var reason = raw.sqlite3_errstr(error.SqliteErrorCode).utf8_to_string();
        return error.SqliteErrorCode switch
        {
            raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB => DatabaseException.Damaged(path, reason, error),
            raw.SQLITE_FULL or raw.SQLITE_READONLY or raw.SQLITE_IOERR or raw.SQLITE_CANTOPEN or raw.SQLITE_PERM or raw.SQLITE_BUSY =>
                DatabaseException.Unwritable(path, reason, error),
            _ => null,
        };
    }

    /// <summary>Commits what <paramref name="work"/> wrote before returning its result, or nothing if it throws.</summary>
    /// <exception cref="DatabaseException">The file can't be written.</exception>
    public T Transact<T>(Func<T> work)
    {
        lock (gate)
        {
            try
            {
                return Commit(work);
            }
            catch (SqliteException error) when (Explain(connection.DataSource, error) is { } trouble)
            {
                throw trouble;
            }
        }
    }

    /// <summary>Runs a statement whose parameters are written ?1, ?2 and so on, and gives the number of rows that it changed.</summary>
    public int Execute(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>The first column of the first row, or the default when there is no row. Whole numbers come as <see cref="long"/>.</summary>
    public T? Value<T>(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteScalar() is T value ? value : default;

    public List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values)
    {
        using var reader = Command(sql, values).ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
        {
            rows.Add(read(reader));
        }

        return rows;
    }

    public void CopyTo(Database copy) => connection.BackupDatabase(copy.connection);

    public void Dispose()
    {
        lock (gate)
        {
            connection.Dispose();
        }
    }

    private T Commit<T>(Func<T> work)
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
        catch when (raw.sqlite3_get_autocommit(connection.Handle) == 0)
        {
            Execute("ROLLBACK");
            throw;
        }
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
