namespace GaleFront.Game.UI.Cards.Upgrade;

/// <summary>The colours of a value that stays, rises or falls, and the seconds for which a change is coloured.</summary>
public sealed record ColorsPallete
{
    public Color _stdColor { get; init; } = Color.White;

    public Color _plusColor { get; init; } = Theme.Good;

    public Color _minusColor { get; init; } = Theme.Bad;

    public float durationColor { get; init; } = 1;
}
