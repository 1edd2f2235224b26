namespace GaleFront.Game.Data;

/// <summary>A battle map.</summary>
public sealed class DataMap : StorageObject
{
    /// <summary>The name of the map's scene.</summary>
    public string mapname = "";
}
