namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>One cell of a chest's rewards: a card or a material, and how much of it came.</summary>
public sealed class CardForFinalOpenChest : Component
{
    public const float Width = 236;
    public const float Height = 370;

    private const float CardWidth = 216;

    private Node cardItemHolder = null!;
    private Label amountText = null!;
    private Image materialIcon = null!;
    private CardItem? cardItem;

    public int Sid { get; private set; }

    public Action<int>? OnClickSid { get; private set; }

    /// <param name="delay">Until it pops up.</param>
    public static CardForFinalOpenChest Build(float scale, float delay) => Kit.Widget<CardForFinalOpenChest>(cell =>
    [
        Kit.Box(
                Kit.Box().Size(CardWidth, 262).At(Anchor.Top, 0, 24).Into(out cell.cardItemHolder),
                Kit.Row(Kit.Icon((Sprite?)null, 52).Into(out cell.materialIcon), Kit.Heading("", 44).Into(out cell.amountText)).Gap(6).At(Anchor.Bottom, 0, 22))
            .Size(Width, Height).Scaled(scale).Appearing(0.3f, delay),
    ]);

    public void Init(int sid, int amountAdded, Action<int>? onClickSid)
    {
        (Sid, OnClickSid, amountText.Text) = (sid, onClickSid, $"+{IntegerCut.CutInteger(amountAdded)}");
        cardItemHolder.DestroyChildren();
        if (MaterialCardItem.IsMaterial(sid))
        {
            MaterialCardItem.Build(CardWidth).Spawn(cardItemHolder).Init(sid, -1, null);
            materialIcon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(sid);
            return;
        }

        cardItem = CardItem.Build(CardWidth, roomForBar: false).Spawn(cardItemHolder);
        cardItem.Initialize(sid, showViewedNotification: true, showMaxLevelShine: true, showRarityGlow: true, OnClick: CardInteraction);
        materialIcon.Sprite = ManagerUtility.Sprite.GetCardByRarity(cardItem.Rarity);
    }

    public void CardInteraction() => cardItem?.OpenCardInfo();
}
