namespace GaleFront.Game.Core.Persistence;

/// <summary>The orders in which the card collection can be listed.</summary>
public enum SortMode
{
    League,
    Type,
    Rarity,
    Level,
    Energy,
}
