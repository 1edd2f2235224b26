namespace GaleFront.Server.Battles;

/// <summary>One side of an online battle. The deck is the current one in slot order, hero first, without its empty slots.</summary>
public sealed record Fighter(string PlayerId, string Name, int Level, int Rating, int LeagueId, IReadOnlyList<FighterCard> Deck)
{
    public required string HeroPicture { get; init; }

    /// <summary>The maps of the player's league.</summary>
    public required IReadOnlyList<int> Maps { get; init; }

    /// <summary>The cards whose models the player's client has downloaded.</summary>
    public required IReadOnlySet<int> KnownCards { get; init; }

    /// <summary>Whether the two have a map in common, and each can show what the other plays.</summary>
    public bool CanMeet(Fighter other) => Maps.Intersect(other.Maps).Any() && CanShow(other) && other.CanShow(this);

    public DuelSide AsSide() => new(Level, Deck.ToDictionary(card => card.Sid, card => card.Level));

    private bool CanShow(Fighter other) => other.Deck.All(card => KnownCards.Contains(card.Sid));
}

/// <summary>A card of a fighter's deck at its owner's level.</summary>
public sealed record FighterCard(int Sid, int Level);
