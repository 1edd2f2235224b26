namespace GaleFront.Server.Rules;

/// <summary>A stretch of the rating, with what battles and chests bring there.</summary>
public sealed class League
{
    public required int Id { get; init; }

    public required Interval Ratings { get; init; }

    public required Interval RatingWin { get; init; }

    public required Interval RatingLoss { get; init; }

    public required IReadOnlyDictionary<int, int> WinMaterials { get; init; }

    /// <summary>The cards of this league and of all before it.</summary>
    public required IReadOnlyList<Card> Cards { get; init; }

    public required IReadOnlyList<int> Maps { get; init; }

    public required IReadOnlyDictionary<int, ChestTable> Chests { get; init; }

    public required IReadOnlyList<Division> Divisions { get; init; }
}

/// <summary>A step within a league, and the cards given for reaching it.</summary>
public sealed record Division(int FromRating, Rarity RewardRarity, int RewardCount);
