/*
 * Holds the lookup keys shared by the clan tabs, rows and windows, which hand them to the
 * interface kit as captions. A key may serve in several places, so changing its value changes each
 * of them: Report is both the button in the member window and the title of the window it opens.
 */
namespace GaleFront.Game.UI.Social.Clans;

/// <summary>The keys of the texts of the clan screens.</summary>
internal static class ClanTexts
{
    public const string ClanTab = "flash:1550587900921";
    public const string SearchTab = "velmar:clans:search";
    public const string CreateTitle = "velmar:clans:create";
    public const string CreateText = "velmar:clans:createText";
    public const string Type = "velmar:clans:type";
    public const string LeastLevel = "velmar:clans:leastLevel";
    public const string LeastMembers = "velmar:clans:leastMembers";
    public const string MostMembers = "velmar:clans:mostMembers";
    public const string LeastRating = "velmar:clans:leastRating";
    public const string CanJoin = "velmar:clans:canJoin";
    public const string SearchSettings = "velmar:clans:searchSettings";
    public const string ChooseClan = "velmar:clans:choose";
    public const string Members = "velmar:clans:members";
    /// <summary>
    /// Shown as the name in each member row, so rows differ only in number and rating.
    /// </summary>
    public const string SampleMember = "velmar:clans:sampleMember";
    public const string Promote = "velmar:clans:promote";
    public const string Expel = "velmar:clans:expel";
    public const string Report = "velmar:clans:report";
    public const string ReportText = "velmar:clans:reportText";
    public const string RequestCards = "velmar:clans:requestCards";
    public const string RequestQuestion = "velmar:clans:requestQuestion";
    public const string Request = "velmar:clans:request";
    public const string Or = "velmar:clans:or";
}
