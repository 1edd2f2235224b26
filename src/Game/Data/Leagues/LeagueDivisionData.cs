using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Data.Leagues;

/// <summary>A stretch of rating within a league, and the cards for reaching it.</summary>
public sealed class LeagueDivisionData
{
    public int min;
    public int max;

    public DivisionReward cardReward { get; internal set; }
}

/// <summary>The cards that a division pays.</summary>
public readonly record struct DivisionReward(CardRarity rarity, int count);
