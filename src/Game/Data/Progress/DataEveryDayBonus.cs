/*
 * Keeps the login calendar as a list that Init rebuilds, gives it out by day, and sends the daily
 * bonus request.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>The rewards of the daily login calendar.</summary>
public sealed class DataEveryDayBonus
{
    public List<EveryDayBonusDataItem> Items { get; private set; } = [];

    public void Init(JToken section)
    {
        Items = [];
        try
        {
            foreach (var day in (JArray)section)
            {
                // Only the first counted entry becomes the reward; with none, sid and count are
                // both 0.
                var (sid, count) = day.Required("bonus").OnlyCounts().FirstOrDefault();
                Items.Add(new(day.Required("day").AsInt(), (sid, count)));
            }
        }
        catch
        {
            Log.Error(section.ToString(Formatting.None));
            throw;
        }
    }

    /// <summary>
    /// DistinctBy keeps the first item of a repeated day, which ToDictionary would otherwise
    /// reject.
    /// </summary>
    public Dictionary<int, EveryDayBonusDataItem> GetDailyRewards() => Items.DistinctBy(item => item.day).ToDictionary(item => item.day);

    public void SendRequest() => ServerBridge.SendRequest(new EveryDayBonusResponce());
}
