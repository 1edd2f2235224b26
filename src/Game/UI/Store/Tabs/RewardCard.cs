using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.UI.Cards.Info;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Progress.Chests.Hints;
using GaleFront.Game.UI.Progress.Chests.Opening;

namespace GaleFront.Game.UI.Store.Tabs;

/// <summary>Any item in the shape of a card, as large as its rectangle: a unit's art, or the picture of a chest or of money.</summary>
public sealed class RewardCard : Component
{
    /// <summary>Height over width.</summary>
    public const float Shape = CardItem.FaceHeight / CardItem.Width;

    private Image art = null!;
    private Image goods = null!;
    private Image frame = null!;

    public static RewardCard Build(float width = CardItem.Width) => Kit.Widget<RewardCard>(card =>
    [
        Kit.Image("card_body").Fill(),
        Inset(Kit.Icon((Sprite?)null), 0.04f).Set(art => art.Fit = ImageFit.Cover).Into(out card.art),
        Inset(Kit.Icon((Sprite?)null), 0.07f).Into(out card.goods),
        Kit.Image("card_frame").Fill().Into(out card.frame),
    ]).Size(width, width * Shape);

    public static Color ColorOf(int sid) => DataUtility.Storage.GetObjectBySid(sid) switch
    {
        DataCard card => Theme.Of(card.rarity),
        DataMaterial => MaterialCardItem.ColorOf(sid),
        _ => Theme.Rare,
    };

    /// <summary>Tells of a card in its window and of a chest in its panel. Money needs no telling.</summary>
    public static void Describe(int sid, Node picture)
    {
        switch (DataUtility.Storage.GetObjectBySid(sid))
        {
            case DataCard card:
                WindowCardInfo.Open(card);
                break;
            case DataCardsboxRating or DataCardBox:
                WindowChestInfo.Describe(picture, sid, $"{sid}");
                break;
        }
    }

    /// <param name="picture">For a unit, its card art.</param>
    public void Show(int sid, Sprite picture)
    {
        var isUnit = !MaterialCardItem.IsMaterial(sid);
        frame.Color = ColorOf(sid);
        art.Sprite = isUnit ? picture : Pictures.Get("chest_material_back");
        art.Color = isUnit ? Color.White : frame.Color;
        goods.Sprite = picture;
        goods.SetActive(!isUnit);
    }

    private static Image Inset(Image image, float share) => image.Fill().Set(_ =>
    {
        image.RectNode.AnchorMin = new Vector2(share);
        image.RectNode.AnchorMax = new Vector2(1 - share);
    });
}
