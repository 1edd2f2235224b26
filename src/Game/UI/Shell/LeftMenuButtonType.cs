namespace GaleFront.Game.UI.Shell;

/// <summary>The tabs of the menu's side bar.</summary>
public enum LeftMenuButtonType
{
    NotDefined,
    Cards,
    Map,
    Pass,
    Store,
    Missions,
    Rating,
    Clans,
}
