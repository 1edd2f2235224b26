/*
 * Holds the text keys that the pass screens hand to their labels and buttons, so that each key is
 * written down once. The constants are keys and not wording, so they must not be shown as they
 * stand. OfLevel is the exception: it translates its key and returns finished text.
 */
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Pass;

/// <summary>The keys of the battle pass's texts.</summary>
internal static class PassTexts
{
    /// <summary>
    /// Shares the key of TermTexts, so a change there reaches the pass as well, including OfLevel.
    /// </summary>
    public const string Level = TermTexts.Level;
    public const string EliteActive = "flash:1594020698550";
    public const string EliteInactive = "flash:1594020736515";
    public const string FreeTrack = "velmar:passFreeTrack";
    public const string Unlock = "velmar:passUnlock";
    public const string UnlockHint = "velmar:passUnlockHint";
    public const string Collect = ChestTexts.Take;

    public const string EndlessChest = "velmar:passEndlessChest";
    public const string EndlessChestReady = "flash:1594120041385";
    public const string EndlessChestNeeds = "flash:1594120109663";
    public const string EndlessChestLocked = "flash:1594137709473";

    public const string Ticket = "storage:750:title";
    public const string TicketContents = "velmar:passTicketContents";
    public const string TicketExtras = "velmar:passTicketExtras";
    public const string TicketProfit = "velmar:passTicketProfit";
    public const string TicketBought = "velmar:passTicketBought";
    public const string Buy = "velmar:passBuy";

    /// <summary>
    /// Title and description belong to the same storage number, 749, while the ticket's title has
    /// 750.
    /// </summary>
    public const string Points = "storage:749:title";
    public const string PointsDescription = "storage:749:description";
    public const string BuyPoints = "velmar:passBuyPoints";
    public const string Now = "velmar:passNow";
    public const string AfterPurchase = "velmar:passAfterPurchase";

    /// <summary>
    /// Apart from the first, these keys go in pairs, and each page of WindowBattlePassInfo takes
    /// one pair.
    /// </summary>
    public const string Rules = "velmar:passRules";
    public const string RulesStars = "velmar:passRulesStars";
    public const string RulesStarsText = "velmar:passRulesStarsText";
    public const string RulesTracks = "velmar:passRulesTracks";
    public const string RulesTracksText = "velmar:passRulesTracksText";
    public const string RulesSeason = "velmar:passRulesSeason";
    public const string RulesSeasonText = "velmar:passRulesSeasonText";

    /// <summary>"Level 3".</summary>
    public static string OfLevel(int level) => $"{TextTranslate.GetTextByPath(Level)} {level}";
}
