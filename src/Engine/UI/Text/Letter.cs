namespace GaleFront.Engine.UI.Text;

/// <summary>A character of a text with the markup that applies to it.</summary>
/// <param name="Scale">Its size as a share of the label's font size.</param>
internal readonly record struct Letter(char Character, Font Font, float Scale, Color? Color)
{
    /// <summary>What the letter after this one adds to its advance.</summary>
    public float Kerning { get; init; }

    public float Advance => Character == '\n' ? 0 : (Font.Advance(Character) + Kerning) * Scale;
}
