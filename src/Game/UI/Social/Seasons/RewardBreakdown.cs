using GaleFront.Game.Data.Cards;
using GaleFront.Game.Data.Leagues;
using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.UI.Social.Seasons;

/// <summary>What a season's reward is sure to hold once its chests are open: materials in the order met, and cards by rarity.</summary>
public sealed class RewardBreakdown
{
    /// <param name="league">Whose chests are meant. A key that is neither a currency nor one of them adds nothing.</param>
    public RewardBreakdown(Dictionary<int, int> rewards, DataLeague? league)
    {
        foreach (var (sid, count) in rewards)
        {
            if ((MaterialType)sid is MaterialType.Gold or MaterialType.Oren)
            {
                Add(Materials, sid, count);
            }
            else if (league?.GetChestBySid(sid) is { } chest)
            {
                AddChests(chest, count);
            }
        }
    }

    public OrderedDictionary<int, int> Materials { get; } = [];

    public SortedDictionary<CardRarity, int> Cards { get; } = [];

    /// <summary>Fills a new item for each material, and then for each rarity.</summary>
    public void Show(Func<ItemIconText> newItem)
    {
        foreach (var (sid, count) in Materials)
        {
            newItem().InitIconText(sid, $"{count}");
        }

        foreach (var (rarity, count) in Cards)
        {
            newItem().InitIconText(rarity, count);
        }
    }

    private static void Add<T>(IDictionary<T, int> counts, T key, int count) => counts[key] = counts.TryGetValue(key, out var had) ? had + count : count;

    private void AddChests(LeagueChestData chest, int count)
    {
        chest.MaterialsDrop.ForEach(row => Add(Materials, row.sid, count * row.min));
        var rarer = chest.CardsDrop.FindAll(row => row is { rarity: not CardRarity.Normal, min: >= 1 });
        rarer.ForEach(row => Add(Cards, row.rarity, count * row.min));
        Add(Cards, CardRarity.Normal, count * (chest.TotalCards - rarer.Sum(row => row.min)));
    }
}
