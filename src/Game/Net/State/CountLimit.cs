namespace GaleFront.Game.Net.State;

/// <summary>One entry of the stock.</summary>
public sealed class CountLimit
{
    public int count;

    /// <summary>The most that can be held; 0 for no bound.</summary>
    public int limit;
}
