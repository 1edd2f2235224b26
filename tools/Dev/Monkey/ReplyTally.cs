using System.Text.RegularExpressions;

namespace GaleFront.Dev.Monkey;

/// <summary>Counts the server's yeses and noes by route, from the lines that the game logs of its requests.</summary>
internal sealed partial class ReplyTally
{
    /// <summary>The screens offer only what the rules allow, so even a monkey is seldom refused.</summary>
    private const double MostRefusals = 0.25;

    /// <summary>What the game asks by itself, whatever the player does.</summary>
    private static readonly string[] Chores = ["user/state", "user/changeOnlineStatus"];

    private readonly SortedDictionary<string, (int Granted, int Refused)> routes = new(StringComparer.Ordinal);

    /// <summary>Whether too little of what the player asked for came about.</summary>
    public bool IsFruitless => Granted == 0 || Refused > MostRefusals * (Granted + Refused);

    private int Granted => routes.Values.Sum(route => route.Granted);

    private int Refused => routes.Values.Sum(route => route.Refused);

    public void Read(string logLine)
    {
        if (Exchange().Match(logLine) is not { Success: true, Groups: var parts })
        {
            return;
        }

        var route = $"{parts["controller"]}/{parts["action"]}";
        if (!Chores.Contains(route))
        {
            var (granted, refused) = routes.GetValueOrDefault(route);
            routes[route] = parts["error"].Value == "0" ? (granted + 1, refused) : (granted, refused + 1);
        }
    }

    public void Print()
    {
        Report.Figure("monkey.granted", Granted);
        Report.Figure("monkey.refused", Refused);
        foreach (var (route, (granted, refused)) in routes)
        {
            Report.Figure($"monkey.granted.{route}", granted);
            if (refused > 0)
            {
                Report.Figure($"monkey.refused.{route}", refused);
            }
        }
    }

    [GeneratedRegex("""POST Request.*?"ctr":"(?<controller>\w+)","act":"(?<action>\w+)".*POST Response.*?"error":"(?<error>\d+)""", RegexOptions.Singleline)]
    private static partial Regex Exchange();
}
