namespace GaleFront.Game.Net.Profiles;

/// <summary>A player's statistics of all time. The rating here is the player's rating; the highest one decides the league.</summary>
public sealed class UserGlobalStatisticData
{
    public UserBattleStatisticData battle = new();
}
