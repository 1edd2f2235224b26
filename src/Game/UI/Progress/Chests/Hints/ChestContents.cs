/*
 * Shows a chest's card total, its orens and two rows of amounts by rarity. Build creates the
 * labels, and either Show overload or Clear fills them afterwards. Everything goes through Fill,
 * where a null text hides the label together with its icon. ShowRarities also hides a whole row
 * when none of its rarities has a text.
 */
using System.Globalization;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Chests;
using GaleFront.Game.Data.Leagues;

namespace GaleFront.Game.UI.Progress.Chests.Hints;

/// <summary>What a chest holds: its cards and orens, the rarities that it is sure to give and those that it may.</summary>
public sealed class ChestContents : Component
{
    private const int Orens = (int)MaterialType.Oren;

    /// <summary>
    /// The label lists are filled in this order and read by a rarity's numeric value, so the order
    /// must match the enum's values, counted from zero.
    /// </summary>
    private static readonly CardRarity[] Rarities = [CardRarity.Normal, CardRarity.Rare, CardRarity.Epic, CardRarity.Legendary];

    private readonly List<Label> cardsDropTexts = [];
    private readonly List<Label> cardsBonusDropTexts = [];
    private Label totalCardsCountText = null!;
    private Label softCountText = null!;
    private Node dropHolder = null!;
    private Node bonusDropHolder = null!;

    public static ChestContents Build()
    {
        var contents = new ChestContents();
        return Kit.Column(
                Kit.Row(
                    Total("icon_cards", Kit.Heading().Into(out contents.totalCardsCountText)),
                    Total("icon_orens", Kit.Heading().Into(out contents.softCountText))).GrowWidth(),
                ByRarity(ChestTexts.Guaranteed, contents.cardsDropTexts).Into(out contents.dropHolder),
                ByRarity(ChestTexts.BonusChance, contents.cardsBonusDropTexts).Into(out contents.bonusDropHolder))
            .Gap(8).GrowWidth().As(contents);
    }

    public void Show(LeagueChestData chest)
    {
        Fill(totalCardsCountText, $"x{chest.TotalCards}");
        // Only the first material is read, as the orens. Without one, the orens plate is hidden.
        Fill(softCountText, chest.MaterialsDrop is [var soft, ..] ? $"{soft.min}-{soft.max}" : null);
        // A rarity with max 3 and chance 0 reads x3 in the sure row and is hidden in the bonus
        // row. The invariant culture keeps a point in a fraction such as 12.5%, whatever the
        // player's locale.
        ShowRarities(
            rarity => Drop(rarity) is { max: >= 1 } drop ? $"x{drop.max}" : null,
            rarity => Drop(rarity) is { chance: > 0 } drop ? string.Create(CultureInfo.InvariantCulture, $"{drop.chance}%") : null);

        ChestCardsDropData? Drop(CardRarity rarity) => chest.CardsDrop.Find(drop => drop.rarity == rarity);
    }

    public void Show(DataCardBox box)
    {
        Fill(totalCardsCountText, $"x{box.totalCardsDrop}");
        Fill(softCountText, box.materialsDrop.TryGetValue(Orens, out var orens) ? $"{orens}" : null);
        // Normal cards count in the total but get no label of their own here. A box has no chances
        // to show, so the bonus row is always hidden.
        ShowRarities(rarity => rarity != CardRarity.Normal && box.cardsDrop.GetValueOrDefault(rarity) is > 0 and var count ? $"x{count}" : null, _ => null);
    }

    public void Clear()
    {
        Fill(totalCardsCountText, null);
        Fill(softCountText, null);
        ShowRarities(_ => null, _ => null);
    }

    private static LinearLayout Total(string icon, Label amount) => Kit.Row(Kit.Icon(icon, 60), amount).Gap(12).Height(80).GrowWidth().On(PanelStyle.Well);

    private static LinearLayout ByRarity(string caption, List<Label> amounts)
    {
        var row = Kit.Row(Kit.Note(caption).Aligned(Anchor.Left).GrowWidth()).Pad(new Insets(8, 0)).Height(52).GrowWidth();
        foreach (var rarity in Rarities)
        {
            amounts.Add(Kit.Heading("", Theme.CaptionSize).Tinted(Theme.Of(rarity)));
            row.Holding(Kit.Row(Kit.Icon(ManagerUtility.Sprite.GetCardByRarity(rarity), 48), amounts[^1]).Gap(2));
        }

        return row;
    }

    /// <summary>Without a text, the label goes with its icon.</summary>
    private static bool Fill(Label amount, string? text)
    {
        amount.Text = text ?? "";
        // The parent must hold just this amount and its icon, as Total and ByRarity arrange it,
        // since all of it is hidden.
        amount.Node.Parent!.SetActive(text != null);
        return text != null;
    }

    private void ShowRarities(Func<CardRarity, string?> sure, Func<CardRarity, string?> chance)
    {
        // Count visits every rarity, and it has to: Fill also updates the label. Any would stop at
        // the first text and leave the later labels with their old contents.
        dropHolder.SetActive(Rarities.Count(rarity => Fill(cardsDropTexts[(int)rarity], sure(rarity))) > 0);
        bonusDropHolder.SetActive(Rarities.Count(rarity => Fill(cardsBonusDropTexts[(int)rarity], chance(rarity))) > 0);
    }
}
