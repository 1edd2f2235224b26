namespace GaleFront.Game.Net.State;

/// <summary>The kinds of missions that a service request can set.</summary>
public enum MissionType
{
    Mission = 0,
    Contract = 1,
    Challenge = 2,
}
