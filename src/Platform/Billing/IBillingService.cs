namespace GaleFront.Platform.Billing;

/// <summary>A store that sells consumable products for real money. It reports to its listener on the main thread.</summary>
public interface IBillingService
{
    BillingStore Store { get; }

    void Initialize(IBillingListener listener, IReadOnlyList<ProductListing> listings);

    void Purchase(Product product);

    /// <summary>Restored purchases come back to the listener like new ones.</summary>
    void RestoreTransactions(Action<bool> done);
}
