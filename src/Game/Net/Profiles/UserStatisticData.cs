namespace GaleFront.Game.Net.Profiles;

/// <summary>A player's battle statistics: of all time, of this season, and the result of the last one.</summary>
public sealed class UserStatisticData
{
    public UserGlobalStatisticData global = new();
    public UserCurrentSeasonStatisticData currentSeason = new();
    public UserSeasonResultData seasonResult = new();
}
