namespace GaleFront.Server.Battles;

/// <summary>A battle that a player has started and not yet been paid for.</summary>
public sealed class OpenBattle
{
    public required string Id { get; init; }

    public long Started { get; init; }

    /// <summary>Fought against another player, on a host of the server's own.</summary>
    public bool Online { get; init; }

    /// <summary>The host's verdict on an online battle; null until it comes.</summary>
    public BattleOutcome? Verdict { get; set; }
}
