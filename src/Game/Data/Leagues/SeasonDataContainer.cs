namespace GaleFront.Game.Data.Leagues;

/// <summary>A season record as it stands in the game data.</summary>
public sealed class SeasonDataContainer
{
    public string title = "";
    public string description = "";
    public string type = "";
    public string uniq = "";
    public List<int> Leagues = [];
    public int SeasonStarts;
    public int SeasonEnds;
    public SeasonRewardData total_reward = new();

    /// <summary>The whole reward of a range of places; empty when there is no such range.</summary>
    public Dictionary<int, int> GetRewardByRangeIndex(int rangeIndex) => total_reward.rewards.ElementAtOrDefault(rangeIndex) ?? [];
}
