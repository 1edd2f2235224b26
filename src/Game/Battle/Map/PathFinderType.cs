namespace GaleFront.Game.Battle.Map;

/// <summary>Which pathfinder a scene uses.</summary>
public enum PathFinderType
{
    Static = 0,
    DoubleDynamic = 1,
}
