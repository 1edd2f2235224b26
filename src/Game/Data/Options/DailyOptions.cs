namespace GaleFront.Game.Data.Options;

/// <summary>How many changes of a daily quest are free, and what the others cost.</summary>
public struct DailyOptions
{
    public int changeCount;
    public Dictionary<int, int>? _price;
}
