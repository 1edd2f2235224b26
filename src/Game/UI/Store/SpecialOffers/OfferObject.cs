/*
 * Shows one reward as a picture with a count pill, and opens details on a tap where there are any.
 * Init resets the cell, finds the stored object by sid and hands over to a virtual method for
 * materials, cards or chests, which subclasses may extend. The pill is shown or hidden last, by
 * the text that those methods leave. Build creates the controls and has to come before Init.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>One reward of an offer: a chest, a card or money, with its count.</summary>
public class OfferObject : Component
{
    /// <summary>How far the count hangs over the lower edge.</summary>
    protected const float CountDrop = 8;

    protected RewardCard picture = null!;
    /// <summary>
    /// Subclasses may move this pill to another parent, so it need not lie under the cell's own
    /// node.
    /// </summary>
    protected RectNode countHolder = null!;
    protected Label countText = null!;

    private Button pictureButton = null!;
    private Node cardFan = null!;
    /// <summary>
    /// Null unless the cell was built with titled, hence the conditional call in Init.
    /// </summary>
    private Label? offerTitleText;

    /// <summary>
    /// Read while Init runs, so a change shows only after the next Init.
    /// </summary>
    public bool showCardFan { get; set; } = true;

    public RewardData rewardData { get; private set; } = null!;

    /// <summary>
    /// Written only when the reward is a card. A cell used again for another kind keeps the earlier
    /// card, so read it only on the card path.
    /// </summary>
    protected DataCard? cardData { get; private set; }

    protected static SpriteManager Sprites => ManagerUtility.Sprite;

    public static OfferObject Build(float width, bool titled = false) => Build<OfferObject>(width, titled);

    public void Init(RewardData rewardData)
    {
        this.rewardData = rewardData;
        offerTitleText?.Saying(TextTranslate.TitleKey(rewardData.sid));
        // The fan, the count and the tap go back to defaults first, since a cell may be given a
        // new reward; the cases below switch on what their kind needs.
        cardFan.SetActive(false);
        countText.Text = $"x{rewardData.count}";
        pictureButton.OnClick = null;
        switch (DataUtility.Storage.GetObjectBySid(rewardData.sid))
        {
            case DataMaterial:
                InitResource();
                break;
            case DataCard card:
                // Set before InitUnitCard, which reads it, as does the tap handler.
                cardData = card;
                pictureButton.OnClick = OpenCardInfo;
                InitUnitCard();
                break;
            case DataCardsboxRating:
                pictureButton.OnClick = ShowChestHint;
                InitChest();
                break;
        }

        // Must follow the switch, because InitChest can empty the text.
        countHolder.SetActive(countText.Text != "");
    }

    public void ShowChestHint() => WindowChestInfo.Describe(picture.Node, rewardData.sid, $"{rewardData.sid}");

    public void OpenCardInfo() => WindowCardInfo.Open(cardData!);

    /// <param name="titled">With the item's name under the cell.</param>
    protected static T Build<T>(float width, bool titled) where T : OfferObject, new() => Kit.Widget<T>(cell =>
    [
        Kit.Box(FanCard(9), FanCard(-5)).Fill().Into(out cell.cardFan),
        cell.pictureButton = Kit.Tappable(RewardCard.Build(width).Into(out cell.picture)),
        Kit.Row(Kit.Heading("", width > 120 ? Theme.BodySize : Theme.SmallSize).Into(out cell.countText))
            .Gap(2).Pad(new Insets(12, 0)).Height(width > 120 ? 44 : 34).On("ui_pill", Theme.Ink).At(Anchor.Bottom, 0, -CountDrop).Into(out cell.countHolder),
        .. titled ? [Kit.Label("", Theme.CaptionSize).Size(width + 96, 36).At(Anchor.Bottom, 0, -48).Into(out cell.offerTitleText)] : Array.Empty<Component>(),
    ]).Size(width, width * RewardCard.Shape);

    protected virtual void InitChest()
    {
        picture.Show(rewardData.sid, Sprites.GetShopItemSprite(rewardData.Preview));
        // A single chest shows no number: a count of 1 gives an empty text and so no pill, while 3
        // gives "x3".
        countText.Text = rewardData.count >= 2 ? $"x{rewardData.count}" : "";
    }

    protected virtual void InitUnitCard()
    {
        picture.Show(cardData!.sid, Sprites.GetCardSprite(cardData.sid));
        // The fan stands for several copies, so it takes a count of at least 2 as well as the
        // caller's consent.
        cardFan.SetActive(showCardFan && rewardData.count >= 2);
        // Inactive images are included, since the line above may have just switched the fan off.
        cardFan.GetAllInChildren<Image>(includeInactive: true).ForEach(card => card.Color = Theme.Of(cardData.rarity).Shade(0.7f));
    }

    protected virtual void InitResource() => picture.Show(rewardData.sid, Sprites.GetShopItemSprite(rewardData.Preview));

    private static Image FanCard(float degrees) => Kit.Image("ui_plate").Fill(2).Rotated(degrees);
}
