/*
 * Finds the player level for an amount of experience from a table held in static state, so
 * instances share it; Init has to fill it before the lookups give anything but their defaults.
 */
using GaleFront.Game.Net.State;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Options;

/// <summary>The total experience at which each player level begins.</summary>
public sealed class DataUserLevels
{
    private static readonly Dictionary<int, int> experienceToNextUserLevel = [];

    public void Init(JToken levels)
    {
        experienceToNextUserLevel.Clear();
        foreach (var (level, record) in levels.Entries())
        {
            experienceToNextUserLevel.Add(GameJson.Int(level), record.Required("experience").AsInt());
        }
    }

    public int GetExperienceRequiredForLevel(int level) => experienceToNextUserLevel.GetValueOrDefault(level);

    public int GetPlayerLevel() => GetLevelForExperience(ManagerUtility.Instance.Stock.GetItemCount(StockManager.EXP));

    public int GetLevelForExperience(int experience)
    {
        var last = 1;
        // The scan needs thresholds in ascending order. With 0, 100 and 250 for levels 1 to 3, 120
        // stops at 250 and gives 3 - 1 = 2.
        foreach (var (level, threshold) in experienceToNextUserLevel)
        {
            if (threshold > experience)
            {
                return level - 1;
            }

            last = level;
        }

        return last;
    }
}
