using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>How far the player is with an achievement.</summary>
public sealed class DataAchievementProgress
{
    // A record lists the unix time of each grade reached, then the progress, which is never this large.
    private const int EarliestGradeTime = 1_500_000_001;

    public int id { get; init; }
    public int currentProgress { get; private set; }
    public int currentGrade { get; private set; }

    public void LoadData(JToken data)
    {
        currentGrade = -1;
        foreach (var value in data.Elements().Select(element => element.AsInt()))
        {
            if (value < EarliestGradeTime)
            {
                currentProgress = value;
                return;
            }

            currentGrade++;
        }
    }
}
