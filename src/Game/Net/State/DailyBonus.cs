namespace GaleFront.Game.Net.State;

/// <summary>Where the player stands in the daily bonus calendar.</summary>
public sealed class DailyBonus
{
    public int bonusday;

    /// <summary>The server time from which the next bonus can be taken.</summary>
    public int possibletake;

    public bool DailyRewardTaken => ManagerUtility.unixTime.GetServerTime() < possibletake;

    /// <summary>Today's place in a calendar of so many days, from 0: the day to take, or the one just taken. After the last it starts over.</summary>
    public int TodayIndex(int days) => DailyRewardTaken ? Math.Max(Math.Min(bonusday - 2, days - 1), 0) : bonusday > days ? 0 : Math.Max(bonusday - 1, 0);
}
