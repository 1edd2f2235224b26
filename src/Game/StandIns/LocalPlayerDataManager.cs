/*
 * Keeps win and loss streaks, game settings and a user id in memory behind one shared instance.
 * The three groups are created with it and can't be replaced, only changed field by field.
 */
namespace GaleFront.Game.StandIns;

public sealed class LocalPlayerDataManager
{
    public static LocalPlayerDataManager Instance { get; } = new();
    public LocalSessionData LocalSessionData { get; } = new();
    public LocalFBData LocalFBData { get; } = new();
    public LocalGameSettingsData LocalGameSettingsData { get; } = new();
}

public sealed class LocalSessionData
{
    /// <summary>
    /// Starts at zero in each run, as nothing here loads or saves it.
    /// </summary>
    public int WinsRatingInRow;
    public int LosesRatingInRow;
}

public sealed class LocalGameSettingsData
{
    public int previousBPLevel;
    public bool IsVibrationOn;
    public GameModeType LastGameMode;
}

public sealed class LocalFBData
{
    public string? UserId;
}
