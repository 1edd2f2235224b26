namespace GaleFront.Server.Rules;

/// <summary>A collectable card.</summary>
/// <param name="Hero">The hero whose own squad this is, if any.</param>
/// <param name="Upgrades">By the level that each one reaches.</param>
public sealed record Card(int Sid, Rarity Rarity, bool IsHero, int? Hero, int StartLevel, IReadOnlyDictionary<int, Upgrade> Upgrades, string Picture);

/// <summary>What a card's level costs, by item sid, and the experience that it earns the player.</summary>
public sealed record Upgrade(IReadOnlyDictionary<int, int> Price, int Experience);

/// <summary>How seldom a card drops.</summary>
public enum Rarity
{
    Normal,
    Rare,
    Epic,
    Legendary,
}
