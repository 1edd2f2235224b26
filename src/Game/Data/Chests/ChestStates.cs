namespace GaleFront.Game.Data.Chests;

/// <summary>How far a chest is from being opened.</summary>
public enum ChestStates
{
    ReadyToStart = 0,
    OpenProgress = 1,
    Opened = 2,
}
