namespace GaleFront.Game.Services.SignIn;

/// <summary>The identifiers that travel with a sign-in event. They are credentials, so this is no record that would print them.</summary>
public sealed class SignIDData(string? deviceID, string? androidID, string? appleID, string? socialID, string? socialToken)
{
    public string? deviceID { get; } = deviceID;

    public string? androidID { get; } = androidID;

    public string? appleID { get; } = appleID;

    public string? socialID { get; } = socialID;

    public string? socialToken { get; } = socialToken;
}
