/*
 * Carries trouble with the database file as an IOException whose message names the path, what is
 * wrong and what the player can do. The private constructor leaves the factories as the only way
 * to make one, each supplying the words that follow the path.
 */
namespace GaleFront.Server.Storage;

/// <summary>The database file can't be used. The message is one line, written for the player.</summary>
public sealed class DatabaseException : IOException
{
    private DatabaseException(string path, string trouble, Exception? cause = null)
        : base($"The game's database {path} {trouble}", cause)
    {
    }

    /// <summary>
    /// The cause stays null when DatabaseFile's own checks find the damage, with no SQLite error
    /// behind it.
    /// </summary>
    internal static DatabaseException Damaged(string path, string reason, Exception? cause = null) =>
        new(path, $"is damaged and was left untouched ({reason}). Restore it from a copy, or move it away to start afresh.", cause);

    internal static DatabaseException Newer(string path) =>
        new(path, "was written by a newer version of the game and was left untouched. Update the game to go on with it.");

    internal static DatabaseException Unwritable(string path, string reason, Exception cause) =>
        new(path, $"can't be written ({reason}). See that its disk has room, and that the file and its folder are not read-only.", cause);
}
