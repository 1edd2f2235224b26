namespace GaleFront.Server.Storage;

/// <summary>A player's id with the token that proves it.</summary>
public sealed record Session(string PlayerId, string Token)
{
    /// <summary>Keeps the token out of logs.</summary>
    public override string ToString() => PlayerId;
}
