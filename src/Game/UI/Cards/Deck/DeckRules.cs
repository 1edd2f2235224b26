using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Deck;

/// <summary>The orders of the collection, and what a deck costs to play.</summary>
public static class DeckRules
{
    /// <summary>Cards that are equal in every key keep their order.</summary>
    public static IEnumerable<DataCard> Sorted(IEnumerable<DataCard> cards, SortMode mode) => mode == SortMode.League
        ? cards.OrderBy(card => card.UnlockLeagueIndex).ThenByDescending(card => card.CardAquired)
        : cards.OrderByDescending(card => card.CardAquired).ThenBy(card => mode switch
        {
            SortMode.Type => (int)card._class,
            SortMode.Rarity => (int)card.rarity,
            SortMode.Level => ManagerUtility.User.GetCardLevel(card.sid),
            _ => card.scores,
        });

    /// <summary>To a tenth, halves going to the even one. A hero costs what its skill does, and empty slots do not count.</summary>
    public static double AverageEnergy(IEnumerable<int> deck)
    {
        var costs = deck.Select(sid => BattleCards.PlayedAs(BattleCards.Find(sid))).OfType<DataCard>().Select(card => (decimal)card.scores);
        return (double)Math.Round(costs.DefaultIfEmpty().Average(), 1, MidpointRounding.ToEven);
    }
}
