using Microsoft.Extensions.Configuration;

namespace GaleFront.Platform;

/// <summary>The installation's settings: settings.json beside the executable, then GALEFRONT_ variables, then the command line.</summary>
public static class Settings
{
    public const string ServerUrlKey = "ServerUrl";
    public const string DataDirKey = "DataDir";
    public const string LanguageKey = "Language";
    public const string CheckSaltKey = "CheckSalt";
    public const string StoreUrlKey = "StoreUrl";
    public const string InviteUrlKey = "InviteUrl";
    public const string PrivacyPolicyUrlKey = "PrivacyPolicyUrl";
    public const string BuiltInServerKey = "BuiltInServer";
    public const string TutorialKey = "Tutorial";

    private const string FileName = "settings.json";
    private const string VariablePrefix = "GALEFRONT_";

    private static IConfiguration? current;

    /// <summary>The game server's base address, without a trailing slash.</summary>
    public static string ServerUrl => Address(ServerUrlKey) ?? "";

    /// <summary>Set by the host when the server, and so the account, lives in the data folder.</summary>
    public static bool HasBuiltInServer => Get(BuiltInServerKey) is not null;

    /// <summary>The host of texts, bundles and pictures: the game server unless another one is set.</summary>
    public static string ResourcesUrl => (Address("ResourceHostUrl") ?? ServerUrl) + "/resources/";

    /// <summary>The secret mixed into the check value of every request.</summary>
    public static string CheckSalt => Get(CheckSaltKey) ?? throw new InvalidOperationException($"The setting {CheckSaltKey} is missing.");

    /// <summary>Whether this installation's server starts new accounts in the tutorial. It does unless the setting is "off".</summary>
    public static bool Tutorial => !string.Equals(Get(TutorialKey), "off", StringComparison.OrdinalIgnoreCase);

    /// <summary>Reads the settings. An override whose value is null is left out.</summary>
    public static IConfiguration Load(params IEnumerable<(string Key, string? Value)> overrides) => new ConfigurationBuilder()
        .AddJsonFile(Path.Combine(AppContext.BaseDirectory, FileName), optional: true)
        .AddEnvironmentVariables(VariablePrefix)
        .AddInMemoryCollection(overrides.Where(pair => pair.Value != null).Select(pair => KeyValuePair.Create(pair.Key, pair.Value)))
        .Build();

    public static void Use(IConfiguration settings) => current = settings;

    /// <summary>The value of a setting; null when it is missing or empty.</summary>
    public static string? Get(string key) => (current ??= Load())[key] is { Length: > 0 } value ? value : null;

    public static string? Address(string key) => Get(key)?.TrimEnd('/');
}
