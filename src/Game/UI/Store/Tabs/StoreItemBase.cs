/*
 * Gives the store's goods their shared behaviour: showing a price, checking that the player can
 * pay and asking for confirmation. A subclass supplies Reload, which runs at each stock or
 * language change while the item is enabled. Enabling only subscribes and doesn't call Reload, so
 * the first filling must come from elsewhere, and buyBtn must be set before a price is shown.
 */
using GaleFront.Game.Core.Sprites;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Framework.Dialogs;

namespace GaleFront.Game.UI.Store.Tabs;

/// <summary>Anything on sale. While it is on screen it follows the stock and the language.</summary>
public abstract class StoreItemBase : Component
{
    protected PriceButton buyBtn = null!;

    protected static SpriteManager Sprites => ManagerUtility.Sprite;

    protected static StockManager Stock => ManagerUtility.Instance.Stock;

    /// <summary>Switches the store to its gold tab.</summary>
    protected Action? NotEnoughGold { get; set; }

    public abstract void Reload();

    protected virtual void OnLanguageChanged() => Reload();

    protected void ShowPrice(int priceSid, int price)
    {
        buyBtn.Price.Show(priceSid, price);
        // The button must have its new price first, since IsAffordable is read from it.
        buyBtn.Style = buyBtn.Price.IsAffordable ? ButtonStyle.Good : ButtonStyle.Secondary;
    }

    /// <summary>Any shortfall, of whichever currency, leads to the gold tab.</summary>
    protected bool CanPay(int priceSid, float price)
    {
        // Having exactly the price is enough: 100 in stock pays for 100.
        var enoughResource = price <= Stock.GetItemCount(priceSid);
        if (!enoughResource)
        {
            WindowSimple.NotEnoughGold(NotEnoughGold);
        }

        return enoughResource;
    }

    protected void Confirm(StoreOffer offer, Action buy)
    {
        // On a shortfall the player gets the notice from CanPay and no confirmation, and buy isn't
        // passed on.
        if (CanPay(offer.firstPriceSid, offer.firstPriceValue))
        {
            WindowSimple.VerificationWindow(buy, "", TextTranslate.GetTextByPath(StoreTexts.ConfirmPurchase), isRisky: false);
        }
    }

    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.OnStockUpdate += Reload;
        Lang.OnLanguageChanged += OnLanguageChanged;
    }

    protected override void WhenDisabled()
    {
        ManagerUtility.EventManager.OnStockUpdate -= Reload;
        Lang.OnLanguageChanged -= OnLanguageChanged;
    }
}
