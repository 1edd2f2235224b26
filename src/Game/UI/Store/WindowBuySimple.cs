/*
 * Sells the player the missing amount of an item for its gold price, or sends them on to the store
 * when gold itself is short. Create stores the callback and opens the window, and OpenWindow then
 * either redirects at once or sets up the button. A purchase ends in GoOn, reached from the
 * server's reply or from a user update that shows the expected stock, and GoOn closes the window
 * and runs the callback. The callback is static, so there is one at a time, and closing the window
 * discards it.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Purchases;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.UI.Store;

/// <summary>What a screen opens when the player is short of a currency: orens are offered for gold, and gold is sent for to the store.</summary>
public sealed partial class WindowBuySimple : Window
{
    private const string SidKey = "toBuySid";
    private const string CountKey = "toBuyCount";

    private static Action? successAction;

    private int toBuySid;
    private int toBuyCount;
    private int priceSid;
    private float priceCount;
    /// <summary>
    /// The stock that proves the purchase went through. It is null until a purchase is sent, and a
    /// comparison with null is false, so earlier updates do nothing.
    /// </summary>
    private int? countAfterPurchase;

    /// <summary>Runs once when the player is sent to the store, and is then cleared.</summary>
    public static Action? OnRedirectToStore { get; set; }

    private static StockManager Stock => ManagerUtility.Instance.Stock;

    public static void Create(int toBuySid, int toBuyCount, Action? OnSuccesBuyAction = null)
    {
        successAction = OnSuccesBuyAction;
        ManagerUtility.WindowManager.OpenWindow<WindowBuySimple>(new() { [SidKey] = toBuySid, [CountKey] = toBuyCount });
    }

    /// <summary>Offers the first item of the price.</summary>
    public static void Create(IReadOnlyDictionary<int, int> price, Action? OnSuccesBuyAction = null)
    {
        // An empty price opens nothing, and the callback isn't run either.
        if (price.Count > 0)
        {
            Create(price.First().Key, price.First().Value, OnSuccesBuyAction);
        }
    }

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        (toBuySid, toBuyCount) = (contentParams.Read<int>(SidKey), contentParams.Read<int>(CountKey));
        countAfterPurchase = null;
        BuyButton.Interactable = true;
        // Gold can't be bought with gold, so this window closes again and the notice about the
        // shortfall takes its place.
        if (toBuySid == Constants.GOLDSID)
        {
            OpenNoMoneyWindow();
        }
        else
        {
            UpdateView();
        }
    }

    public override void CloseWindow()
    {
        successAction = null;
        base.CloseWindow();
    }

    protected override void WhenEnabled() => ManagerUtility.User.OnUserUpdate += FollowState;

    protected override void WhenDisabled() => ManagerUtility.User.OnUserUpdate -= FollowState;

    /// <summary>
    /// Returns false, with the empty sid and a zero price, when the sid isn't a material or has no
    /// gold price.
    /// </summary>
    private static bool GetMaterialPrice(int targetSid, out int priceSid, out float priceCount)
    {
        var price = DataUtility.Storage.GetObjectBySid<DataMaterial>(targetSid)?.GetGoldPricePair();
        (priceSid, priceCount) = (price?.sid ?? Constants.EMPTY_OBJECT_SID, price?.value ?? 0);
        return price is not null;
    }

    private static void RedirectToStore()
    {
        var windows = ManagerUtility.WindowManager;
        windows.GetAllOpenOverOtherWindows().ForEach(window => window.CloseWindow());
        // Outside the menu the store can't be opened at once, so its opening is left for when the
        // menu loads.
        if (ManagerUtility.loadedScene == LoadedSceneType.Menu)
        {
            MainWindow.Instance?.OpenStoreWindow((int)StoreTabType.Gold);
        }
        else
        {
            windows.OpenWindowOnMenuLoad(WindowType.WindowStore);
        }

        // The listeners are taken and cleared before they run, so one that sets a new listener
        // doesn't have it wiped.
        var listeners = OnRedirectToStore;
        OnRedirectToStore = null;
        listeners?.Invoke();
    }

    private void UpdateView()
    {
        var forSale = GetMaterialPrice(toBuySid, out priceSid, out priceCount);
        // The whole sum is rounded up, not the price of each piece: 5 pieces at 0.5 make 2.5 and
        // cost 3.
        var cost = Maths.CeilToInt(priceCount * toBuyCount);
        var affordable = Stock.GetItemCount(priceSid) >= cost;
        LoadIcons();
        (MaterialCount.Text, Price.Text) = ($"{toBuyCount}", $"x{cost}");
        Price.Material = affordable ? ManagerUtility.Sprite.textMaterialCommon : ManagerUtility.Sprite.textMaterialRed;
        // The click action is chosen again at each opening: an item without a price just closes
        // the window, and one the player can't afford leads to the notice about gold.
        BuyButton.OnClick = !forSale ? CloseWindow : affordable ? BuyMaterial : OpenNoMoneyWindow;
    }

    private void LoadIcons()
    {
        MaterialIcon.Sprite = ManagerUtility.Sprite.GetCurrencySprite(toBuySid);
        BuyButton.ShowIcon(ManagerUtility.Sprite.GetCurrencySprite(priceSid));
    }

    private void BuyMaterial()
    {
        // Blocks a second purchase while the request is under way. A failure unlocks the button,
        // and so does the next opening.
        BuyButton.Interactable = false;
        // Worked out before the request is sent, from the stock as it is now: holding 20 and
        // buying 30, the window waits for 50.
        countAfterPurchase = Stock.GetItemCount(toBuySid) + toBuyCount;
        var purchase = new BuyItemData(MarketType.Hiden, toBuySid, toBuyCount);
        ServerBridge.SendRequest(new BuyItemResponce(purchase, null, ItemBoughtSuccessfully) { OnFailed = () => BuyButton.Interactable = true });
    }

    private void ItemBoughtSuccessfully(JObject reply, BuyItemData boughtItem)
    {
        ManagerUtility.User.ItemBought(boughtItem.sid);
        GoOn();
    }

    /// <summary>The reply to the purchase can get lost.</summary>
    private void FollowState()
    {
        // At least the expected count is accepted, as the player may have gained more of the item
        // meanwhile.
        if (Stock.GetItemCount(toBuySid) >= countAfterPurchase)
        {
            GoOn();
        }
    }

    private void GoOn()
    {
        // The callback is copied first because CloseWindow clears it. This also keeps it to one
        // run: if both the reply and an update get here, the later one finds null.
        var action = successAction;
        CloseWindow();
        action?.Invoke();
    }

    private void OpenNoMoneyWindow()
    {
        // Closing first drops the success callback, so being sent to the store doesn't count as a
        // purchase.
        CloseWindow();
        ManagerUtility.AnalyticsManager.SendCustomEvent(AnalyticsEventType.InAppPurchaseFail, new()
        {
            ["title"] = TextTranslate.GetTitleForSid(toBuySid),
            ["marketType"] = DataUtility.Storage.GetObjectBySid(toBuySid)?.type switch
            {
                "Cardsbox" or "CardsboxRating" or "CardsboxEvent" => MarketType.Chest,
                "Material" => MarketType.Oren,
                _ => MarketType.Other,
            },
            ["buyPrice"] = priceCount,
            ["buyPriceSid"] = priceSid,
            ["currentCurrencyAmount"] = Stock.GetItemCount(priceSid),
            ["userLevel"] = ManagerUtility.User.UserInfoData.level,
        });
        WindowSimple.NotEnoughGold(RedirectToStore);
    }
}
