using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>One level of a battle pass, with the rewards of both tracks.</summary>
public sealed class LevelReward
{
    /// <summary>The points that this level needs on top of the levels before it.</summary>
    public int points;

    /// <summary>Counted from 0.</summary>
    public int level { get; set; }
    public bool commonTaken { get; set; }
    public bool eliteTaken { get; set; }
    public Dictionary<int, int>? commonRewards { get; private set; }
    public Dictionary<int, int>? eliteRewards { get; private set; }

    public void Init(JToken value, int level)
    {
        this.level = level;
        commonRewards = Track("commonReward");
        eliteRewards = Track("eliteReward");
        commonTaken = eliteTaken = false;

        Dictionary<int, int>? Track(string key) => value.HasKey(key) ? JsonDataHelper.DictionaryToDictionaryIntInt(value, key) : null;
    }

    /// <summary>Every state reply repeats the rewards taken so far; only the first word of each is an event.</summary>
    public void SetRewardToTaken(BattlePassRewardType type)
    {
        if (type == BattlePassRewardType.Elite ? eliteTaken : commonTaken)
        {
            return;
        }

        eliteTaken |= type == BattlePassRewardType.Elite;
        commonTaken |= type == BattlePassRewardType.Common;
        ManagerUtility.EventManager.Event(new BattlePassLevelRewardTakenEventData(type, level));
    }
}
