namespace GaleFront.Server.Pass;

/// <summary>The battle pass, which is the same in every season.</summary>
/// <param name="Ticket">The item that opens the elite track.</param>
/// <param name="Points">The item that counts a player's progress.</param>
/// <param name="EndlessChestPoints">The points beyond the last level that each endless chest takes.</param>
public sealed record PassRules(int Ticket, int Points, int PointsPerWin, int EndlessChest, int EndlessChestPoints, IReadOnlyList<PassLevel> Levels)
{
    public int TopPoints => Levels[^1].Points;

    internal static PassRules Read(RuleSource source)
    {
        var pass = source.Game["battlepasses"].Entries().ToDictionary()[source.Season.Id];
        List<PassLevel> levels = [];
        foreach (var (number, level) in pass["levels"].Entries())
        {
            var points = (levels.LastOrDefault()?.Points ?? 0) + level["points"].Whole();
            levels.Add(new PassLevel(number, points, level["commonReward"].Counts(), level["eliteReward"].Counts()));
        }

        return new PassRules(
            pass["ticket"].Whole(), pass["winReward"].Whole(), pass["pointsPerWin"].Whole(), pass["endlessChest"].Whole(), pass["needForEndlessChest"].Whole(), levels);
    }
}

/// <summary>One level of the pass, counted from 1.</summary>
/// <param name="Points">What reaches it, the levels before it included.</param>
public sealed record PassLevel(int Number, int Points, IReadOnlyDictionary<int, int> Common, IReadOnlyDictionary<int, int> Elite)
{
    public IReadOnlyDictionary<int, int> RewardOn(PassTrack track) => track == PassTrack.Elite ? Elite : Common;
}

/// <summary>The two rows of rewards, numbered as in requests.</summary>
public enum PassTrack
{
    Common,
    Elite,
}
