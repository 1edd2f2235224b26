using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Net.State;

namespace GaleFront.Game.UI;

/// <summary>An amount of a currency beside its icon, in red for as long as the player has less.</summary>
public sealed class Price(Image icon, Label amount) : Component
{
    public Label Amount => amount;

    /// <summary>Null while the price is a text.</summary>
    public int? CurrencySid { get; private set; }

    public int Count { get; private set; }

    public bool IsAffordable => CurrencySid is not { } sid || ManagerUtility.Instance.Stock.GetItemCount(sid) >= Count;

    public void Show(int currencySid, int count, string prefix = "")
    {
        CurrencySid = currencySid;
        Count = count;
        icon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(currencySid);
        Display(prefix + IntegerCut.SeparateThousands(count));
    }

    /// <summary>For a price in real money, or for "free".</summary>
    public void Show(string text)
    {
        CurrencySid = null;
        Count = 0;
        amount.Color = Color.White;
        Display(text);
    }

    protected override void WhenEnabled()
    {
        StockManager.OnStockUpdate += Colour;
        Colour();
    }

    protected override void WhenDisabled() => StockManager.OnStockUpdate -= Colour;

    private void Display(string text)
    {
        icon.SetActive(CurrencySid is not null);
        amount.Saying(text);
        Colour();
    }

    private void Colour()
    {
        if (CurrencySid is not null)
        {
            amount.Color = IsAffordable ? Color.White : Theme.BadText;
        }
    }
}
