namespace GaleFront.Game.Battle.Units.Supports;

/// <summary>Marks a node as showing one cell of a support's area.</summary>
public sealed class SupportHexIndicator : Component;
