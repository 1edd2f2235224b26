using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Hud.Cards;

/// <summary>The look of a card in battle: its art in a frame of its rarity, with its cost, its level, and a flag if its squad takes spots.</summary>
public sealed class CardFace : Component
{
    public const float Width = 144f;
    public const float Height = 172f;

    private const float FrameWidth = 5f;

    private Image art = null!;
    private Image frame = null!;
    private Label cost = null!;
    private Label level = null!;
    private Node captureFlag = null!;

    public Image Art => art;

    /// <param name="cover">What lies over the art, and under the frame and the numbers.</param>
    public static CardFace Build(Component cover) => Kit.Widget<CardFace>(face =>
    [
        Kit.Image("hud_card_back").Fill(),
        Kit.Icon((Sprite?)null).Into(out face.art).Fill(FrameWidth + 2f).Set(image => image.Fit = ImageFit.Cover).Holding(cover),
        Kit.Image("hud_card_frame").Into(out face.frame).Fill(),
        Kit.Icon("hud_cost", 60).At(Anchor.TopLeft, -12, -14).Holding(Kit.Heading("", Theme.LeadSize).Into(out face.cost).Fill()),
        Kit.Icon("hud_captures", 36).At(Anchor.TopLeft, 1, 46).Into(out face.captureFlag),
        Kit.Icon("hud_rank", 44).At(Anchor.TopRight, 4, 2).Holding(Kit.Heading("", Theme.BodySize).Tinted(Theme.QuietText).Into(out face.level).Fill(new Insets(0, -2, 0, 6))),
    ]).Size(Width, Height);

    public void Show(DataCard card, int cardLevel)
    {
        frame.Color = Theme.Of(card.rarity);
        cost.Text = card.scores.Digits();
        level.Text = cardLevel.Digits();
        captureFlag.SetActive(BattleCards.PlayedAs(card) is DataSquad { CanCapturePoints: true });
    }
}
