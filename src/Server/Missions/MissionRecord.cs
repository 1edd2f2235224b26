namespace GaleFront.Server.Missions;

/// <summary>A player's current missions. Their stars are stock.</summary>
public sealed class MissionRecord
{
    public List<Assignment> Dailies { get; set; } = [];
    public List<Assignment> Challenges { get; set; } = [];

    /// <summary>The cells that the player's level has opened.</summary>
    public List<ContractCell> Cells { get; set; } = [];

    // Both start over at midnight.
    public int DailyChanges { get; set; }
    public int ContractChanges { get; set; }

    /// <summary>In the order in which the client lists them.</summary>
    public IReadOnlyList<Assignment> Listed(MissionKind kind) => kind switch
    {
        MissionKind.Daily => Dailies,
        MissionKind.Challenge => Challenges,
        _ => [.. Cells.Select(cell => cell.Contract).OfType<Assignment>()],
    };
}

/// <summary>A mission that a player has been given.</summary>
public sealed class Assignment
{
    public int Id { get; set; }
    public int Progress { get; set; }
    public bool Taken { get; set; }

    /// <summary>The last second of a contract that has been started.</summary>
    public long? Ends { get; set; }
}

/// <summary>Holds a contract, or rests until the next.</summary>
public sealed class ContractCell
{
    public Assignment? Contract { get; set; }
    public long RestsUntil { get; set; }
}
