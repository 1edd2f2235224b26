using GaleFront.Game.Battle.Hud.Hand;

namespace GaleFront.Harness;

/// <summary>A bot's hand that deals these cards in this order.</summary>
public sealed class ChosenHand(params int[] deck) : BotHand
{
    /// <summary>By sid. Any other card is at level 1.</summary>
    public Dictionary<int, int> Levels { get; init; } = [];

    public override void InitCardsPool(List<int> cards)
    {
        cardsPool = [.. deck];
        CardsLevels = Levels;
    }
}
