/*
 * Covers buying packs with gold and with real money, including the ways in which a purchase can be
 * interrupted. Balances are given as gold and then Orens, and a fresh account starts with 100 of
 * each. The tests on payments care most that money once paid is credited exactly once, even across
 * restarts.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.Tests.UI.Home;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.Packs;

namespace GaleFront.Game.Tests.UI.Store;

public sealed class PackTests : StoreTest
{
    private const string Garbage = "Bad gateway";

    [Fact]
    public Task A_poor_player_is_led_to_gold_and_can_then_buy_the_orens() => TestGame.Run(game =>
    {
        // The spy is created before the store first opens, as it could not report that event
        // otherwise.
        var analytics = new AnalyticsSpy();
        game.TapAndRest("BuyOrensButton");
        var store = ManagerUtility.WindowManager.GetOpenWindow<WindowStore>()!;
        game.TapAndRest("Pack3/BuyButton");
        game.TapAndRest(StoreSteps.Ok);
        Assert.Equal(StoreTabType.Gold, store.currentTab);
        Assert.Equal(["4.99 TEST"], TextsOf(game, "Pack2/PayButton"));

        game.Tap("Pack2/PayButton");
        game.WaitUntil("the gold to fly", IsFlying);
        // Pack2 adds 450 gold to the first 100. The Oren pack then costs 200 of it and brings 4500
        // Orens, which gives (350, 4600).
        AssertBalance(game, (550, 100));
        game.OpenStore(StoreTabType.Oren);
        game.TapAndRest("Pack3/BuyButton");
        game.TapAndRest(StoreSteps.Ok);
        AssertBalance(game, (350, 4600));

        game.TapAndRest("MapButton");
        game.TapAndRest("BuyGoldButton");
        Assert.Equal(StoreTabType.Gold, store.currentTab);
        AnalyticsEventType[] once = [AnalyticsEventType.StoreWindowOpened, AnalyticsEventType.InAppPurchase];
        // Sequence equality also checks the count: coming back from the map to the store must not
        // report a second opening.
        Assert.Equal(once, analytics.Events.Where(once.Contains));
    });

    [Fact]
    public Task A_double_click_on_a_pack_asks_and_does_not_answer() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.Oren);
        // The point is kept because the question soon covers the button. Tapping coordinates hits
        // whatever is on top, as a real double click would.
        var buy = game.PointOf(game.Find("Pack2/BuyButton"));
        game.Tap(buy);
        game.Pass(0.1f);
        game.Tap(buy);
        game.Pass(0.5f);
        Assert.Equal((true, 100), (game.IsShown(StoreSteps.Ok), game.StoredPlayer().Stock[Sid.Gold]));

        // The same point now lies on the question's confirm button, and after the pause the tap
        // counts as an answer.
        game.Tap(buy);
        AssertBalance(game, (0, 2200));
    });

    [Fact]
    public Task A_question_that_another_window_covers_can_be_answered_afterwards() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.Chests);
        game.Tap(StoreSteps.FreeChestButton);
        // Back during the opening raises a question, which the chest window then covers. It must
        // be usable again once the cards are collected.
        game.PressBack();
        game.RevealChest();
        game.CollectChest();
        game.Pass(1);
        Assert.True(game.CanTap("WindowSimple/CancelButton"));
    });

    [Fact]
    public Task A_payment_whose_request_is_lost_is_paid_once_after_a_restart() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.Gold);
        game.Tolerate(Garbage);
        // Answers with garbage until it is disposed at the end of this launch, so the later
        // launches can get the payment through.
        using var server = new StubbornServer(Garbage);
        game.Tap("Pack1/PayButton");
        game.WaitUntil("the request", () => !server.Requests.IsEmpty);
        game.Pass(0.5f);
        Assert.False(IsFlying());
        Assert.Equal(100, game.StoredPlayer().Stock[Sid.Gold]);
    }, AssertPaid, AssertPaid);

    [Fact]
    public Task A_purchase_that_billing_refuses_to_start_is_not_paid_by_the_next() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.Gold);
        var billing = ManagerUtility.IAP_Manager;
        // Billing is set up again without product 903, so Pack3 can't start. The purchase after it
        // must bring Pack1's 80 gold alone: 100 + 80 = 180.
        billing.OnInitialized([.. billing.Products!.Where(product => product.Id != "903")]);
        game.Tolerate("No product has id 903");
        game.TapAndRest("Pack3/PayButton");
        game.TapAndRest("Pack1/PayButton");
        AssertBalance(game, (180, 100));
    });

    [Fact]
    public Task The_grid_follows_a_catalogue_that_shrinks_below_one_row_and_grows_again() => TestGame.Run(game =>
    {
        var catalogue = DataUtility.Store.orenOffers;
        // A copy is needed, because the catalogue is cleared and refilled in place below.
        StoreItemData[] all = [.. catalogue];
        game.OpenStore(StoreTabType.Oren);
        var halfShelf = game.Find("Pack1").Require<MaterialItem>().RectNode.Height;
        foreach (var (packs, rows) in new[] { (2, 1), (4, 2) })
        {
            catalogue.Clear();
            catalogue.AddRange(all[..packs]);
            game.ReloadState();
            game.Step();
            Assert.Equal(packs, game.Visible<MaterialItem>().Count);
            // One row fills the shelf and two rows halve it, so height times rows is always about
            // twice the half shelf measured at the start.
            Assert.All(game.Visible<MaterialItem>(), pack => Assert.InRange(pack.RectNode.Height * rows / halfShelf, 1.99f, 2.1f));
        }
    });

    [Fact]
    public Task The_banks_window_opens_over_the_store_and_gives_it_back() => TestGame.Run(game =>
    {
        var store = game.OpenStore(StoreTabType.Gold);
        var bank = Kit.Widget(new WindowPlaceholderForBank()).Spawn();
        bank.OpenWindow(0, null, null);
        Assert.Same(bank, ManagerUtility.WindowManager.currentOpenedWindow);
        bank.CloseWindow();
        Assert.Same(store, ManagerUtility.WindowManager.currentOpenedWindow);
    });

    /// <summary>
    /// Runs for two launches in a row: the first shows that the lost payment arrives, the second
    /// that it isn't credited again. The empty outbox means nothing is left to send.
    /// </summary>
    private static void AssertPaid(TestGame game)
    {
        game.WaitForHome();
        AssertBalance(game, (180, 100));
        Assert.True(Outbox.IsEmpty);
    }
}
