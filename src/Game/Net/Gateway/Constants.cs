namespace GaleFront.Game.Net.Gateway;

/// <summary>Well-known sids, the addresses of the game servers, and the numerals of divisions.</summary>
public static partial class Constants
{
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
