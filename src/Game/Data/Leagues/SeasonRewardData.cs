namespace GaleFront.Game.Data.Leagues;

/// <summary>A season's rewards by range of places. Each range also earns everything that the ranges below it earn.</summary>
public sealed class SeasonRewardData
{
    /// <summary>The first place of each range.</summary>
    public List<int> s = [];

    /// <summary>The last place of each range.</summary>
    public List<int> e = [];

    /// <summary>What each range adds to the reward of the next.</summary>
    public List<Dictionary<string, int>> tr = [];

    public List<Dictionary<int, int>> rewards { get; } = [];

    public void ParceRewards()
    {
        if (s.Count != tr.Count || e.Count != tr.Count)
        {
            throw new InvalidDataException("A season's \"s\", \"e\" and \"tr\" differ in length.");
        }

        rewards.Clear();
        Dictionary<int, int> total = [];
        for (var range = tr.Count - 1; range >= 0; range--)
        {
            total = new(total);
            foreach (var (sid, count) in tr[range].WithSidKeys())
            {
                total[sid] = total.GetValueOrDefault(sid) + count;
            }

            rewards.Insert(0, total);
        }
    }
}
