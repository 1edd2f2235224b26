namespace GaleFront.Game.Core.Persistence;

/// <summary>The records kept on the device; the name is the key in the store.</summary>
public enum LocalDataType
{
    GameSettings,
    FB,
    Session,
    Cheats,
}
