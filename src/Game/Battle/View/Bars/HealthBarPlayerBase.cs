using GaleFront.Game.Battle.Units;

namespace GaleFront.Game.Battle.View.Bars;

/// <summary>A base's health bar for templates that carry their own. It cannot be hidden while any health is left.</summary>
public sealed class HealthBarPlayerBase() : WorldHealthBar(fixedEnd: 1)
{
    public required IUnit unit { get; init; }

    public override bool Enable
    {
        get;
        set => field = Value > 0;
    } = true;

    public override float Value
    {
        get => base.Value;
        set
        {
            ShowOwner(unit.Info.Fraction, unit.Info.Level);
            base.Value = value;
        }
    }
}
