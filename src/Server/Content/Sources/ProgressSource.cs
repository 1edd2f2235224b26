/*
 * Builds the sections for player levels, login days, quests and achievements from their compact
 * sources. Each method stands alone and derives keys or text names from a position or a sid, so
 * moving an entry of the login calendar changes its day.
 */
namespace GaleFront.Server.Content.Sources;

/// <summary>progress.json: player levels, the login calendar, quests, achievements and how the bot keeps pace.</summary>
internal sealed record ProgressSource(
    LevelCurve PlayerLevels,
    JsonObject[] DailyBonus,
    OrderedDictionary<int, JsonObject> Quests,
    OrderedDictionary<int, int[]> Achievements,
    JsonObject BotHands)
{
    /// <summary>
    /// Level 1 needs nothing as long as the exponent is positive. With a scale of 100 and an
    /// exponent of 2, level 3 needs 100 × 2² = 400.
    /// </summary>
    public JsonObject LevelsSection() => Enumerable.Range(1, PlayerLevels.Count).ToTable(
        level => level,
        level => new { experience = (int)Math.Round(PlayerLevels.Scale * Math.Pow(level - 1, PlayerLevels.Exponent)) });

    public JsonNode DailyBonusSection() => SourceJson.ToNode(DailyBonus.Select((bonus, index) => new { day = index + 1, bonus }));

    /// <summary>The title says the goal. Only a contract has a name beside it.</summary>
    public JsonObject QuestsSection() => Quests.ToTable(quest => quest.Key, quest => quest.Value.With(new
    {
        title = $"velmar:quest:{quest.Key}:title",
        shortTitle = $"velmar:quest:{quest.Key}:{((MissionKind)quest.Value["type"].Whole() == MissionKind.Contract ? "name" : "title")}",
        description = $"velmar:quest:{quest.Key}:title",
    }));

    /// <summary>
    /// Grades are numbered from 0, unlike levels and days: goals of 10 and 50 become missions 0 and
    /// 1.
    /// </summary>
    public JsonObject AchievementsSection() => Achievements.ToTable(achievement => achievement.Key, achievement => new
    {
        ID = achievement.Key,
        title = $"velmar:achievement:{achievement.Key}:title",
        enable = 1,
        missions = achievement.Value.Index().ToTable(grade => grade.Index, grade => new { need = grade.Item }),
    });
}

internal sealed record LevelCurve(int Count, double Scale, double Exponent);
