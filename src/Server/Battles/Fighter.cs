namespace GaleFront.Server.Battles;

/// <summary>One side of an online battle. The deck is the current one in slot order, hero first, without its empty slots.</summary>
public sealed record Fighter(string PlayerId, string Name, int Level, int Rating, int LeagueId, IReadOnlyList<FighterCard> Deck);

/// <summary>A card of a fighter's deck at its owner's level.</summary>
public sealed record FighterCard(int Sid, int Level);
