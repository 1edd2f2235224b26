namespace GaleFront.Game.Data.Options;

/// <summary>How contracts are offered and changed.</summary>
public struct ContractOptions
{
    public int time;
    public int changeCount;
    public int timeComplete;

    /// <summary>For each contract slot, the player level that opens it.</summary>
    public List<int>? poolLevels;
    public Dictionary<int, int>? _price;
}
