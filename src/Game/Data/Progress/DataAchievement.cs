using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Data.Progress;

/// <summary>An achievement, and the amount that each of its grades needs.</summary>
public sealed class DataAchievement
{
    public int id { get; init; }
    public bool enable { get; init; }
    public string title { get; init; } = "";
    public List<int> needs { get; } = [];

    public void LoadMissions(JToken data) =>
        needs.AddRange(data.Elements().Select(grade => grade.RequiredOrNull("need").IntOrReport(Log.Info, "There is no need")));
}
