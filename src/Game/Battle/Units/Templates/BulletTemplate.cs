using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>An entry of bullets.json: a bullet in flight and on arrival.</summary>
public sealed record BulletTemplate
{
    /// <summary>The pool sid, which no unit or support may have.</summary>
    public required int Sid { get; init; }

    public required string Model { get; init; }

    public EffectType Impact { get; init; } = EffectType.NotDefined;

    public required string Sound { get; init; }

    public bool Vibrate { get; init; }
}
