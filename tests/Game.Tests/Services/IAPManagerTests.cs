/*
 * Exercises the shop's purchase flow from button click to OnProductPurchased. The first test buys
 * through the billing of a running game, and the second puts SlowBilling behind a bare IAPManager
 * and plays the store's answers by hand, so it can look at the time between a request and its
 * outcome.
 */
using GaleFront.Game.Services.Billing;

namespace GaleFront.Game.Tests.Services;

public sealed class IAPManagerTests
{
    [Fact]
    public Task The_sandbox_sells_the_real_money_goods_and_says_that_it_is_a_test() => TestGame.Run(game =>
    {
        var store = ManagerUtility.IAP_Manager;
        var stock = ManagerUtility.Instance.Stock.GetRawStock();
        List<string> transactions = [];
        store.OnProductPurchased += (_, id) => transactions.Add(id);

        // Buying the same product twice must give two different transaction ids, and the unknown
        // id none.
        store.PurchaseButtonClick(store.Products![0].Id);
        store.PurchaseButtonClick(store.Products[0].Id);
        store.PurchaseButtonClick("unknown");

        ErrorWatch.Expect("No product has id unknown");
        Assert.Equal(2, transactions.Distinct().Count());
        // The purchases are announced through the event, but the raw stock stays as it was.
        Assert.Equal(stock, ManagerUtility.Instance.Stock.GetRawStock());
        Assert.All(DataUtility.Store.goldOffers, pack => Assert.EndsWith("TEST", pack.priceText));
    });

    [Fact]
    public Task One_purchase_runs_at_a_time_and_a_failed_one_drops_its_buyer() => Isolated.Run(() =>
    {
        var billing = new SlowBilling();
        var product = new Product("901", 1, "1.00", "XTS");
        var store = new IAPManager { Billing = billing, restoreButton = new RectNode("Restore").Add<Button>() };
        store.OnInitialized([product]);
        Assert.False(store.restoreButton.Node.ActiveSelf);
        // Subscribed before the purchase that fails. The failure has to drop this handler, or the
        // ProcessPurchase call below would reach it and fail the test.
        store.OnProductPurchased += (_, _) => Assert.Fail("The buyer of the failed purchase was given the next one.");

        store.PurchaseButtonClick("901");
        // Refused while the first is still open, so Started stays at 1.
        store.PurchaseButtonClick("901");
        Assert.Equal(1, billing.Started);

        store.OnPurchaseFailed(product, default, "cancelled", null);
        store.PurchaseButtonClick("901");
        store.ProcessPurchase(product, "transaction");
        Assert.Equal(2, billing.Started);
    });

    private sealed class SlowBilling : IBillingService
    {
        public int Started { get; private set; }

        public BillingStore Store => BillingStore.Google;

        public void Initialize(IBillingListener listener, IReadOnlyList<ProductListing> listings)
        {
        }

        /// <summary>
        /// Gives the listener no answer, which keeps the purchase open until the test reports a
        /// result.
        /// </summary>
        public void Purchase(Product product) => Started++;

        public void RestoreTransactions(Action<bool> done) => done(true);
    }
}
