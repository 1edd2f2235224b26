/*
 * Gives each reminder a constant holding its text key, so that code refers to a reminder by name;
 * the values are all distinct, and since the digits say nothing readable, a swapped pair would
 * still compile and only show up as the wrong text.
 */
namespace GaleFront.Game.Services.Notifications;

/// <summary>The keys of the reminders.</summary>
internal static class ReminderTexts
{
    public const string ChestOpens = "flash:1594307795795";
    public const string NoChest = "flash:1594307809135";
    public const string ChestOpened = "flash:1595343546910";
    public const string ChestsWaiting = "flash:1594307779152";
    public const string FreeChestWaiting = "flash:1595347350645";
    public const string FreeChestComes = "flash:1594307824810";
    public const string DailyBonusWaiting = "flash:1595347372071";
    public const string DailyBonusComes = "flash:1594307925138";
    public const string QuestChest = "flash:1594307978716";
    public const string QuestDone = "flash:1594307959344";
    public const string NewQuests = "flash:1594307939989";
    public const string SeasonEnds = "flash:1594308092807";
    public const string FreeOffer = "flash:1594308134889";
    public const string NewOffers = "flash:1594308125035";
    public const string PassReward = "flash:1594308145707";
    /// <summary>
    /// The five keys from here on differ only in the length of absence they stand for; no duration
    /// is stored with them, so choosing the matching one is up to the caller.
    /// </summary>
    public const string AwayTwoDays = "flash:1594307994866";
    public const string AwayThreeDays = "flash:1594308031776";
    public const string AwayAWeek = "flash:1594308045068";
    public const string AwayTwoWeeks = "flash:1594308059380";
    public const string AwayAMonth = "flash:1594308070694";
}
