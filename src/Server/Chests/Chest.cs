namespace GaleFront.Server.Chests;

/// <summary>A chest that a player holds. Its contents are rolled when it is taken, by the table of the league it was won in.</summary>
public sealed class Chest
{
    public string Id { get; set; } = "";

    public int Sid { get; set; }

    public int LeagueId { get; set; }

    public int SeasonId { get; set; }

    /// <summary>The fixed contents of a training chest, in the order in which they are shown.</summary>
    public OrderedDictionary<int, int>? Holds { get; set; }

    public long Started { get; set; }

    /// <summary>When the opening ends; 0 until it is started.</summary>
    public long Finish { get; set; }

    internal bool IsStarted => Finish != 0;
}
