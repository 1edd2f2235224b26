namespace GaleFront.Server;

/// <summary>What a <see cref="GameServer"/> needs to start.</summary>
public sealed record GameServerOptions
{
    /// <summary>The folder of the database; created when missing.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The secret in every request's check value. Clients must use the same one.</summary>
    public required string CheckSalt { get; init; }

    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Where to listen. Null takes a free port on the loopback interface.</summary>
    public string? ListenUrl { get; init; }

    /// <summary>Whether new accounts start at the tutorial's first step, rather than past it.</summary>
    public bool Tutorial { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Makes player ids, ratings and drops repeat from run to run. Tokens never depend on it.</summary>
    public int? Seed { get; init; }

    /// <summary>Starts the host of an online battle. Without it nobody is paired, and every player gets the bot.</summary>
    public Func<DuelPlan, IDuelHost>? StartDuelHost { get; init; }

    /// <summary>How many hosts may run at once. Further players get the bot.</summary>
    public int MostDuels { get; init; } = 2 * Environment.ProcessorCount;

    /// <summary>Off leaves the pace of the duels to whoever calls <see cref="RoomService.StepDuels"/>.</summary>
    public bool DuelsFollowClock { get; init; } = true;

    /// <summary>Told of every unexpected failure while serving. Refused requests are not failures.</summary>
    public Action<Exception> OnFault { get; init; } = Console.Error.WriteLine;
}
