namespace GaleFront.Platform.Billing;

/// <summary>A store that takes no money and says so on its price tags. Every purchase succeeds at once.</summary>
public sealed class SandboxBilling : IBillingService
{
    public const string TransactionPrefix = "sandbox-";

    // The code that ISO 4217 reserves for testing.
    private const string TestCurrency = "XTS";

    private IBillingListener? listener;

    public BillingStore Store => BillingStore.Google;

    public void Initialize(IBillingListener listener, IReadOnlyList<ProductListing> listings)
    {
        this.listener = listener;
        listener.OnInitialized([.. listings.Select(Offer)]);
    }

    public void Purchase(Product product) => listener?.ProcessPurchase(product, $"{TransactionPrefix}{Guid.NewGuid():N}");

    // Consumables leave nothing to restore.
    public void RestoreTransactions(Action<bool> done) => done(true);

    private static Product Offer(ProductListing listing)
    {
        var price = listing.Cents / 100m;
        return new Product(listing.Id, price, FormattableString.Invariant($"{price:0.00} TEST"), TestCurrency);
    }
}
