namespace GaleFront.Game.Data;

/// <summary>An amount of the item that is paid with.</summary>
public sealed record DataPrice(int sid, float value);
