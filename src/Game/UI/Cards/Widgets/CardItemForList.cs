/*
 * Shows one sid with its title and count in a canvas placed in the world. InitCard and
 * InitMaterial differ in the icon they fill and in where the sprite comes from, and both end in
 * Show, so a row can be reused for either kind.
 */
using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>A row that stands in the world: a card or a material, with its name and count.</summary>
public sealed class CardItemForList : Component
{
    private Image cardIcon = null!;
    private Image materialIcon = null!;
    private Label _label = null!;
    private Label _count = null!;

    public static CardItemForList Build(float worldSize)
    {
        var row = new CardItemForList();
        var content = Kit.Row(
            Kit.Icon((Sprite?)null, 96).Into(out row.cardIcon),
            Kit.Icon((Sprite?)null, 96).Into(out row.materialIcon),
            Kit.Heading().Into(out row._label),
            Kit.Heading().Tinted(Theme.Gold).Into(out row._count));
        return Kit.WorldCanvas(worldSize, content).As(row);
    }

    public void InitCard(int sid, int count) => Show(sid, count, cardIcon, ManagerUtility.Sprite.GetCardSprite(sid));

    public void InitMaterial(int sid, int count) => Show(sid, count, materialIcon, ManagerUtility.Sprite.GetCurrencySprite(sid));

    private void Show(int sid, int count, Image icon, Sprite picture)
    {
        (_label.Text, _count.Text, icon.Sprite) = (TextTranslate.GetTitleForSid(sid), IntegerCut.SeparateThousands(count), picture);
        // The icon passed in must be one of the two fields: for materialIcon this line hides the
        // card's icon and the next shows the material's.
        cardIcon.SetActive(icon == cardIcon);
        materialIcon.SetActive(icon == materialIcon);
    }
}
