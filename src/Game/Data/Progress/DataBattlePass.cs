using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>The battle pass of one season.</summary>
public sealed class DataBattlePass
{
    public int seasonID;

    /// <summary>The item that opens the elite track.</summary>
    public int ticket;

    /// <summary>The item that counts the player's points.</summary>
    public int winReward;
    public int needForEndlessChest;
    public int endlessChest;

    public List<LevelReward> passLevels { get; } = [];

    /// <summary>For each level index, the points of that level and all before it.</summary>
    public Dictionary<int, int> levelToPoints { get; } = [];

    public void Init(JToken pass)
    {
        var total = 0;
        foreach (var (index, record) in pass.Required("levels").Elements().Index())
        {
            var level = GameJson.Map<LevelReward>(record);
            level.Init(record, index);
            passLevels.Add(level);
            levelToPoints[index] = total += level.points;
        }
    }

    /// <summary>The points that complete a level, counted from 1.</summary>
    public int GetPointsForLevel(int level)
    {
        if (!levelToPoints.TryGetValue(level - 1, out var points))
        {
            Log.Info($"There is no level:{level - 1} in battle pass!");
        }

        return points;
    }

    /// <summary>The number of levels that the points complete.</summary>
    public int GetLevelForPoints(int points)
    {
        if (points < 0)
        {
            Log.Info($"<color=red>ERROR!</color> There is no level for {points} points");
            return -1;
        }

        return levelToPoints.Values.TakeWhile(total => total <= points).Count();
    }
}
