using GaleFront.Game.Battle.Hud.Hand;

namespace GaleFront.Harness;

/// <summary>A bot's hand that deals these cards in this order, each at level 1.</summary>
public sealed class ChosenHand(params int[] deck) : BotHand
{
    public override void InitCardsPool(List<int> cards) => cardsPool = [.. deck];
}
