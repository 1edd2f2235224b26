namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Where a division lies, seen from the player's rating.</summary>
public enum DivisionItemMode
{
    NotDefined = -1,
    PassedDivision = 0,
    CurrentDivision = 1,
    LockedDivision = 2,
}
