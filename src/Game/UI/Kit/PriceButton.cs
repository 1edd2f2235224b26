using GaleFront.Game.Core.Formatting;

namespace GaleFront.Game.UI;

/// <summary>A button that says what it costs.</summary>
public sealed class PriceButton : KitButton
{
    internal Label amount = null!;

    public Label Amount => amount;

    public void SetPrice(Sprite? currency, int price, bool affordable = true) => SetPrice(currency, IntegerCut.SeparateThousands(price), affordable);

    /// <param name="currency">Null for a price in real money, or for "free".</param>
    public void SetPrice(Sprite? currency, string price, bool affordable = true)
    {
        ShowIcon(currency);
        (amount.Text, amount.Color) = (price, affordable ? Color.White : Theme.BadText);
    }
}
