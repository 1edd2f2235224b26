/*
 * Presents one reward as a large picture with a title and, for cards, a count and a description.
 * Init looks the sid up in storage and lets the type of the object found choose between three
 * virtual methods, one each for materials, cards and chests. These read the fields that Init has
 * stored, so they must not run before it.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>A large reward cell that names what it shows. No screen has one at present.</summary>
public class BonusOfferObject : Component
{
    private RewardCard picture = null!;
    private Label titleText = null!;
    private Label cardInfoText = null!;
    private Label cardCountText = null!;
    private RewardData rewardData = null!;
    private DataCard? cardData;

    private static SpriteManager Sprites => ManagerUtility.Sprite;

    public static BonusOfferObject Build()
    {
        var cell = new BonusOfferObject();
        return Kit.Column(
                Kit.Tappable(RewardCard.Build().Into(out cell.picture), cell.OpenCardInfo),
                Kit.Heading().Into(out cell.cardCountText),
                Kit.Heading("", Theme.BodySize).Into(out cell.titleText),
                Kit.Note().Into(out cell.cardInfoText))
            .Gap(4).Pad(24).Size(420, 460).On(PanelStyle.Raised).As(cell);
    }

    public void Init(RewardData entry)
    {
        // One lookup serves both the card field and the switch. An object of another type, or
        // none, matches no case and leaves the picture and title as they were.
        var item = DataUtility.Storage.GetObjectBySid(entry.sid);
        rewardData = entry;
        // Null for anything but a card, which also clears the card of an earlier Init; it must be
        // set before InitUnitCard reads it.
        cardData = item as DataCard;
        // The switch fills these two labels for cards alone, so they are hidden for other rewards.
        cardInfoText.SetActive(cardData is not null);
        cardCountText.SetActive(cardData is not null);
        switch (item)
        {
            case DataMaterial:
                InitResource(entry.sid);
                break;
            case DataCard:
                InitUnitCard();
                break;
            case DataCardsboxRating:
                InitChest();
                break;
        }
    }

    public void OpenCardInfo() => RewardCard.Describe(rewardData.sid, picture.Node);

    protected virtual void InitChest()
    {
        // The sprite comes from the reward's own Preview, not from the stored object, as it does
        // for a material.
        picture.Show(rewardData.sid, Sprites.GetShopItemSprite(rewardData.Preview));
        titleText.Text = TextTranslate.GetTitleForSid(rewardData.sid);
    }

    protected virtual void InitUnitCard()
    {
        picture.Show(cardData!.sid, Sprites.GetUnitUpgradePreview(cardData.preview));
        titleText.Text = TextTranslate.GetTitleForSid(cardData.sid);
        cardCountText.Text = $"x{rewardData.count}";
        cardInfoText.Text =
            $"{TextTranslate.GetRarityForCard(cardData.rarity)} {TextTranslate.GetTextByPath(StoreTexts.Card)}: {TextTranslate.GetClassForCard(cardData._class)}";
        cardInfoText.Color = Theme.Of(cardData.rarity);
    }

    protected virtual void InitResource(int resourceSid)
    {
        picture.Show(resourceSid, Sprites.GetShopItemSprite(rewardData.Preview));
        // The count goes into the title, as in "500 Gold", because the count label is hidden for
        // materials.
        titleText.Text = $"{rewardData.count} {TextTranslate.GetTitleForSid(resourceSid)}";
    }
}
