/*
 * Turns a campaign's JSON into mission sids in listed order and a table from star counts to item
 * rewards. DataParce fills both when StorageObject.Init calls it, after sid is set, so the error
 * messages can name the campaign.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>A list of missions, with rewards for the stars earned in them.</summary>
public sealed class DataCampaign : StorageObject
{
    public List<int> missionsSids { get; } = [];
    public Dictionary<int, Reward> starRewards { get; } = [];

    public override void DataParce(JToken item)
    {
        missionsSids.AddRange(item.Optional("missions").Elements().Select(mission => mission.IntOrReport(Log.Error, $"Wrong mission sid for campaign {sid}")));
        foreach (var (starsKey, items) in item.Optional("reward").Entries())
        {
            // The key is wrapped in a JValue to get the same checked conversion as a value. A key
            // "10" holding { "5": 100 } becomes starRewards[10] with 100 of item 5.
            var stars = new JValue(starsKey).IntOrReport(Log.Info, $"Wrong stars needed for reward in campaign {sid}");
            var reward = new Dictionary<int, int>();
            foreach (var (itemKey, amount) in items.Entries())
            {
                var itemSid = new JValue(itemKey).IntOrReport(Log.Info, $"Wrong reward sid for campaign {sid}");
                reward[itemSid] = amount.IntOrReport(Log.Info, $"Wrong reward amount for campaign {sid}");
            }

            starRewards[stars] = new Reward(reward);
        }
    }

    /// <summary>The items for one number of stars.</summary>
    public sealed record Reward(Dictionary<int, int> reward);
}
