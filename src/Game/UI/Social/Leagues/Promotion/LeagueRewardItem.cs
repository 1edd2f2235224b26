/*
 * Shows one reward as a tile with a heading, a picture and a name. Build makes an empty tile, and
 * one of the two Init methods then fills it for the chests or for a card. The cardSid that
 * InitCardUnlock stores is what OnClick goes by to open the card's window.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.UI.Cards.Info;

namespace GaleFront.Game.UI.Social.Leagues.Promotion;

/// <summary>One thing that a new league brings: its richer chests, or a card, which a tap describes.</summary>
public sealed class LeagueRewardItem : Component
{
    private Label titleText = null!;
    private Label nameText = null!;
    private Image icon = null!;
    private Image frame = null!;

    /// <summary>0 for the chests.</summary>
    public int cardSid { get; private set; }

    private static Sprite chestsSprite => Pictures.Get("league_chests");

    public static LeagueRewardItem Build()
    {
        var item = new LeagueRewardItem();
        var look = Kit.Column(
                Kit.Heading("", Theme.SmallSize).Tinted(Theme.Gold).GrowWidth().Into(out item.titleText),
                Kit.Box(Kit.Icon("ui_clear").Fill(10).Into(out item.icon), Kit.Image("card_frame").Fill().Into(out item.frame)).Size(188, 228),
                Kit.Heading("", Theme.SmallSize).GrowWidth().Into(out item.nameText))
            .Gap(8).Pad(12).Size(280, 340).On(PanelStyle.Raised).Named(nameof(LeagueRewardItem));
        return Kit.Tappable(look, item.OnClick).As(item);
    }

    /// <summary>
    /// Leaves cardSid at 0, so a tap does nothing. Both Init methods expect a newly built tile,
    /// since neither undoes what the other sets: the hidden frame, the inset and the cardSid.
    /// </summary>
    public void InitChestReward()
    {
        titleText.Text = TextTranslate.GetTextByPath(PromotionTexts.BetterChests);
        nameText.Text = TextTranslate.GetTextByPath(PromotionTexts.MoreInside);
        icon.Sprite = chestsSprite;
        // The negative inset lets the picture reach beyond the box that holds it.
        icon.Fill(new Insets(-28, 0));
        frame.SetActive(false);
    }

    public void InitCardUnlock(int cardSid)
    {
        this.cardSid = cardSid;
        titleText.Text = TextTranslate.GetTextByPath(PromotionTexts.NewCard);
        nameText.Text = TextTranslate.GetTitleForSid(cardSid);
        icon.Sprite = ManagerUtility.Sprite.GetCardSprite(cardSid);
        icon.Fit = ImageFit.Cover;
        // A card that BattleCards does not find gets the colour of the normal rarity.
        frame.Color = Theme.Of(BattleCards.Find(cardSid)?.rarity ?? CardRarity.Normal);
    }

    public void OnClick()
    {
        // A sid for which the storage has no card is passed over silently, like the 0 of the
        // chests.
        if (cardSid > 0 && DataUtility.Storage.GetObjectBySid<DataCard>(cardSid) is { } card)
        {
            WindowCardInfo.Open(card);
        }
    }
}
