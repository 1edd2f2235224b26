/*
 * Shows a sample card in front of a glow, with its rarity named below; Build makes the nodes and
 * keeps them in the component, and Init must follow to fill them.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Widgets;

namespace GaleFront.Game.UI.Cards.Explainers;

/// <summary>An example card over the name of its rarity.</summary>
public sealed class TutorialRarityCardItem : Component
{
    private CardItem cardItem = null!;
    private Label rarityText = null!;
    private Image cardIconImage = null!;

    public static TutorialRarityCardItem Build()
    {
        var item = new TutorialRarityCardItem();
        return Kit.Column(
            Kit.Box(Kit.Glow(Color.White, 560).Into(out item.cardIconImage), CardItem.Build(288, roomForBar: false).Into(out item.cardItem)).Size(344, 376),
            Kit.Heading().Into(out item.rarityText)).As(item);
    }

    public void Init(int sid, int rarity)
    {
        cardItem.Initialize(sid, showRarityGlow: true);
        cardItem.IsUsable = false;
        rarityText.Text = TextTranslate.GetRarityForCard((CardRarity)rarity);
        // The name and the glow take the same colour, looked up by the rarity passed in. That
        // value is not read from the card, so the caller must pair the two correctly.
        rarityText.Color = cardIconImage.Color = ManagerUtility.Sprite.GetRarityColor(rarity);
    }
}
