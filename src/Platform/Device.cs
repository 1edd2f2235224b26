using System.Globalization;

namespace GaleFront.Platform;

/// <summary>The machine's language and its vibration motor.</summary>
public static class Device
{
    /// <summary>Raised for each vibration; a host that has a motor listens.</summary>
    public static event Action? Vibrated;

    /// <summary>The two-letter code of the system's language, unless the settings name another.</summary>
    public static string Language => Settings.Get(Settings.LanguageKey) ?? CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;

    public static void Vibrate() => Vibrated?.Invoke();
}
