using GaleFront.Game.Net.Gateway;
using GaleFront.Platform;

namespace GaleFront.Game.Data;

/// <summary>Well-known sids, the addresses of the game servers, and the numerals of divisions.</summary>
public static class Constants
{
    public const int GOLDSID = 2;

    /// <summary>No definition; also an empty deck slot.</summary>
    public const int EMPTY_OBJECT_SID = 566;

    // The squads that every battle places by itself.
    public const int BIG_GUN_SID = 56;
    public const int PLAYER_BASE_SID = 459;
    public const int BASE_PART_SID = 460;

    /// <summary>A test or experimental server without an address of its own is the production one.</summary>
    public static string GetServerURL(PHPServerType type) => type switch
    {
        PHPServerType.Production => Settings.ServerUrl,
        PHPServerType.Experimental => Settings.Address("ExperimentalServerUrl") ?? Settings.ServerUrl,
        _ => Settings.Address("TestServerUrl") ?? Settings.ServerUrl,
    };

    public static string GetRomeNumber(int number) => number switch
    {
        2 => "II",
        3 => "III",
        4 => "IV",
        5 => "V",
        _ => "I",
    };
}
