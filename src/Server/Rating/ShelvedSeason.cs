namespace GaleFront.Server.Rating;

/// <summary>What a player had in a season when the clock left it.</summary>
public sealed class ShelvedSeason
{
    public int Id { get; set; }

    /// <summary>The items that belong to the season: the points and the ticket of its pass.</summary>
    public Dictionary<int, int> Stock { get; set; } = [];

    public PassRecord Pass { get; set; } = new();

    public Dictionary<int, int> OffersBought { get; set; } = [];

    public BattleRecord Battles { get; set; } = new();

    /// <summary>Whether the clock shows a later season.</summary>
    public bool IsOver { get; set; }

    /// <summary>The clock came back to it from a later one, so it was over long ago, and its end takes no rating.</summary>
    public bool IsPast { get; set; }

    /// <summary>The rating that the season's end takes; null until it has taken some.</summary>
    public int? Drop { get; set; }
}
