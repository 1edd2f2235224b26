/*
 * Draws a non-card reward with the proportions of a card, so that it can stand among real cards.
 * Build lays the parts out and wires the tap, and Init then gives the card its picture, amount,
 * colour and click handler.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.UI.Progress.Chests.Opening;

/// <summary>Gold, orens or another material in the shape of a card.</summary>
public sealed class MaterialCardItem : ImageItemUI
{
    private Label amountText = null!;
    private Image frame = null!;
    private Image light = null!;

    public event Action? OnClick;

    public Label AmountText => amountText;

    /// <summary>
    /// Anything that is not a DataCard counts as a material, and so does a sid for which the lookup
    /// gives null.
    /// </summary>
    public static bool IsMaterial(int sid) => DataUtility.Storage.GetObjectBySid(sid) is not DataCard;

    public static Color ColorOf(int sid) => sid == (int)MaterialType.Oren ? Theme.Orens : Theme.Gold;

    public static MaterialCardItem Build(float width = CardItem.Width)
    {
        var card = Kit.Widget<MaterialCardItem>(card =>
        [
            Kit.Image("card_body").Size(CardItem.Width, CardItem.FaceHeight).Scaled(width / CardItem.Width).Holding(
                Kit.Image("chest_material_back").Fill(10).Into(out card.light),
                Kit.Icon((Sprite?)null, 148).At(Anchor.Center, 0, 8).Into(out card.icon),
                Kit.Image("card_frame").Fill().Into(out card.frame),
                Kit.Heading().Height(52).Along(Anchor.Bottom, 18, 16).Into(out card.amountText)),
        ]);
        // The face is laid out at full card size and scaled, so the outer size is set apart to
        // match: at half of CardItem.Width the scale is 0.5 and the height half of FaceHeight.
        return card.Size(width, width * CardItem.FaceHeight / CardItem.Width).OnTap(card.Click);
    }

    /// <param name="amount">Not shown below 1.</param>
    public void Init(int sid, int amount, Action? onClick)
    {
        (this.sid, OnClick) = (sid, onClick);
        // An amount of 0 or less leaves the label empty rather than showing a zero.
        amountText.Text = amount >= 1 ? $"{amount}" : "";
        icon!.Sprite = ManagerUtility.Sprite.GetMaterialSpriteForCard((MaterialType)sid);
        frame.Color = light.Color = ColorOf(sid);
    }

    public void Click() => OnClick?.Invoke();
}
