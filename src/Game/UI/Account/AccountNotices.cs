using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Platform;

namespace GaleFront.Game.UI.Account;

/// <summary>The toasts of the settings and the windows behind them.</summary>
internal static class AccountNotices
{
    // Some of them name a folder, which takes a while to read.
    private const float Duration = 5;

    public static void Show(string key, params ReadOnlySpan<object?> values) =>
        SystemMessage.Instance.LogMessage(null, TextTranslate.Format(key, values), Duration, forceShow: true);

    /// <summary>Opens a page in the browser, or says that there is none.</summary>
    public static void OpenPage(string? url)
    {
        if (!Browser.Open(url))
        {
            Show(AccountTexts.NoPage);
        }
    }
}
