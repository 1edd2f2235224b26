/*
 * Builds the two faces of a daily offer, one open and one locked, which fill the same item. The
 * open face stacks name, rarity, reward card and amount over a price button, a free button and a
 * taken row. Its labels and pictures start empty, and the fields filled here are the handles for
 * setting them. Tapping the card opens its details, while both buttons lead to BuyOffer.
 */
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.DailyOffers;

public sealed partial class DailyOfferItem
{
    /// <summary>
    /// Used for both the reward card and the locked face's empty slot, so that the two faces match
    /// in width.
    /// </summary>
    private const float CardWidth = 212;

    private Node mainHolder = null!;
    private Node lockedHolder = null!;
    private Label lockedText = null!;
    /// <summary>
    /// This is the free button itself, kept as a node so that it can be shown or hidden.
    /// </summary>
    private Node freeHolder = null!;
    private Node boughtHolder = null!;
    private Label nameText = null!;
    private Label rarityText = null!;
    /// <summary>
    /// Covers the picture and its light alone, so fading it leaves the name, the amount and the
    /// buttons untouched.
    /// </summary>
    private FadeGroup goods = null!;
    private RewardCard cardHolder = null!;
    private Image cardRarityImg = null!;
    private Label offerCount = null!;
    private Image rays = null!;
    private Image glow = null!;

    /// <summary>
    /// The faces are kept as separate nodes because they overlap, and switching between them means
    /// toggling these two.
    /// </summary>
    public static DailyOfferItem Build() => Kit.Widget<DailyOfferItem>(item => [item.Open().Into(out item.mainHolder), item.Locked().Into(out item.lockedHolder)]).Grow();

    /// <summary>
    /// The price button, the free button and the taken row are separate nodes in one column, so
    /// each can be toggled by itself.
    /// </summary>
    private LinearLayout Open() => Kit.Column(
            Kit.Paragraph().Set(name => name.Weight = FontWeight.Black).Outlined().Height(76).Into(out nameText),
            Kit.Heading("", Theme.SmallSize).Height(32).Into(out rarityText),
            Kit.Box(
                    StoreKit.Spotlight(440, out rays, out glow).Fill(-10),
                    Kit.Tappable(RewardCard.Build(CardWidth).Into(out cardHolder), OpenCardInfo))
                .Grow().With(goods = new FadeGroup()),
            Kit.Row(Kit.Icon((Sprite?)null, 52).Into(out cardRarityImg), Kit.Heading("", Theme.SubtitleSize).Into(out offerCount)).Gap(6).Height(76),
            Kit.PriceButton(ButtonStyle.Good, BuyOffer).GrowWidth().Named("BuyButton").Into(out buyBtn),
            Kit.Button(ChestTexts.Free, ButtonStyle.Primary, BuyOffer).GrowWidth().Pad(new Insets(12, 0, 12, 9)).Named("TakeButton").Into(out freeHolder),
            Kit.Row(Kit.Icon("icon_check", 48), Kit.Heading(StoreTexts.Taken, Theme.BodySize).Tinted(Theme.Good))
                .Gap(6).Height(Theme.ButtonHeight).GrowWidth().On(PanelStyle.Well).Into(out boughtHolder))
        .Gap(0).Pad(16).On(PanelStyle.Raised).Fill();

    /// <summary>
    /// The slot's height is its width times RewardCard.Shape, which keeps the proportions of a
    /// reward card. The text under it is left empty for lockedText to fill.
    /// </summary>
    private LinearLayout Locked() => Kit.Column(
            Kit.Image("card_slot").Size(CardWidth, CardWidth * RewardCard.Shape).Holding(Kit.Icon("icon_lock", 144)),
            Kit.Paragraph().Tinted(Theme.QuietText).Into(out lockedText))
        .Gap(24).Pad(16).On(PanelStyle.Well).Fill();
}
