/*
 * Gathers the translation keys of the friends screens as constants, so that the templates and the
 * code that composes texts share one spelling. A value is a lookup key and not the wording itself,
 * so changing one here needs the same key among the translations.
 */
namespace GaleFront.Game.UI.Social.Friends;

/// <summary>The keys of the texts of the friends screens.</summary>
internal static class FriendTexts
{
    public const string Title = "velmar:friends:title";
    public const string SearchHint = "velmar:friends:search";
    /// <summary>
    /// A format with two arguments, first the friends online and then the listed total.
    /// </summary>
    public const string Online = "flash:1549964657900";
    public const string You = "flash:1581081919020";
    public const string NoFriends = "velmar:friends:none";
    public const string NoneFound = "velmar:friends:noneFound";
    public const string Duel = "velmar:friends:duel";
    public const string Delete = "velmar:friends:delete";
    public const string AddFriend = "velmar:friends:add";
    public const string AddHint = "velmar:friends:addHint";
    public const string SendRequest = "velmar:friends:send";
    public const string Requests = "velmar:friends:requests";
    public const string RequestsTitle = "velmar:friends:requestsTitle";
    public const string NoRequests = "velmar:friends:noRequests";
    /// <summary>
    /// Stands before the sender's name in a request, and RequestTail after it.
    /// </summary>
    public const string RequestLead = "flash:1551870452907";
    public const string RequestTail = "flash:1551870653274";
    public const string Ignore = "flash:1551881852264";
    public const string Accept = "flash:1551881966105";
    public const string AddSocialFriends = "flash:1551194072189";
    public const string Invite = "velmar:friends:invite";
    public const string InvitePitch = "velmar:friends:invitePitch";
}
