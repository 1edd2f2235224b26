namespace GaleFront.Server.Battles;

/// <summary>How many wins of a day pay materials, and by what share each league after the first raises them.</summary>
public sealed record WinRules(int PaidPerDay, float LeagueMultiplier)
{
    internal static WinRules Read(RuleSource source)
    {
        var option = source.Option("PVP_Daily_Rewards")!;
        return new WinRules(option["DailyLimit"].Whole(), option["Multiplier"].Real());
    }
}
