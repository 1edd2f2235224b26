namespace GaleFront.Server.Storage;

/// <summary>The database file can't be used. Its message is written for the player.</summary>
public sealed class DamagedDatabaseException(string path, string reason, Exception? cause = null) : IOException(
    $"The game's database {path} is damaged and was left untouched ({reason}). Restore it from a copy, or move it away to start afresh.",
    cause);
