namespace GaleFront.Engine.UI.Text;

/// <summary>Colours that each line of a label runs through, multiplied with the label's own.</summary>
public sealed record TextGradient(Color Top, Color Bottom);
