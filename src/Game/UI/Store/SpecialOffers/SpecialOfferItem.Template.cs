/*
 * Builds the controls of a special offer card in three bands: a heading with the info button, a
 * scene with pictures, badges and reward rows, and a footer with the terms and the buy button.
 * Each band method writes the fields of the card that it is called on, and the other half of the
 * class fills and toggles those controls. The rows for rewards start without cells, which
 * LayOutRewards adds for each new offer.
 */
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.SpecialOffers;

public sealed partial class SpecialOfferItem
{
    /// <summary>
    /// The rim leaves 520 - 2 * 5 = 510 inside. Four cells of 110 with three gaps of 12 take 476,
    /// so a full row fits; check this sum when changing offerSizes or the gap.
    /// </summary>
    private const float Width = 520;
    private const float Rim = 5;

    /// <summary>The width of a cell, by the number of cells; the last serves for any more.</summary>
    private static readonly float[] offerSizes = [156, 148, 144, 110];

    private Label offerNameText = null!;
    private Label actionBottomText = null!;
    private Countdown expireText = null!;
    private Label boughtText = null!;
    private Button offerInfoBtn = null!;
    private Image gradientBack = null!;
    private Image offerBackImg = null!;
    private Image offerFrontImg = null!;
    /// <summary>
    /// Hidden as a whole when the offer has no show type, so the icon and text need no switching of
    /// their own.
    /// </summary>
    private Node offerShowTypeHolder = null!;
    private Image offerShowTypeImage = null!;
    private Label offerShowTypeText = null!;
    /// <summary>
    /// ShowBadges recolours the Image on this node, so the pennant must keep one.
    /// </summary>
    private LinearLayout discountHolder = null!;
    private Label discountText = null!;
    private Label oldPriceText = null!;
    /// <summary>
    /// Holds both the old price and the purchase count, and is hidden when neither of them shows.
    /// </summary>
    private Node termsHolder = null!;
    /// <summary>
    /// The common row, used while rewards and bonuses together fit in one.
    /// </summary>
    private RectNode offersContent = null!;
    /// <summary>
    /// An empty line right below the common row; cells of small offers move their counts into it.
    /// </summary>
    private RectNode offerCountHolder = null!;
    /// <summary>
    /// Used only for split offers that have bonuses. Its heading is a fixed child, which stays when
    /// the cells are replaced.
    /// </summary>
    private RectNode bonusOfferHolder = null!;
    /// <summary>
    /// Takes the rewards, without the bonuses, once the offer is split.
    /// </summary>
    private RectNode setOfferHolder = null!;

    public static SpecialOfferItem Build()
    {
        // The card must exist before its bands, since they bind its click handlers and fill its
        // fields.
        var card = new SpecialOfferItem();
        return Kit.Column(card.Heading(), card.Scene(), card.Footer()).Gap(0).Pad(Rim).On(PanelStyle.Raised).Size(Width, 0).As(card);
    }

    private Image Heading() => Kit.Image("store_heading").GrowWidth().Into(out gradientBack).Holding(
        Kit.Heading().Aligned(Anchor.Left).Fill(new Insets(20, 0, 92, 8)).Into(out offerNameText),
        Kit.IconButton("icon_info", ButtonStyle.Secondary, OpenOfferInfo, Theme.SmallButtonHeight).At(Anchor.Right, 8, 2).Named("InfoButton").Into(out offerInfoBtn));

    /// <summary>
    /// The order inside the lower column matters: the count line has to follow offersContent
    /// directly, or the counts would stand away from their cells.
    /// </summary>
    private Box Scene() => Kit.Box(
            Kit.Icon((Sprite?)null).Fill(new Insets(0, 0, 0, 140)).Set(back => back.Fit = ImageFit.Cover).Into(out offerBackImg),
            Kit.Icon((Sprite?)null, 320).At(Anchor.Right, -4, 96).Into(out offerFrontImg),
            Kit.Column(
                    StoreKit.Pennant(Theme.Energy, Kit.Icon((Sprite?)null, 38).Into(out offerShowTypeImage), Kit.Heading("", Theme.SmallSize).Into(out offerShowTypeText))
                        .Into(out offerShowTypeHolder),
                    StoreKit.Pennant(Color.White, Kit.Heading("", Theme.CaptionSize).Into(out discountText)).Into(out discountHolder),
                    Kit.Row(Kit.Icon("icon_clock", 34), Kit.Countdown(Theme.SmallSize).Into(out expireText))
                        .Gap(6).Pad(new Insets(16, 0)).Height(44).On("ui_plate", Theme.Shade))
                .Gap(4).Aligned(Anchor.Left).At(Anchor.TopLeft, -4, 10),
            Kit.Column(
                    Cells().Into(out offersContent),
                    Kit.Box().Height(44).GrowWidth().Into(out offerCountHolder),
                    Cells().Into(out setOfferHolder),
                    Cells().Holding(Kit.Heading(TermTexts.OfferBonus, Theme.BodySize).Set(word => word.Gradient = Theme.Brass)).Into(out bonusOfferHolder))
                .Gap(4).Pad(new Insets(0, 12, 0, 8)).With(new Image { Color = Theme.Backdrop }).Along(Anchor.Bottom))
        .Grow().With(new ClipMask());

    private LinearLayout Footer() => Kit.Column(
            Kit.Paragraph("", Theme.SmallSize).Height(64).Into(out actionBottomText),
            Kit.Row(
                    Kit.Column(StoreKit.CrossedOut(Theme.HeadingSize).Into(out oldPriceText), Kit.Note().Into(out boughtText)).Gap(0).GrowWidth().Into(out termsHolder),
                    Kit.PriceButton(ButtonStyle.Good, TryToBuy).Width(256).Named("BuyButton").Into(out buyBtn))
                .Gap(8).GrowWidth())
        .Gap(4).Pad(new Insets(14, 6, 14, 12)).GrowWidth();

    /// <summary>
    /// The three rows share one gap and padding, so cells are spaced alike whether or not the offer
    /// is split.
    /// </summary>
    private static LinearLayout Cells() => Kit.Row().Gap(12).Pad(new Insets(0, 0, 0, 8)).GrowWidth();
}
