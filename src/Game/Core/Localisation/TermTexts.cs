/*
 * Names the keys under which the language tables hold the texts of common game terms, so that code
 * such as TextTranslate can look them up through Locale and Lang. A value must equal its table key
 * exactly, case included, because Lang returns an unknown key as the text itself and the player
 * would see it.
 */
namespace GaleFront.Game.Core.Localisation;

/// <summary>The keys of the texts of the game's terms.</summary>
internal static class TermTexts
{
    public const string Level = "velmar:165";
    public const string OpensAtLevel = "flash:1565878108188";
    public const string RankedBattle = "flash:1565880677334";
    public const string OfferBenefit = "velmar:offerBenefit";
    public const string OfferDiscount = "velmar:offerDiscount";
    public const string OfferBonus = "velmar:offerBonus";
    public const string OfferNew = "velmar:offerNew";
    public const string OfferBestPrice = "velmar:offerBestPrice";
    public const string OfferSale = "velmar:offerSale";
    public const string OfferLimited = "velmar:offerLimited";
    public const string OfferHot = "velmar:offerHot";
    public const string OfferBestDeal = "velmar:offerBestDeal";
    /// <summary>
    /// TextTranslate.GetRarityForCard maps the card rarities to these four, with CardRarity.Normal
    /// giving Common.
    /// </summary>
    public const string Common = "flash:1533118736738";
    public const string Rare = "flash:1533118945890";
    public const string Epic = "flash:1533119227945";
    public const string Legendary = "flash:1533119248609";
    public const string Vehicle = "flash:1570453159888";
    public const string Infantry = "flash:1570453090185";
    public const string Aircraft = "flash:1570453260721";
    public const string Building = "flash:1570453193464";
    /// <summary>
    /// These four, together with Level, name the card sort modes in
    /// TextTranslate.GetSortModeForCards.
    /// </summary>
    public const string League = "flash:1584610244946";
    public const string Type = "flash:1550656666956";
    public const string Rarity = "flash:1533120075145";
    public const string Energy = "flash:1550656627525";
}
