namespace GaleFront.Game.DevTools.Range;

/// <summary>What a touch on the test range's map does.</summary>
public enum ActionType
{
    NotDefined = 0,
    DeployUnit = 1,
    RemoveUnit = 2,
}
