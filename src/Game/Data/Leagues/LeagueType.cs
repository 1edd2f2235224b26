namespace GaleFront.Game.Data.Leagues;

/// <summary>Qualifying leagues are climbed once; rating leagues pay out and drop at the end of each season.</summary>
public enum LeagueType
{
    Qualifying_League = 0,
    Rating_League = 1,
}
