namespace GaleFront.Game.UI;

/// <summary>A button that says what it costs.</summary>
public sealed class PriceButton : KitButton
{
    public Price Price { get; internal set; } = null!;

    public Label Amount => Price.Amount;
}
