/*
 * Maps the kinds of an offer to how they look: the heading's colour, the value tag and the ribbon
 * mark. Each of the three has a static table and a getter that searches it by enum value. A getter
 * returns null for a kind without an entry, so callers must be ready to show nothing.
 */
using GaleFront.Game.Data.Store;

namespace GaleFront.Game.Core.Sprites;

public sealed partial class SpriteManager
{
    private static readonly OfferVisualItem[] offerVisualItems =
    [
        new(OfferTopPanelType.Red, Theme.Bad),
        new(OfferTopPanelType.Green, Theme.Good),
        new(OfferTopPanelType.Golden, Theme.Gold),
        new(OfferTopPanelType.Blue, Theme.Rare),
    ];

    /// <summary>
    /// Auto has the same colour and text as Benefit, yet needs its own entry, as the search
    /// compares the type exactly.
    /// </summary>
    private static readonly OfferBonusTypeItem[] offerBonusTypeItems =
    [
        new(OfferBonusType.Auto, Theme.Good, TermTexts.OfferBenefit),
        new(OfferBonusType.Benefit, Theme.Good, TermTexts.OfferBenefit),
        new(OfferBonusType.Discount, Theme.Bad, TermTexts.OfferDiscount),
        new(OfferBonusType.Bonus, Theme.Gold, TermTexts.OfferBonus),
    ];

    /// <summary>
    /// Holds picture names rather than sprites, so building this table loads no art; the sprite is
    /// looked up when a mark is asked for.
    /// </summary>
    private static readonly Dictionary<SpecialOfferMode, (string Picture, string Caption)> OfferShowTypeItems = new()
    {
        [SpecialOfferMode.New] = ("icon_star", TermTexts.OfferNew),
        [SpecialOfferMode.BestPrice] = ("icon_gold", TermTexts.OfferBestPrice),
        [SpecialOfferMode.Sale] = ("icon_gift", TermTexts.OfferSale),
        [SpecialOfferMode.LimitedOffer] = ("icon_clock", TermTexts.OfferLimited),
        [SpecialOfferMode.Hot] = ("stat_firedamage", TermTexts.OfferHot),
        [SpecialOfferMode.BestDeal] = ("icon_crown", TermTexts.OfferBestDeal),
    };

    public OfferVisualItem? GetOfferVisualItem(OfferTopPanelType type) => Array.Find(offerVisualItems, item => item.type == type);

    public OfferBonusTypeItem? GetOfferBonusType(OfferBonusType type) => Array.Find(offerBonusTypeItems, item => item.type == type);

    /// <summary>
    /// Makes a new record on each call, while the other two getters return the shared entry from
    /// their table.
    /// </summary>
    public OfferShowTypeItem? GetOfferShowType(SpecialOfferMode type) =>
        OfferShowTypeItems.TryGetValue(type, out var mark) ? new(type, Pictures.Get(mark.Picture), mark.Caption) : null;

    /// <summary>The colour of an offer's heading.</summary>
    public sealed record OfferVisualItem(OfferTopPanelType type, Color gradientColor);

    /// <summary>The tag by which an offer advertises its value.</summary>
    public sealed record OfferBonusTypeItem(OfferBonusType type, Color backColor, string localeID);

    /// <summary>The mark on an offer's ribbon.</summary>
    public sealed record OfferShowTypeItem(SpecialOfferMode type, Sprite sprite, string localeID);
}
