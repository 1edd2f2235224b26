namespace GaleFront.Game.Net.Profiles;

/// <summary>A player's statistics of the running season.</summary>
public sealed class UserCurrentSeasonStatisticData
{
    public UserBattleStatisticData battle = new();
}
