namespace GaleFront.Server.Players;

/// <summary>Whether a player is at the game, as their client last said.</summary>
public enum Presence
{
    Offline,
    Online,
    Away,
}
