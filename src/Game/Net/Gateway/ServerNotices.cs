/*
 * Shows a text, a time and usually a button through SystemMessage when the server refuses
 * requests. The public methods choose the text and button, and Show passes them on. ShowAndQuit
 * fixes the button's action to closing the game, while UpdateNeeded supplies its own action and
 * MaintenanceSoon has none. No state is kept here.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Platform;

namespace GaleFront.Game.Net.Gateway;

/// <summary>The toasts by which the player learns that the server has turned a request down.</summary>
internal static class ServerNotices
{
    private const string SessionTakenOverKey = "flash:1584953551893";
    private const string TestingOverKey = "flash:1578668442708";
    private const string UpdateNeededKey = "flash:1578664640819";
    private const string MaintenanceKey = "flash:1579615117346";
    private const string MaintenanceSoonKey = "flash:1579615403571";
    private const string QuitKey = "flash:1579615297955";
    private const string UpdateKey = "flash:1578671532502";
    private const string OkKey = "flash:1550582933183";

    public static void SessionTakenOver() => ShowAndQuit(TextTranslate.GetTextByPath(SessionTakenOverKey), seconds: 3, QuitKey);

    public static void TestingOver() => ShowAndQuit(TextTranslate.GetTextByPath(TestingOverKey), seconds: 3, QuitKey);

    /// <summary>
    /// The text is the enum member's name, untranslated; a code without a member shows as its
    /// number.
    /// </summary>
    public static void Unexpected(ErrorCode code) => ShowAndQuit(code.ToString(), seconds: 3, OkKey);

    public static void UpdateNeeded() => Show(TextTranslate.GetTextByPath(UpdateNeededKey), seconds: 4, UpdateKey, () =>
    {
        // The store page has to be asked for first, as the next call closes the game.
        Browser.Open(Settings.Get(Settings.StoreUrlKey));
        ManagerUtility.CloseGame();
    });

    public static void Maintenance()
    {
        var timers = ManagerUtility.unixTime.ServerTimers;
        // With serverUpTime 1000 and __time 940 the player reads 60 seconds; once the time has
        // passed, Max holds the result at zero instead of a negative span.
        var timeLeft = DateTimeUtils.GetTimeInMainFormat(TimeSpan.FromSeconds(Math.Max(0, timers.serverUpTime - timers.__time)));
        ShowAndQuit(TextTranslate.Format(MaintenanceKey, timeLeft), seconds: 5, QuitKey);
    }

    public static void MaintenanceSoon() => Show(TextTranslate.GetTextByPath(MaintenanceSoonKey), seconds: 5, buttonKey: null, onButton: null);

    private static void ShowAndQuit(string text, float seconds, string buttonKey) => Show(text, seconds, buttonKey, ManagerUtility.CloseGame);

    /// <summary>
    /// A null buttonKey skips the translation lookup and passes an empty caption.
    /// </summary>
    private static void Show(string text, float seconds, string? buttonKey, Action? onButton) =>
        SystemMessage.Instance.LogMessage(null, text, seconds, true, onButton, buttonKey is null ? "" : TextTranslate.GetTextByPath(buttonKey));
}
