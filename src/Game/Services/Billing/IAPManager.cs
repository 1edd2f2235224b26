/*
 * Connects the game's store to a billing service through its listener callbacks. Once the game
 * data is parsed, the enabled real-money goods are listed with the service, which answers with
 * OnInitialized or OnInitializeFailed. After that PurchaseButtonClick starts one purchase at a
 * time, and its outcome comes back through ProcessPurchase or OnPurchaseFailed, which raise the
 * events that other code listens to. The products and the in-progress flag are the state that
 * links these steps.
 */
using System.Globalization;
using GaleFront.Game.Data.Store;
using GaleFront.Platform.Billing;

namespace GaleFront.Game.Services.Billing;

/// <summary>The link to the billing service. It changes no balance: whoever starts a purchase reports it to the game server.</summary>
public sealed class IAPManager : Component, IBillingListener
{
    private const string LogPrefix = "<color=green>IAP</color>.";

    /// <summary>
    /// The same products as in Products, keyed by id. It is empty, not null, before initialization,
    /// so a lookup then simply finds nothing.
    /// </summary>
    private Dictionary<string, Product> productById = [];
    /// <summary>
    /// Set when a purchase starts and cleared when it completes or fails. While it is set, further
    /// clicks are refused.
    /// </summary>
    private bool m_PurchaseInProgress;

    /// <summary>
    /// Static, so listeners can subscribe before a manager exists, but they also stay subscribed
    /// after it is gone unless they remove themselves.
    /// </summary>
    public static event Action? OnInitializedManager;

    /// <summary>Gets the store and the transaction id of a completed purchase. A failed purchase drops all of its listeners.</summary>
    public event Action<StoreType, string>? OnProductPurchased;

    public event Action<Product, PurchaseFailureReason>? OnProductPurchaseFailed;

    public IBillingService Billing { get; init; } = new SandboxBilling();

    /// <summary>Shown only where the store wants purchases to be restorable by hand.</summary>
    public Button? restoreButton { get; init; }

    public bool Initialized => Products is not null;

    /// <summary>The billing service has given up; the game goes on without real-money products.</summary>
    public bool InitializationFailed { get; private set; }

    /// <summary>Null until the billing service is ready.</summary>
    public IReadOnlyList<Product>? Products { get; private set; }

    public Product? GetProductById(string id) => productById.GetValueOrDefault(id);

    /// <returns>Whether the purchase has begun, and so will be reported.</returns>
    public bool PurchaseButtonClick(string productID)
    {
        // The checks run in this order so that a second click during a purchase is logged as
        // information only, while a missing setup or an unknown id counts as an error.
        if (m_PurchaseInProgress)
        {
            Log.Info("Please wait, purchase in progress");
        }
        else if (!Initialized)
        {
            Log.Error("Purchasing is not initialized");
        }
        else if (GetProductById(productID) is not { } product)
        {
            Log.Error($"No product has id {productID}");
        }
        else
        {
            // Set before the call, so that a billing service which answers within Purchase clears
            // the flag afterwards and not before.
            m_PurchaseInProgress = true;
            Log.Info($"{LogPrefix} Initiate Purchase:");
            Billing.Purchase(product);
            return true;
        }

        return false;
    }

    public bool NeedRestoreButton() => Billing.Store == BillingStore.Apple;

    public void RestoreButtonClick() => Billing.RestoreTransactions(success => Log.Info($"Transactions restored.{success}"));

    public void LogProductDefinitions()
    {
        foreach (var product in Products ?? [])
        {
            var state = product.Enabled ? "enabled" : "disabled";
            Log.Info($"id: {product.Id}\nstore-specific id: {product.StoreSpecificId}\ntype: Consumable\nenabled: {state}\n");
        }
    }

    public void OnInitialized(IReadOnlyList<Product> products)
    {
        InitUI();
        // Throws on a duplicate id, and as Products is not assigned yet, the manager then stays
        // uninitialized.
        productById = products.ToDictionary(product => product.Id);
        // Assigned before the event is raised, so that its listeners already find Initialized
        // true.
        Products = products;
        OnInitializedManager?.Invoke();
    }

    public void OnInitializeFailed(BillingFailure reason)
    {
        // Products stays null, so Initialized remains false and each later click on a purchase is
        // turned down. The reason affects only the log.
        InitializationFailed = true;
        Log.Info($"{LogPrefix} Billing failed to initialize!");
        switch (reason)
        {
            case BillingFailure.Unavailable:
                Log.Info("Billing disabled!");
                break;
            case BillingFailure.NoProducts:
                Log.Info("No products available for purchase!");
                break;
            case BillingFailure.UnknownApplication:
                Log.Error("Is your App correctly uploaded on the relevant publisher console?");
                break;
        }
    }

    public void ProcessPurchase(Product product, string transactionID)
    {
        // Cleared before the listeners run, so that one of them may start the next purchase.
        m_PurchaseInProgress = false;
        // Every store other than Apple is passed on as Google.
        OnProductPurchased?.Invoke(Billing.Store == BillingStore.Apple ? StoreType.Apple : StoreType.Google, transactionID);
    }

    public void OnPurchaseFailed(Product product, PurchaseFailureReason reason, string storeErrorCode, string? description)
    {
        // The listeners waiting for this purchase would otherwise be called when a later one
        // succeeds. A lasting listener must therefore subscribe again after a failure.
        OnProductPurchased = null;
        Log.Info($"{LogPrefix} <color=red>Purchase failed:</color> {product.Id}");
        Log.Info(reason.ToString());
        Log.Info($"{LogPrefix} <color=red>Store specific error code:</color> {storeErrorCode}");
        if (description is not null)
        {
            Log.Info($"{LogPrefix}Purchase failure description message: {description}");
        }

        // As on success, the flag is cleared before the listeners hear of it, so they can try
        // again at once.
        m_PurchaseInProgress = false;
        OnProductPurchaseFailed?.Invoke(product, reason);
    }

    public void OnDeferred(Product product) => Log.Info($"Purchase deferred: {product.Id}");

    protected override void WhenCreated() => DataUtility.Instance.OnDataParsed += OnGetGameData;

    private void InitUI()
    {
        restoreButton?.SetActive(NeedRestoreButton());
        restoreButton?.OnClick += RestoreButtonClick;
    }

    private void OnGetGameData()
    {
        // Billing is set up only once, even if the data is parsed again later.
        DataUtility.Instance.OnDataParsed -= OnGetGameData;
        // Disabled goods and those sold for game currency are never listed. A good's sid, written
        // without regard to the device's language, becomes its listing id: sid 120 is listed as
        // "120".
        var goods = DataUtility.Storage.VirtualGoods.Values.Where(good => good.market == MarketType.Real && good.isEnabled);
        Billing.Initialize(this, [.. goods.Select(good => new ProductListing(good.sid.ToString(CultureInfo.InvariantCulture), good.priceValue))]);
    }
}
