namespace GaleFront.Game.Net.Profiles;

/// <summary>The tally of a player's battles over some period.</summary>
public sealed class UserBattleStatisticData
{
    public int wins;
    public int total_battles;
    public int win_streak;
    public int highest_win_streak;
    public int duration;
    public int energy;
    public int rating;
    public int highest_rating;
    public int date;
}
