namespace GaleFront.Game.UI.Social.Leagues.Promotion;

/// <summary>The keys of the texts of a new league and its chests.</summary>
internal static class PromotionTexts
{
    public const string NewLeague = "velmar:promotion:title";
    public const string Onwards = "velmar:promotion:onwards";
    public const string BetterChests = "flash:1599471567454";
    public const string MoreInside = "velmar:promotion:moreInside";
    public const string NewCard = "flash:1599471632870";
    public const string TapToClose = "velmar:promotion:tapToClose";
}
