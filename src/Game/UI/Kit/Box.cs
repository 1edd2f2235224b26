namespace GaleFront.Game.UI;

/// <summary>A rectangle that only holds other widgets.</summary>
public sealed class Box : UiComponent;
