namespace GaleFront.Platform.Billing;

/// <summary>What the billing service tells the game.</summary>
public interface IBillingListener
{
    void OnInitialized(IReadOnlyList<Product> products);

    void OnInitializeFailed(BillingFailure reason);

    /// <summary>The purchase counts as acknowledged when this returns.</summary>
    void ProcessPurchase(Product product, string transactionID);

    void OnPurchaseFailed(Product product, PurchaseFailureReason reason, string storeErrorCode, string? description);

    /// <summary>The purchase awaits somebody's approval; it completes or fails later.</summary>
    void OnDeferred(Product product);
}
