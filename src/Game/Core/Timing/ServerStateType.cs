namespace GaleFront.Game.Core.Timing;

/// <summary>Where the game server stands with its maintenance.</summary>
public enum ServerStateType
{
    Offline,
    Online,
    OnlineButSwitchingOff,
}
