using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Data.Leagues;

/// <summary>A number of cards of one rarity.</summary>
public readonly record struct RarityCount(CardRarity Rarity, int Count);
