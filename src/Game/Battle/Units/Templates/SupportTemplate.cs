namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>An entry of supports.json: what the support with one sid does, when, and how it looks. Times are in seconds.</summary>
public sealed record SupportTemplate
{
    public required int Sid { get; init; }

    public required SupportKind Kind { get; init; }

    /// <summary>From the cast to the strike.</summary>
    public float StartDelay { get; init; } = 1;

    /// <summary>From the strike to the return to the pool.</summary>
    public required float RemoveTime { get; init; }

    public bool Vibrate { get; init; }

    /// <summary>The colour of the mark on the target cell.</summary>
    public Color Mark { get; init; } = Color.White;

    /// <summary>The model that shows from the cast on.</summary>
    public string? Cast { get; init; }

    /// <summary>The picture that the strike leaves on the ground.</summary>
    public string? Crater { get; init; }

    public float CraterSize { get; init; } = 3;

    public string? StrikeSound { get; init; }
}
