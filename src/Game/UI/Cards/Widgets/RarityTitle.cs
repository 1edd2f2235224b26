using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>Heads the cards of one rarity with how many of them may be taken.</summary>
public sealed class RarityTitle : Component
{
    private Image cardsIcon = null!;
    private Label cardsLimitText = null!;

    public int CardsAvialable { get; private set; }

    public static RarityTitle Build()
    {
        var title = new RarityTitle();
        return Kit.Chip(Kit.Icon("card_rarity_0").Into(out title.cardsIcon), Kit.Heading().Into(out title.cardsLimitText)).As(title);
    }

    public void Init(int cardsLimit, CardRarity rarity) =>
        (cardsLimitText.Text, cardsIcon.Color, CardsAvialable) = ($"x{cardsLimit}", Theme.Of(rarity), cardsLimit);
}
