using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>An entry of squads.json: how the soldier with one sid looks and shoots.</summary>
public sealed record SoldierTemplate
{
    public required int Sid { get; init; }

    public required string Model { get; init; }

    /// <summary>A key of weapons.json; none for the unarmed.</summary>
    public string? Weapon { get; init; }

    /// <summary>Degrees a second.</summary>
    public float TurnSpeed { get; init; } = 360;

    /// <summary>The soldier tilts his arms towards his target.</summary>
    public bool Arms { get; init; }

    /// <summary>Shots are spread in place and time, so that a squad does not fire as one man.</summary>
    public bool Scatter { get; init; } = true;

    public EffectType DestroyEffect { get; init; } = EffectType.NotDefined;

    public AddOnKind AddOn { get; init; }
}
