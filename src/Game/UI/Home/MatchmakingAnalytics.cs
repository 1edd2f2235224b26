/*
 * Sends the player's data with each event, and for the search events also the time since the fight
 * button was pressed. ButtonPressed stores that moment in ManagerUtility, so it has to run first
 * for the time to be counted from the current press.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.UI.Home;

/// <summary>The analytics events on the way from the fight button to a battle.</summary>
internal static class MatchmakingAnalytics
{
    public static void ButtonPressed(GameModeType mode)
    {
        ManagerUtility.battleButtonPressedTime = Clock.Time;
        Send(AnalyticsEventType.BattleButtonPressed, Player(mode));
    }

    public static void Started() => Send(AnalyticsEventType.StartedMatchmaking, Search());

    public static void Canceled() => Send(AnalyticsEventType.MatchmakingCanceled, Search());

    /// <summary>
    /// Shares its event type with FoundPlayer; only the rival entry tells them apart.
    /// </summary>
    public static void FoundBot() => Send(AnalyticsEventType.FinishedMatchmaking, new(Search()) { ["rival"] = "bot" });

    public static void FoundPlayer() => Send(AnalyticsEventType.FinishedMatchmaking, new(Search()) { ["rival"] = "player" });

    private static Dictionary<string, object> Player(GameModeType mode) => new()
    {
        ["gameMode"] = mode.ToString(),
        ["userLevel"] = ManagerUtility.User.UserInfoData.level,
        ["userLeague"] = ManagerUtility.User.LeagueID,
    };

    /// <summary>
    /// Takes the mode from the saved settings, not from the caller. A press at 100 and a search
    /// event at 112.5 give a time of 12.5.
    /// </summary>
    private static Dictionary<string, object> Search() => new(Player(LocalPlayerDataManager.Instance.LocalGameSettingsData.LastGameMode))
    {
        ["time"] = Clock.Time - ManagerUtility.battleButtonPressedTime,
    };

    private static void Send(AnalyticsEventType type, Dictionary<string, object> data) => ManagerUtility.AnalyticsManager.SendCustomEvent(type, data);
}
