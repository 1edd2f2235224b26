using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>The weekly challenge. The game data has no weeks, so the table stays empty.</summary>
public sealed class DataWeeksChalenge
{
    public Dictionary<int, WeekTasks> weeks { get; } = [];

    public void LoadWeeks(JToken? data) => weeks.Clear();
}

/// <summary>The tasks of one week.</summary>
public sealed class WeekTasks
{
    public Dictionary<int, int> usualTasks { get; } = [];
    public Dictionary<int, int> premiumTasks { get; } = [];
}
