namespace GaleFront.Server.Rules;

/// <summary>What one kind of chest holds in one league, and the seconds that it takes to open.</summary>
/// <param name="Stacks">How many copies of one card come together, by rarity.</param>
public sealed record ChestTable(
    int TimeToOpen,
    int TotalCards,
    IReadOnlyList<MaterialDrop> Materials,
    IReadOnlyList<CardDrop> Cards,
    IReadOnlyDictionary<Rarity, Interval> Stacks)
{
    internal static ChestTable Read(JsonNode record) => new(
        record["TimeToOpen"].Whole(),
        record["TotalCards"].Whole(),
        [.. record["MaterialsDrop"].Items().Select(row => new MaterialDrop(row["sid"].Whole(), row.MinMax(), row["chance"].Real()))],
        [.. record["CardsDrop"].Items().Select(row => new CardDrop((Rarity)row["rarity"].Whole(), row.MinMax(), row["chance"].Real()))],
        record["Duplicates"].Items().ToDictionary(row => (Rarity)row["rarity"].Whole(), RuleJson.FromTo));
}

/// <summary>A material that a chest holds with some chance, in percent.</summary>
public sealed record MaterialDrop(int Sid, Interval Count, double Chance);

/// <summary>The cards of one rarity that a chest is sure to hold, and the chance in percent of one more.</summary>
public sealed record CardDrop(Rarity Rarity, Interval Count, double BonusChance);
