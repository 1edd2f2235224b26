/*
 * Walks through the game's windows while replies go missing, and checks that the screen still
 * shows what the server granted. A FaultyProxy passes requests on but can replace their replies
 * with garbage, so the server acts and the client can't read the result; a StubbornServer answers
 * with garbage and the real server learns nothing. In both cases the client must recover by asking
 * for the state. Lose wraps one tap in this pattern, and the steps of the long test share one
 * account, so their order and the goods granted at its start matter.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.Tests.Core;
using GaleFront.Game.Tests.UI.Chests;
using GaleFront.Game.UI.Social.Leagues.Map;
using GaleFront.Platform.Web;
using static GaleFront.Game.Data.Progress.BattlePassRewardType;

namespace GaleFront.Game.Tests.Net;

public sealed class LostReplyTests
{
    private const string Garbage = "Bad gateway";

    [Fact]
    public Task What_the_server_gave_is_seen_at_once_though_its_reply_got_lost() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        var repliesToLose = 0;
        // The counter drops with each reply, and a positive value before the drop means garbage.
        // Set to 1, it spoils the next reply and lets the later ones through; it then runs below
        // zero, which does no harm as it is set anew before each loss.
        using var line = new FaultyProxy(game) { Rewrite = reply => repliesToLose-- > 0 ? Garbage : reply };
        game.Tolerate(Garbage);
        game.WaitForHome();
        // Four stored wins and the battle won next make five, so the daily chest can be opened
        // below.
        game.ChangeAccount(account => account.Player.DailyChest.Wins = 4);
        game.WinBattle();
        game.WaitForHome();
        game.SetRating(120);
        game.Grant((Sid.Gold, 2000), (Sid.Orens, 1000), (Sid.Riflemen, 20), (Sid.PassPoints, 20));

        Lose(() => game.TapWhenReady("DailyChest"));
        Assert.True(game.IsShown("DailyChest/TimerHolder"));

        var reward = game.Visible<DivisionItem>().Select(division => division.Node.Find("TakeRewardBtn")).First(button => button is { ActiveInHierarchy: true })!;
        Lose(() => game.Tap(reward));
        Assert.False(reward.ActiveInHierarchy);

        game.TapAndRest("PlayerItem");
        game.TapAndRest("EditNameButton");
        game.Tap("WindowRename/InputField");
        game.Type("Ada");
        Lose(() => game.Tap("WindowRename/RenameButton"));
        // The price on the button shows that the client knows the first rename to be used up,
        // though the reply to it was lost.
        Assert.True(game.IsShown("WindowRename/RenameButton/Price"));
        game.PressBack();
        game.PressBack();

        game.OpenStore(StoreTabType.Chests);
        Lose(() => game.Tap(StoreSteps.FreeChestButton));
        Assert.Contains("Left today: 2 of 3", game.TextsOf("Chest573"));

        game.OpenStore(StoreTabType.DailyBonus);
        game.TapAndRest("DailyBonusTabButton");
        Lose(() => game.TapWhenReady(StoreSteps.BonusButton));
        Assert.False(game.CanTap(StoreSteps.BonusButton));

        game.OpenStore(StoreTabType.SpecialOffers);
        game.TapAndRest("Offer1/BuyButton");
        Lose(() => game.Tap(StoreSteps.Ok));
        Assert.False(game.IsShown("Offer1"));

        game.TapAndRest("MapButton");
        game.OpenPass();
        Lose(() => game.TapPassCell(1, Common));
        Assert.True(game.PassCell(1, Common).IsTaken);

        game.TapAndRest("OpenBuyWindowButton");
        game.Tap("PlusLevelButton");
        Lose(() => game.Tap("BuyProgressButton"));
        Assert.False(game.IsShown("BuyProgressButton"));

        game.TapAndRest(PassSteps.UnlockButton);
        Lose(() => game.Tap(PassSteps.BuyTicketButton));
        game.WatchPass();
        Assert.False(game.IsShown(PassSteps.UnlockButton));

        game.TapAndRest("MapButton");
        game.OpenDeck();
        var page = game.OpenCard(Sid.Riflemen);
        Lose(() => game.Tap(CardSteps.UpgradeButton));
        Assert.Equal(2, page.CardInfo.CardLvl);

        // The upgrade for which the orens were bought goes on.
        game.ChangeAccount(account => account.Pay(Sid.Orens, account.Count(Sid.Orens)));
        game.TapAndRest(CardSteps.UpgradeButton);
        // Set by hand because Lose allows no request but the state after the lost one, and here
        // the upgrade has to follow the purchase of orens.
        repliesToLose = 1;
        game.Tap("WindowBuySimple/BuyButton");
        game.DismissUpgrade();
        // Level 3 with no orens left means that the bought orens were received and then spent on
        // the upgrade.
        Assert.Equal((3, 0), (page.CardInfo.CardLvl, game.StoredPlayer().Stock.GetValueOrDefault(Sid.Orens)));

        void Lose(Action tap)
        {
            var asked = line.Forms.Count;
            repliesToLose = 1;
            tap();
            game.Pass(1.5f);
            // Skipping asked + 1 forms passes over the earlier requests and the tap's own. What
            // remains must be a single request for the state, so neither a repeated purchase nor a
            // second fetch gets by.
            Assert.Contains("\"act\":\"state\"", Assert.Single(line.Forms.Skip(asked + 1)));
        }
    });

    [Fact]
    public Task A_state_that_gets_lost_too_is_asked_for_again_while_the_player_goes_on() => TestGame.Run(game =>
    {
        game.Tolerate(Garbage);
        game.OpenStore(StoreTabType.Chests);
        // Stands in for the gift whose reply is lost: the server counts one free chest as taken,
        // and the client isn't told. The tap below goes to the StubbornServer, so the count of 2
        // left can come only from the real server's state.
        game.ChangeAccount(account => account.Player.Store.FreeChestsToday = 1, tellGame: false);
        using (new StubbornServer(Garbage))
        {
            game.Tap(StoreSteps.FreeChestButton);
            game.Pass(1);
        }

        // The repeat is slow, and what it brings is older than the choice of a deck.
        Http.Latency = 8;
        game.Pass(3);
        Assert.False(WindowManager.IsBlockEnabled);
        Http.Latency = 0;
        game.OpenDeck();
        game.PickDeck(1);
        game.OpenStore(StoreTabType.Chests);
        game.WaitUntil("the state", () =>
        {
            // Asserted at every poll, so the late state may not put back the former deck even for
            // a moment.
            Assert.Equal(1, ManagerUtility.User.CurrentSelectedDeck);
            return game.TextsOf("Chest573").Contains("Left today: 2 of 3");
        });
    });
}
