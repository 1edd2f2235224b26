using Microsoft.Data.Sqlite;

namespace GaleFront.Server.Storage;

/// <summary>Gets the database of a data folder ready for use: creates it, or looks it over and brings it up to this release.</summary>
internal static class DatabaseFile
{
    private const string FileName = "server.db";

    /// <exception cref="DatabaseException">The file is damaged, of a newer release, or can't be written.</exception>
    public static Database Open(string folder)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, FileName);
        try
        {
            RecoverJournal(path);
            if (!File.Exists(path))
            {
                Create(path);
            }

            if (Inspect(path) is > 0 and var version && version < Schema.Steps.Count)
            {
                Copy(path, Path.ChangeExtension(path, $"v{version}.db"));
            }

            return OpenUpgraded(path);
        }
        catch (SqliteException error) when (Database.Explain(path, error) is { } trouble)
        {
            throw trouble;
        }
    }

    /// <summary>
    /// Only a file that is not yet in WAL mode has a rollback journal, so one that lies about is from a first start that was killed. It takes
    /// a writing connection to play it back.
    /// </summary>
    private static void RecoverJournal(string path)
    {
        if (!File.Exists(path) || !File.Exists($"{path}-journal"))
        {
            return;
        }

        using (var database = new Database(path, SqliteOpenMode.ReadWrite))
        {
            _ = database.Version;
        }

        if (new FileInfo(path).Length == 0)
        {
            File.Delete(path);
        }
    }

    /// <summary>The file gets its name only once it is whole, so an empty one is never of our making.</summary>
    private static void Create(string path)
    {
        // SQLite would play the log of a database that was moved away into the new one.
        if (File.Exists($"{path}-wal"))
        {
            File.Move($"{path}-wal", $"{path}-wal.orphan", overwrite: true);
        }

        WriteWhole(path, Upgrade);
    }

    private static void Copy(string path, string copyPath)
    {
        using var database = new Database(path, SqliteOpenMode.ReadOnly);
        WriteWhole(copyPath, database.CopyTo);
    }

    private static void WriteWhole(string path, Action<Database> fill)
    {
        var draft = $"{path}.new";
        File.Delete(draft);
        using (var database = new Database(draft, SqliteOpenMode.ReadWriteCreate))
        {
            fill(database);
        }

        File.Move(draft, path, overwrite: true);
    }

    /// <summary>Gives the file's version. The connection is read-only: a writing one would fold its log into a damaged file.</summary>
    private static long Inspect(string path)
    {
        // SQLite takes a file of one byte or none for a new database.
        if (new FileInfo(path).Length <= 1)
        {
            throw DatabaseException.Damaged(path, "it is empty");
        }

        using var database = new Database(path, SqliteOpenMode.ReadOnly);
        if (database.Version > Schema.Steps.Count)
        {
            throw DatabaseException.Newer(path);
        }

        return FindDamage(database) is { } damage ? throw DatabaseException.Damaged(path, damage) : database.Version;
    }

    private static string? FindDamage(Database database)
    {
        if (database.Value<string>("PRAGMA integrity_check(1)") is not "ok" and var finding)
        {
            return finding?.ReplaceLineEndings(" ");
        }

        return database.Version switch
        {
            // A first start was cut short before it wrote anything.
            0 when database.Value<long>("SELECT count(*) FROM sqlite_schema") == 0 => null,
            _ when database.Version <= 0 || database.Value<long>("SELECT count(*) FROM sqlite_schema WHERE name = 'players'") == 0 =>
                "it was written by another program",
            _ when database.Value<long>("SELECT count(*) FROM players WHERE NOT json_valid(state)") > 0 => "an account can't be read",
            _ => null,
        };
    }

    private static Database OpenUpgraded(string path)
    {
        var database = new Database(path, SqliteOpenMode.ReadWrite);
        try
        {
            database.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
            Upgrade(database);

            // A write that changes nothing: a file that takes none should stop the start, not the first request.
            database.Transact(() => database.Version = Schema.Steps.Count);
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    private static void Upgrade(Database database)
    {
        for (var step = (int)database.Version; step < Schema.Steps.Count; step++)
        {
            database.Transact(() =>
            {
                database.Execute(Schema.Steps[step]);
                return database.Version = step + 1;
            });
        }
    }
}
