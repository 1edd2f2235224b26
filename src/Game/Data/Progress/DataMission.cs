/*
 * Builds a mission from its JSON: the map, the translated title and a list of levels, each with
 * required amounts by sid and candidate bots. StorageObject.Init calls DataParce; afterwards
 * GetLevel picks a level by position and the level picks a bot.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>A campaign mission: a map with levels of requirements and bot opponents.</summary>
public sealed class DataMission : StorageObject
{
    public string? mapName { get; private set; }
    public string? missionName { get; private set; }
    public List<Level> levels { get; } = [];

    public override void DataParce(JToken item)
    {
        // Without levels the mission stays empty: mapName and missionName remain null and GetLevel
        // returns null.
        if (item.RequiredOrNull("levels") is not { } records)
        {
            return;
        }

        mapName = item.Required("view").AsText();
        missionName = TextTranslate.GetTextByPath(item.Required("title").AsText());
        foreach (var (name, record) in records.Entries())
        {
            var requirements = record.Required("obj").Entries().ToDictionary(
                need => new JValue(need.Key).IntOrReport(Log.Error, $"Wrong sid for mission {sid} requirement in level {name}"),
                need => need.Value.IntOrReport(Log.Error, $"Wrong amount for mission {sid} requirement in level {name}"));
            var bots = record.Required("bots").Entries()
                .Select(bot => new JValue(bot.Key).IntOrReport(Log.Error, $"Wrong bot sid for mission {sid}"));
            levels.Add(new Level(requirements, [.. bots]));
        }
    }

    /// <summary>
    /// The index is the position in the record, from 0; a level's key serves only in messages. A
    /// negative or too large index gives null.
    /// </summary>
    public Level? GetLevel(int level) => levels.ElementAtOrDefault(level);

    /// <summary>One level of a mission.</summary>
    public sealed record Level(Dictionary<int, int> requirements, List<int> bots)
    {
        public int GetRandomBotSid() => bots.Count > 0 ? bots[Rng.Range(0, bots.Count)] : Constants.EMPTY_OBJECT_SID;
    }
}
