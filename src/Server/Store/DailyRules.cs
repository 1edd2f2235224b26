namespace GaleFront.Server.Store;

/// <summary>content/data/store_daily.json: the wait between two free chests, and how the daily offers are rolled.</summary>
public sealed record DailyRules(int FreeChestSeconds, IReadOnlyList<CellRule> Cells);

/// <summary>What one place among the daily offers may hold, and the player level that opens it.</summary>
public sealed record CellRule(IReadOnlyList<Lot> Lots, int Level = 0);

/// <summary>Some of an item, or without a sid, of one card of the rarity. Without a price it is free.</summary>
public sealed record Lot(int Count, int? Sid = null, Rarity Rarity = Rarity.Normal, IReadOnlyDictionary<int, int>? Price = null);
