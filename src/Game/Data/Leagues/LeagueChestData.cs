using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Data.Leagues;

/// <summary>What a chest holds, and how long it takes to open, in one league.</summary>
public class LeagueChestData
{
    public int ChestSid;
    public int TotalCards;
    public int TimeToOpen;
    public List<ChestMaterialDropData> MaterialsDrop = [];
    public List<ChestCardsDropData> CardsDrop = [];
    public List<DuplicateData> Duplicates = [];
}

/// <summary>An event chest's contents, with the price of opening it.</summary>
public sealed class LeagueEventChestData : LeagueChestData
{
    public Dictionary<int, int> openPrice = [];
}

/// <summary>A material that a chest may give; the chance is a percentage.</summary>
public sealed class ChestMaterialDropData
{
    public int sid;
    public int min;
    public int max;
    public float chance;
}

/// <summary>The cards of one rarity that a chest gives; the chance is the percentage for a bonus card.</summary>
public sealed class ChestCardsDropData
{
    public CardRarity rarity;
    public int min;
    public int max;
    public float chance;
}

/// <summary>How many copies of one card of a rarity a chest stacks.</summary>
public sealed class DuplicateData
{
    public CardRarity rarity;
    public int from;
    public int to;
}
