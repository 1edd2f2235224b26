/*
 * Reads one quest record in two passes: GameJson.Map creates the object from the record, then Read
 * sets the members with private setters, taking the id from the caller because it is the record's
 * key.
 */
using GaleFront.Game.Net.Gateway;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>A daily quest, a contract or a challenge.</summary>
public sealed class DataQuest
{
    public string title = "";
    public string shortTitle = "";
    public string description = "";
    public int need;

    /// <summary>The picture of its goal.</summary>
    public string icon = "";

    public int Id { get; private set; }
    public MissionsTypeEnum missionType { get; private set; }
    public Dictionary<int, int> rewards { get; private set; } = [];
    public Dictionary<int, int> starPoints { get; private set; } = [];

    internal static DataQuest Read(int id, JToken record)
    {
        var quest = GameJson.Map<DataQuest>(record);
        quest.Id = id;
        quest.rewards = JsonDataHelper.DictionaryToDictionaryIntInt(record, "bonus") ?? [];
        // A record without points gets an empty table, so readers need no null check.
        quest.starPoints = record.HasKey("points") ? JsonDataHelper.DictionaryToDictionaryIntInt(record, "points") ?? [] : [];
        // A missing type counts as 0, Challenges.
        quest.missionType = (MissionsTypeEnum)GameJson.Int(record["type"]?.ToString(Formatting.None) ?? "0");
        return quest;
    }
}
