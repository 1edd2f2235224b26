namespace GaleFront.Game.Net.State;

/// <summary>Where the player stands in the daily bonus calendar.</summary>
public sealed class DailyBonus
{
    public int bonusday;

    /// <summary>The server time from which the next bonus can be taken.</summary>
    public int possibletake;

    public bool DailyRewardTaken => ManagerUtility.unixTime.GetServerTime() < possibletake;
}
