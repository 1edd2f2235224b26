/*
 * Holds what a chest gave as counts keyed by sid; the other two constructors convert string keys
 * or a JSON token to that form first.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Chests;

/// <summary>What came out of an opened chest.</summary>
public sealed class ChestReward(int sid, Dictionary<int, int> rewards)
{
    public ChestReward(int sid, Dictionary<string, int> DropInfo) : this(sid, DropInfo.WithSidKeys())
    {
    }

    public ChestReward(int sid, JToken DropInfo) : this(sid, DropInfo.AsCounts())
    {
    }

    public int Sid { get; } = sid;
    public Dictionary<int, int> Rewards { get; } = rewards;

    /// <summary>
    /// Builds a new dictionary with just the gold and oren entries, empty when neither dropped.
    /// </summary>
    public Dictionary<int, int> GetCurrencyRewards() =>
        Rewards.Where(reward => (MaterialType)reward.Key is MaterialType.Gold or MaterialType.Oren).ToDictionary();
}
