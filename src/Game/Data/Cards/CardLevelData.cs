namespace GaleFront.Game.Data.Cards;

/// <summary>What it costs to reach one level of a card, and the experience that it earns.</summary>
public class CardLevelData
{
    public Dictionary<int, int> price { get; init; } = [];
    public int experienceReward { get; set; }

    public Dictionary<int, int>? GetPrice() => price.Count > 0 ? price : null;
}
