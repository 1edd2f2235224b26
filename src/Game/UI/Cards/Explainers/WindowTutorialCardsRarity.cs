/*
 * Shows a row of sample cards, one per rarity, with a title and a short text; Build makes empty
 * items, and OpenWindow fills them each time the window opens.
 */
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Cards.Explainers;

/// <summary>Shows one card of each rarity. A tap anywhere closes it.</summary>
public sealed class WindowTutorialCardsRarity : Window
{
    /// <summary>By rarity.</summary>
    private static readonly int[] loadedCardsSids = [20, 543, 534, 689];

    private readonly TutorialRarityCardItem[] tutorialCardItems = [.. loadedCardsSids.Select(_ => TutorialRarityCardItem.Build())];

    public static WindowTutorialCardsRarity Build() => Kit.Dialog<WindowTutorialCardsRarity>(DialogSize.Large, window =>
    [
        Kit.Header(CardTexts.ExplainRarityTitle),
        Kit.Paragraph(CardTexts.ExplainRarityText, Theme.LeadSize),
        Kit.Row(window.tutorialCardItems),
        Kit.Note(CardTexts.TapToContinue),
    ]).Set(window => window.OnTap(window.CloseWindow));

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Index pairs each sid with its position, giving (0, 20), (1, 543) and so on. That
        // position serves both as the rarity and as the index of the item, so reordering the sids
        // changes which rarity each is shown under.
        foreach (var (rarity, sid) in loadedCardsSids.Index())
        {
            tutorialCardItems[rarity].Init(sid, rarity);
        }
    }
}
