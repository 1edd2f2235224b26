namespace GaleFront.Game.Services.SignIn;

/// <summary>How the player's identity was obtained.</summary>
public enum SignType
{
    ViaDeviceID = 0,
    ViaPlatformID = 1,
    ViaSocialID = 2,
}
