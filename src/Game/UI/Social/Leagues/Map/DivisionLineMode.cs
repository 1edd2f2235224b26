namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>How a stretch of the route is drawn.</summary>
public enum DivisionLineMode
{
    DashedDark = 0,
    DashedBlue = 1,
    SolidBlue = 2,
    SolidDark = 3,
    SolidCurrent = 4,
}
