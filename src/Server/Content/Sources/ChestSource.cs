namespace GaleFront.Server.Content.Sources;

/// <summary>A chest as the first league has it. One with a price of opening is an event chest.</summary>
/// <param name="GoldPrice">What it counts for in the value of the battle pass's ticket.</param>
internal sealed record ChestSource(
    int Sid,
    string Type,
    string Picture,
    int Cards,
    double[] Shares,
    int[] Orens,
    int Seconds = 0,
    int[]? Gold = null,
    int? GoldPrice = null,
    JsonObject? OpenPrice = null)
{
    private const int Certain = 100;

    /// <summary>The chest in a league whose rewards are <paramref name="scale"/> times the first's.</summary>
    public object Record(double scale, Rarity rarestInLeague)
    {
        var total = Scaled(Cards);
        var rarer = Shares
            .Select((share, index) => CardRow.Expecting(Rarity.Rare + index, total * share))
            .Where(row => row.Rarity <= rarestInLeague && (row.Count > 0 || row.Chance > 0))
            .ToList();
        CardRow[] rows = [new(Rarity.Normal, total - rarer.Sum(row => row.Count), 0), .. rarer];

        List<object> materials = [new { sid = Sids.Orens, min = Scaled(Orens[0]), max = Scaled(Orens[1]), chance = Certain }];
        if (Gold is [var least, var most])
        {
            materials.Add(new { sid = Sids.Gold, min = least, max = most, chance = Certain });
        }

        return new
        {
            ChestSid = Sid,
            TotalCards = total,
            TimeToOpen = Seconds,
            MaterialsDrop = materials,
            CardsDrop = rows.Select(row => new { rarity = row.Rarity, min = row.Count, max = row.Count, chance = row.Chance }),

            // Each rarity comes in two or three stacks, so that even a large chest opens in a few taps.
            Duplicates = rows.Select(row => new { rarity = row.Rarity, from = row.Count / 3 + 1, to = row.Count * 2 / 3 + 1 }),
            openPrice = OpenPrice,
        };

        int Scaled(int amount) => (int)Math.Round(amount * scale);
    }

    private sealed record CardRow(Rarity Rarity, int Count, double Chance)
    {
        public static CardRow Expecting(Rarity rarity, double cards) => new(rarity, (int)cards, Math.Round(cards % 1 * Certain));
    }
}
