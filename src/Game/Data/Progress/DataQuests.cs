/*
 * Rebuilds a table of quests from JSON keyed by quest id and looks them up, giving null for an
 * unknown id.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>The quests by id.</summary>
public sealed class DataQuests
{
    public Dictionary<int, DataQuest> questsData { get; } = [];

    public void Init(JToken section)
    {
        questsData.Clear();
        foreach (var (key, record) in section.Entries())
        {
            var quest = DataQuest.Read(GameJson.Int(key), record);
            // Add throws if two keys parse to the same id.
            questsData.Add(quest.Id, quest);
        }
    }

    public DataQuest? GetQuestData(int questId) => questsData.GetValueOrDefault(questId);
}
