/*
 * Tests special offers from the crossed-out price to purchase, refusal, expiry and the change of
 * season. Purchases go through the buy button and a confirmation, and the balances afterwards are
 * gold and then Orens. Expiry is tested by moving the clock or an offer's end, so the countdown
 * and the list of offers must follow on their own.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Store;
using GaleFront.Game.UI.Store.SpecialOffers;

namespace GaleFront.Game.Tests.UI.Store;

public sealed class SpecialOfferTests : StoreTest
{
    /// <summary>
    /// A discount is undone by division: 80 / (1 - 0.20) = 100 and 84 / 0.70 = 120. At 100 percent
    /// there is no price to return to, hence null. Bonus adds its percentage (100 + 15), and
    /// Benefit multiplies (50 x 3 = 150).
    /// </summary>
    [Theory]
    [InlineData(OfferBonusType.Discount, 80, 20, 100)]
    [InlineData(OfferBonusType.Discount, 84, 30, 120)]
    [InlineData(OfferBonusType.Discount, 80, 100, null)]
    [InlineData(OfferBonusType.Bonus, 100, 15, 115)]
    [InlineData(OfferBonusType.Auto, 15, 10, 16)]
    [InlineData(OfferBonusType.Benefit, 50, 3, 150)]
    public void The_old_price_follows_from_the_bonus(OfferBonusType type, int price, int value, int? oldPrice) =>
        Assert.Equal(oldPrice, SpecialOfferItem.OldPrice(type, price, value));

    [Fact]
    public Task An_offer_with_a_chest_opens_it_flies_the_rest_and_leaves_when_sold_out() => TestGame.Run(game =>
    {
        var store = game.OpenStore(StoreTabType.SpecialOffers);
        // Subset takes the superset first, so the card may show further texts besides these.
        Assert.Subset(TextsOf(game, "Offer1").ToHashSet(), new HashSet<string> { "Value: x2", "200", "100", "Bought: 0 of 1", "x800" });
        game.TapAndRest("Offer1/BuyButton");
        game.Tap(StoreSteps.Ok);
        game.RevealChest();
        // The other rewards must wait until the chest is collected, or they would fly behind its
        // window.
        Assert.False(IsFlying());
        game.CollectChest();
        game.WaitUntil("the card to go", () => !game.IsShown("Offer1"));
        game.WaitUntil("the last reward to fly", () => game.Visible<CardItem>().Exists(card => card.sid == Sid.Rocketmen));
        AssertBalance(game);

        // The first purchase used up the gold, so confirming this one leads to the gold tab.
        game.TapAndRest("Offer2/BuyButton");
        game.TapAndRest(StoreSteps.Ok);
        Assert.Equal(StoreTabType.Gold, store.currentTab);
    });

    [Fact]
    public Task An_offer_without_a_limit_can_be_bought_after_a_refusal_and_again_and_again() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.SpecialOffers);
        game.ScrollTo("Offer3");
        game.ScrollTo("Offer5");
        // Takes the gold on the server only, so the client lets the purchase through and the
        // server refuses it.
        game.ChangeAccount(account => account.Pay(Sid.Gold, 100), tellGame: false);
        game.TapAndRest("Offer5/BuyButton");
        TapAndBeRefused(game, StoreSteps.Ok);

        game.ChangeAccount(account => account.Give(Sid.Gold, 100), tellGame: false);
        for (var i = 0; i < 2; i++)
        {
            game.TapAndRest("Offer5/BuyButton");
            game.Tap(StoreSteps.Ok);
            game.WaitUntil("the cards to fly", IsFlying);
            AssertBalance(game, (40, 100));
            game.Pass(2);
            // Each purchase costs 60 (100 - 60 = 40), so granting 60 gives the second round the
            // same starting balance.
            game.Grant((Sid.Gold, 60));
        }

        Assert.Equal(41, game.StoredPlayer().Stock[Sid.Barrage]);
    });

    [Fact]
    public Task Time_runs_behind_a_dialog_and_the_next_seasons_offers_follow() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.SpecialOffers);
        var card = game.Find("Offer1").Require<SpecialOfferItem>();
        // Kept for comparison after the reload, when this offer must be gone from the list.
        var ending = card.SaleData;
        game.TapAndRest("Offer1/InfoButton");
        Assert.Equal(6, game.Visible<OfferObject>().Count);
        game.SkipToJustBefore(ending.end, seconds: 100);
        game.Tap("WindowOfferInfo/CloseButton");
        Assert.Equal(1, card.GetInParents<SpecialOfferTab>()!.Require<FadeGroup>().Alpha);
        game.Pass(1);
        // Time was moved while the dialog covered the card, so a countdown that paused there would
        // show far more than 100 seconds.
        Assert.InRange(card.GetInChildren<Countdown>()!.SecondsLeft, 90, 100);

        game.TapAndRest("Offer2/InfoButton");
        Assert.Single(game.Visible<OfferObject>());
        // Five minutes outlast the 100 seconds that were left, so the reload finds the next
        // season.
        game.SkipTime(TimeSpan.FromMinutes(5));
        game.ReloadState();
        var next = ManagerUtility.User.dataOffers.GetAvialableSpecialOffers();
        Assert.Equal(6, next.Count(offer => offer.end > ending.end));
        Assert.DoesNotContain(ending, next);

        // The game data reaches no further than this season.
        game.SkipToJustBefore(next[0].end, seconds: 100);
        Assert.Equal(next, ManagerUtility.User.dataOffers.GetAvialableSpecialOffers());
    });

    [Fact]
    public Task An_offer_that_runs_out_on_screen_is_shut() => TestGame.Run(game =>
    {
        // Set before the store opens, so the card is built with ten seconds to go and expires in
        // view.
        DataUtility.Store.specialOffers[0].end = ManagerUtility.unixTime.GetServerTime() + 10;
        game.OpenStore(StoreTabType.SpecialOffers);
        game.WaitUntil("the offer to run out", () => TextsOf(game, "Offer1").Contains("Expired"));
        game.TapAndRest("Offer1/BuyButton");
        game.TapAndRest("Offer1/InfoButton");
        // Neither tap on the expired card may open a dialog, so the store is still the current
        // window.
        Assert.IsType<WindowStore>(ManagerUtility.WindowManager.currentOpenedWindow);
    });
}
