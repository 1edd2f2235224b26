namespace GaleFront.Game.Core;

/// <summary>The player's presence as the server shows it to others.</summary>
public enum OnlineStatusType
{
    Offline,
    Online,
    Away,
}
