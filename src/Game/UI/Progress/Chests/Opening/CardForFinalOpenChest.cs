/*
 * Builds a reward cell and fills it with either a card or a material. Build lays out an empty
 * holder with the amount and name beneath it, and Init then spawns the matching item into the
 * holder. The scale given to Build is remembered as a card width, because the item is created only
 * in Init.
 */
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.UI.Cards.Widgets;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>One cell of a chest's rewards: a card or a material, and how much of it came.</summary>
public sealed class CardForFinalOpenChest : Component
{
    /// <summary>
    /// The cell's width is not scaled, while its height is. At scale 0.8 the card is 172.8 by
    /// 209.6, in a cell of 236 by 296.
    /// </summary>
    public const float Width = 236;
    public const float Height = 370;

    private const float CardWidth = 216, CardHeight = 262, TopMargin = 20;

    private Node cardItemHolder = null!;
    /// <summary>
    /// Already scaled, so Init passes it on as it is.
    /// </summary>
    private float cardWidth;
    private Label nameText = null!;
    private Label amountText = null!;
    private Image materialIcon = null!;
    private CardItem? cardItem;

    public int Sid { get; private set; }

    public Action<int>? OnClickSid { get; private set; }

    /// <param name="scale">Of the card and the cell's height. The texts keep their size.</param>
    /// <param name="delay">Until it pops up.</param>
    public static CardForFinalOpenChest Build(float scale, float delay) => Kit.Widget<CardForFinalOpenChest>(cell =>
    [
        Kit.Box(
                Kit.Box().Size(CardWidth * scale, CardHeight * scale).At(Anchor.Top, 0, TopMargin).Into(out cell.cardItemHolder),
                Kit.Column(
                        Kit.Row(Kit.Icon((Sprite?)null, 40).Into(out cell.materialIcon), Kit.Heading("", Theme.LeadSize).Into(out cell.amountText))
                            .Gap(4).Pad(new Insets(12, 0, 18, 0)).Height(48).On("ui_pill", Theme.Ink),
                        Kit.Label("", Theme.SmallSize).Width(Width).Into(out cell.nameText))
                    .Gap(2).At(Anchor.Top, 0, TopMargin + CardHeight * scale - 20))
            .Size(Width, Height * scale).Appearing(0.3f, delay),
    ]).Set(cell => cell.cardWidth = CardWidth * scale);

    /// <summary>
    /// Empties the holder before filling it, so that a second call does not stack two items in one
    /// cell.
    /// </summary>
    public void Init(int sid, int amountAdded, Action<int>? onClickSid)
    {
        (Sid, OnClickSid, amountText.Text) = (sid, onClickSid, $"+{IntegerCut.CutInteger(amountAdded)}");
        nameText.Text = TextTranslate.GetTitleForSid(sid);
        cardItemHolder.DestroyChildren();
        if (MaterialCardItem.IsMaterial(sid))
        {
            MaterialCardItem.Build(cardWidth).Spawn(cardItemHolder).Init(sid, -1, null);
            materialIcon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(sid);
            // A new cell that holds a material leaves cardItem null, and CardInteraction then does
            // nothing.
            return;
        }

        cardItem = CardItem.Build(cardWidth, roomForBar: false).Spawn(cardItemHolder);
        cardItem.Initialize(sid, showViewedNotification: true, showMaxLevelShine: true, showRarityGlow: true, OnClick: CardInteraction);
        // The rarity is read after Initialize, which gives the card its sid.
        materialIcon.Sprite = ManagerUtility.Sprite.GetCardByRarity(cardItem.Rarity);
    }

    public void CardInteraction() => cardItem?.OpenCardInfo();
}
