/*
 * Reads achievement definitions and the player's progress into two tables that share the
 * achievement id as key. The two loads don't consult each other, so progress can exist for an id
 * without a definition.
 */
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>The achievements and the player's progress with them, by id.</summary>
public sealed class AchievementsManager
{
    public Dictionary<int, DataAchievement> achs { get; } = [];
    public Dictionary<int, DataAchievementProgress> achsProgress { get; } = [];

    public void LoadAchievements(JToken data)
    {
        foreach (var record in data.Elements())
        {
            var achievement = new DataAchievement
            {
                id = record.RequiredOrNull("ID").IntOrReport(Log.Info, "There is no id in achievement"),
                title = record.Required("title").AsText(),
                enable = record.RequiredOrNull("enable").IntOr(0) == 1,
            };
            achievement.LoadMissions(record.Required("missions"));
            // The first record with an id wins; a repeat is dropped without an exception.
            achs.TryAdd(achievement.id, achievement);
        }
    }

    /// <summary>Reads progress records, each keyed by its achievement's id.</summary>
    public void LoadAchievementsProgress(JToken? data)
    {
        if (data == null)
        {
            Log.Info("data is null");
        }

        foreach (var (key, record) in data.Entries())
        {
            var progress = new DataAchievementProgress { id = GameJson.Int(key) };
            // Two grade times followed by 40 leave currentGrade at 1, counted from 0, and
            // currentProgress at 40.
            progress.LoadData(record);
            achsProgress[progress.id] = progress;
        }
    }
}
