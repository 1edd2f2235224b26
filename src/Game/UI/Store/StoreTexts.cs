/*
 * Gathers the keys by which the store looks up its translated texts, so that tabs, buttons and
 * dialogs share one spelling of each. The values are lookup paths and not words to show, so
 * changing one points to another text and does not reword it. Their prefixes differ, and each must
 * be kept whole.
 */
namespace GaleFront.Game.UI.Store;

/// <summary>The keys of the store's texts.</summary>
internal static class StoreTexts
{
    /// <summary>
    /// The keys ending in Tab are the captions that WindowStore gives to its tab buttons.
    /// </summary>
    public const string OffersTab = "velmar:storeOffers";
    public const string DailyTab = "velmar:storeDaily";
    public const string CalendarTab = "velmar:storeCalendar";
    public const string ChestsTab = "velmar:storeChests";
    public const string GoldTab = "storage:2:title";
    public const string OrensTab = "storage:544:title";

    public const string DailyTitle = "velmar:storeDailyTitle";
    public const string DailyNote = "velmar:storeDailyNote";
    public const string CalendarTitle = "velmar:storeCalendarTitle";
    public const string CalendarNote = "velmar:storeCalendarNote";
    public const string CalendarEnd = "velmar:storeCalendarEnd";
    public const string ChestsTitle = "velmar:storeChestsTitle";
    public const string ChestsNote = "velmar:storeChestsNote";
    public const string GoldTitle = "velmar:storeGoldTitle";
    public const string GoldNote = "velmar:storeGoldNote";
    public const string OrensTitle = "velmar:storeOrensTitle";
    public const string OrensNote = "velmar:storeOrensNote";

    /// <summary>
    /// StoreItemBase resolves this through TextTranslate before it asks the player to confirm.
    /// </summary>
    public const string ConfirmPurchase = "flash:1591976914811";
    public const string Take = "velmar:storeTake";
    public const string Taken = "velmar:storeTaken";

    /// <summary>
    /// Shown by SpecialOfferTab in place of an empty strip.
    /// </summary>
    public const string NoOffers = "velmar:storeNoOffers";
    public const string Expired = "flash:1580494013639";
    public const string BoughtOfLimit = "flash:1550586175445";
    public const string Card = "flash:1593180912230";

    public const string RenewalIn = "velmar:storeDailyRenewal";
    public const string LeftToday = "flash:1592580257969";

    public const string Today = "velmar:160";
    public const string Tomorrow = "flash:1550571718930";
    public const string Day = "flash:1550571638578";
    public const string Ready = "velmar:161";
}
