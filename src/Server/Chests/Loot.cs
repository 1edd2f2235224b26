namespace GaleFront.Server.Chests;

/// <summary>Rolls one reward for a player from a league's cards. The result keeps the order in which it is to be shown.</summary>
internal sealed class Loot(Account account, League league)
{
    private readonly OrderedDictionary<int, int> items = [];
    private readonly Random random = account.Random;

    public OrderedDictionary<int, int> RollChest(ChestTable table)
    {
        foreach (var material in table.Materials.Where(material => random.Chance(material.Chance)))
        {
            Add(material.Sid, material.Count.Roll(random));
        }

        // The rarer cards are rolled; normal ones fill the chest up to its total, and bonus cards come on top.
        var rarer = table.Cards
            .Where(row => row.Rarity != Rarity.Normal)
            .Select(row => (row.Rarity, Sure: row.Count.Roll(random), Bonus: random.Chance(row.BonusChance) ? 1 : 0))
            .OrderBy(row => row.Rarity)
            .ToList();
        foreach (var (rarity, sure, bonus) in rarer.Prepend((Rarity.Normal, table.TotalCards - rarer.Sum(row => row.Sure), 0)))
        {
            var count = sure + bonus;
            AddCards(rarity, count, table.Stacks.GetValueOrDefault(rarity, new Interval(count, count)));
        }

        return items;
    }

    /// <summary>Copies of one card.</summary>
    public OrderedDictionary<int, int> RollCards(Rarity rarity, int count)
    {
        AddCards(rarity, count, new Interval(count, count));
        return items;
    }

    private void AddCards(Rarity rarity, int count, Interval stackSize)
    {
        var pool = Pool(rarity);
        random.Shuffle(pool);
        for (var next = 0; count > 0; next++)
        {
            var stack = Math.Clamp(stackSize.Roll(random), 1, count);
            Add(pool[next % pool.Length].Sid, stack);
            count -= stack;
        }
    }

    /// <summary>The league's cards of the rarity, or of the nearest one that it has. A hero's squad waits until its hero is owned.</summary>
    public Card[] Pool(Rarity rarity) =>
    [
        .. league.Cards
            .Where(card => card.Hero is not { } hero || account.Owns(hero))
            .GroupBy(card => card.Rarity)
            .MinBy(cards => (Math.Abs(cards.Key - rarity), cards.Key))!,
    ];

    private void Add(int sid, int count)
    {
        if (count > 0)
        {
            items[sid] = items.GetValueOrDefault(sid) + count;
        }
    }
}
