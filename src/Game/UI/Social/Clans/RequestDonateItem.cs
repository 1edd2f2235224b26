/*
 * Shows an amount of cards beside a rarity icon, as one number or as a range. Build creates the
 * parts, and one of the two Init methods then fills them.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Social.Clans;

/// <summary>So many cards of one rarity, after an "or" unless it comes first.</summary>
public sealed class RequestDonateItem : Component
{
    private Image CardRarityIcon = null!;
    private Label CardsCount = null!;
    private Node OrLabel = null!;

    public static RequestDonateItem Build()
    {
        var item = new RequestDonateItem();
        return Kit.Row(
                Kit.Note(ClanTexts.Or).Into(out item.OrLabel),
                Kit.Icon("card_rarity_0").Into(out item.CardRarityIcon),
                Kit.Heading("", Theme.BodySize).Into(out item.CardsCount))
            .Gap(4).As(item);
    }

    public void Init(CardRarity rarity, int count, bool isFirst)
    {
        OrLabel.SetActive(!isFirst);
        CardsCount.Text = $"x{count}";
        CardRarityIcon.Color = ManagerUtility.Sprite.GetRarityColor((int)rarity);
    }

    /// <summary>
    /// Equal bounds are shown as a single number: 10 and 10 give "x10", while 10 and 20 give
    /// "x10-20".
    /// </summary>
    public void Init(CardRarity rarity, int minCount, int maxCount, bool isFirst)
    {
        if (minCount == maxCount)
        {
            Init(rarity, minCount, isFirst);
            return;
        }

        OrLabel.SetActive(!isFirst);
        CardsCount.Text = $"x{minCount}-{maxCount}";
        // The sprite name ends in the enum's number, so renumbering CardRarity would pick other
        // icons.
        CardRarityIcon.Sprite = ManagerUtility.Sprite.GetLeagueSprite($"card_rarity_{(int)rarity}");
    }
}
