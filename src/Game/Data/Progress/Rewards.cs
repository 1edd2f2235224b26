namespace GaleFront.Game.Data.Progress;

/// <summary>The reward block of a server reply.</summary>
public sealed class Rewards
{
    public Dictionary<string, int> materials = [];

    /// <summary>By chest sid and then by drop: the items of each opened chest.</summary>
    public Dictionary<string, Dictionary<string, Dictionary<string, int>>> chests = [];
}
