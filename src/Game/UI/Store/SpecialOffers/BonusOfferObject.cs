using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store.Tabs;

namespace GaleFront.Game.UI.Store.SpecialOffers;

/// <summary>A large reward cell that names what it shows. No screen has one at present.</summary>
public sealed class BonusOfferObject : Component
{
    private RewardCard picture = null!;
    private Label titleText = null!;
    private Label cardInfoText = null!;
    private Label cardCountText = null!;
    private RewardData rewardData = null!;

    private static SpriteManager Sprites => ManagerUtility.Sprite;

    public static BonusOfferObject Build()
    {
        var cell = new BonusOfferObject();
        return Kit.Column(
                Kit.Tappable(RewardCard.Build().Into(out cell.picture), cell.OpenCardInfo),
                Kit.Heading().Into(out cell.cardCountText),
                Kit.Heading("", Theme.BodySize).Into(out cell.titleText),
                Kit.Note().Into(out cell.cardInfoText))
            .Gap(4).Pad(24).Width(420).On(PanelStyle.Raised).As(cell);
    }

    public void Init(RewardData entry)
    {
        rewardData = entry;
        var item = DataUtility.Storage.GetObjectBySid(entry.sid);
        var title = TextTranslate.GetTitleForSid(entry.sid);
        titleText.Text = item is DataMaterial ? $"{entry.count} {title}" : title;
        cardInfoText.SetActive(item is DataCard);
        cardCountText.SetActive(item is DataCard);
        if (item is DataCard card)
        {
            InitUnitCard(card);
        }
        else
        {
            picture.Show(entry.sid, Sprites.GetShopItemSprite(entry.Preview));
        }
    }

    public void OpenCardInfo() => RewardCard.Describe(rewardData.sid, picture.Node);

    private void InitUnitCard(DataCard cardData)
    {
        picture.Show(cardData.sid, Sprites.GetUnitUpgradePreview(cardData.preview));
        cardCountText.Text = $"x{rewardData.count}";
        cardInfoText.Text =
            $"{TextTranslate.GetRarityForCard(cardData.rarity)} {TextTranslate.GetTextByPath(StoreTexts.Card)}: {TextTranslate.GetClassForCard(cardData._class)}";
        cardInfoText.Color = Theme.Of(cardData.rarity);
    }
}
