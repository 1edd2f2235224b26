namespace GaleFront.Platform.Duels;

/// <summary>Everything that a host is told about its battle. None of it comes from a client.</summary>
/// <param name="GameData">The text of the game.json that the players have downloaded.</param>
/// <param name="Sides">Red, then blue.</param>
public sealed record DuelPlan(string GameData, int MapSid, int Seed, IReadOnlyList<DuelSide> Sides);

/// <param name="Level">The player's level, which is also that of the base.</param>
/// <param name="Deck">The level of each card, by sid.</param>
public sealed record DuelSide(int Level, IReadOnlyDictionary<int, int> Deck);
