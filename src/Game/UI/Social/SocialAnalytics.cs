/*
 * Sends the analytics events of the social screens, each with the player's level, league and
 * rating bucket, read from the current user at the moment of the call.
 */
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.UI.Social;

/// <summary>The events of the social screens, which all say how far the player has come.</summary>
internal static class SocialAnalytics
{
    private static UserData User => ManagerUtility.User;

    /// <summary>
    /// The rating goes out as a bucket, so the events don't carry the exact figure.
    /// </summary>
    private static string Rating => AnalyticsManager.RatingBucket(User.GlobalRating);

    public static void WindowOpened(AnalyticsEventType type) => ManagerUtility.AnalyticsManager.SendCustomEvent(
        type, new() { ["userLevel"] = User.UserInfoData.level, ["userRating"] = Rating, ["userLeague"] = User.LeagueID });

    public static void FriendAsked(AnalyticsEventType type) => ManagerUtility.AnalyticsManager.SendCustomEvent(
        type, new() { ["userLevel"] = User.UserInfoData.level, ["userLeague"] = User.LeagueID, ["userRating"] = Rating });
}
