/*
 * Follows the store's daily gifts, namely the bonus calendar, the free offer and the free chest,
 * through taking, refusal and the turn of the day. Most steps act through the screen and then
 * compare the badge, the signs or the balance. Changes made with tellGame: false reach the server
 * only, which leaves the client with an outdated view and provokes a refusal. Time is moved to
 * just before a deadline and then runs on, so the change happens while the game is live.
 */
using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Store.Calendar;
using GaleFront.Game.UI.Store.ChestOffers;
using GaleFront.Game.UI.Store.DailyOffers;

namespace GaleFront.Game.Tests.UI.Store;

public sealed class DailyGiftTests : StoreTest
{
    private static int Badge => MainWindow.Instance!.storeButton.Notifications;

    [Fact]
    public Task The_badge_counts_each_thing_that_waits_until_it_is_dealt_with() => TestGame.Run(game =>
    {
        game.WaitForHome();
        Assert.Equal(4, Badge);
        game.OpenStore(StoreTabType.DailyOffers);
        // Opening the store on this tab already settles one of the four. The other three are gifts
        // and stay until they are taken.
        Assert.Equal(3, Badge);

        game.Grant((Sid.Orens, 500));
        game.TapAndRest("Cell1/BuyButton");
        // Buying a paid cell must not touch the badge or the tab's sign, since the free cell is
        // still waiting.
        Assert.Equal((3, true), (Badge, game.IsShown("DailyOffersTabButton/Sign")));
        game.TapAndRest(StoreSteps.FreeCellButton);
        Assert.Equal((2, false), (Badge, game.IsShown("DailyOffersTabButton/Sign")));

        game.OpenStore(StoreTabType.DailyBonus);
        game.TakeBonus();
        Assert.Equal(1, Badge);

        game.OpenStore(StoreTabType.Chests);
        OpenChest(game, "Chest576/BuyButton");
        // A bought chest leaves the count alone, and only the free one brings it to 0.
        Assert.Equal(1, Badge);
        OpenChest(game, StoreSteps.FreeChestButton);
        Assert.Equal(0, Badge);
        AssertBalance(game);
    }, relaunched =>
    {
        relaunched.WaitForHome();
        Assert.Equal(0, Badge);

        // Midnight brings the bonus, the free offer and the free chest.
        relaunched.SkipToJustBefore(ManagerUtility.User.UserInfoData.dailybonus.possibletake);
        relaunched.WaitUntil("the new day's gifts", () => Badge == 3);
    });

    [Fact]
    public Task Daily_cells_follow_the_level_the_language_and_the_turn_of_the_day() => TestGame.Run(game =>
    {
        var store = game.OpenStore(StoreTabType.DailyOffers);
        // The language changes while the tab is open, so the text must be rewritten in place.
        // English returns before the later asserts, which compare English text.
        Lang.ChangeLanguage(Lang.Russian);
        Assert.Equal(["Откроется на уровне 6"], TextsOf(game, "Cell5"));
        Lang.ChangeLanguage(Lang.English);
        game.TapAndRest("Cell2/BuyButton");
        Assert.Equal(StoreTabType.Gold, store.currentTab);

        game.OpenStore(StoreTabType.DailyOffers);
        // The client still offers the free cell although the server has it as taken. After the
        // refusal the cell must show the server's state.
        game.ChangeAccount(account => account.Player.Store.Cells[0].Taken = true, tellGame: false);
        TapAndBeRefused(game, StoreSteps.FreeCellButton);
        Assert.Contains("Taken", TextsOf(game, "Cell0"));

        // The experience is granted before the day turns, so the new cells are dealt at the higher
        // level and Cell5, locked until level 6, can be bought.
        game.Grant((Sid.Experience, 700));
        game.SkipToJustBefore(ManagerUtility.User.UserInfoData.DailyOffers.RegenerationTime);
        game.WaitUntil("the new cells", () => game.CanTap(StoreSteps.FreeCellButton));
        Assert.Equal(game.StoredPlayer().Store.Cells.Select(cell => cell.Sid), game.Visible<DailyOfferItem>().Select(cell => cell.offer.sID));
        Assert.True(game.IsShown("Cell5/BuyButton"));
        game.Tap(StoreSteps.FreeCellButton);
        game.WaitUntil("the gift to fly", IsFlying);
        AssertBalance(game);
    });

    [Fact]
    public Task The_free_chest_can_be_taken_whenever_it_is_ready() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.Chests);
        Assert.IsType<FreeChestItem>(game.Visible<ChestOfferItem>()[0]);
        // The server now wants another 100 seconds while the client sees a ready chest, so the tap
        // is refused. Setting the time back to 0 below makes the chest ready again for the loop.
        game.ChangeAccount(account => account.Player.Store.NextFreeChest = account.Now + 100, tellGame: false);
        TapAndBeRefused(game, StoreSteps.FreeChestButton);
        game.ChangeAccount(account => account.Player.Store.NextFreeChest = 0, tellGame: false);

        // The first wait ends on screen, the second behind another tab, and the third at midnight.
        foreach (var (tab, left) in new[] { (StoreTabType.Chests, 2), (StoreTabType.Gold, 1), (StoreTabType.Chests, 0) })
        {
            OpenChest(game, StoreSteps.FreeChestButton);
            // Three chests a day: the openings leave 2, 1 and 0.
            Assert.Contains($"Left today: {left} of 3", TextsOf(game, "Chest573"));
            AssertReady(false);
            game.OpenStore(tab);
            // The wait is spent on the tab chosen by the loop, which shows that the chest becomes
            // ready whether or not its own tab is open.
            game.SkipToJustBefore(ManagerUtility.User.UserInfoData.freeCardsboxInfo.nextOpenTime);
            game.Pass(5);
            game.OpenStore(StoreTabType.Chests);
            AssertReady(true);
        }

        // The third wait ended at midnight, which restores the full count.
        Assert.Contains("Left today: 3 of 3", TextsOf(game, "Chest573"));

        // The button and the taken holder exclude each other, and the tab's sign must agree with
        // the button.
        void AssertReady(bool ready) => Assert.Equal(
            (ready, !ready, ready), (game.IsShown(StoreSteps.FreeChestButton), game.IsShown("AlreadyTakenHolder"), game.IsShown("ChestsTabButton/Sign")));
    });

    [Fact]
    public Task The_calendar_goes_over_midnight_through_a_chest_and_past_its_end() => TestGame.Run(game =>
    {
        game.ChangeAccount(account => account.Player.Store.BonusDay = 20);
        game.OpenStore(StoreTabType.DailyBonus);
        // Ticks count the days already taken, so on day 20 there are 19. Taking it adds one and
        // moves the focus on to day 21.
        AssertFocus(game, "Day20", "Today", ticks: 19);
        game.TakeBonus();
        AssertBalance(game, (100, 600));
        AssertFocus(game, "Day21", "Tomorrow", ticks: 20);
        Assert.False(game.IsShown(StoreSteps.BonusButton));

        WaitForMidnight();
        game.TakeBonus();
        // Day 21 is the last, so after it is taken there is no tomorrow to move to and the focus
        // stays. Only the next midnight starts again at Day1 without ticks.
        AssertFocus(game, "Day21", "Today", ticks: 21);
        Assert.True(game.IsShown("Day21/TakenHolder"));

        WaitForMidnight();
        AssertFocus(game, "Day1", "Today", ticks: 0);
        game.TakeBonus();
        AssertFocus(game, "Day2", "Tomorrow", ticks: 1);
        AssertBalance(game);

        void WaitForMidnight()
        {
            game.SkipToJustBefore(ManagerUtility.User.UserInfoData.dailybonus.possibletake);
            game.Pass(6);
        }
    });

    [Fact]
    public Task Neither_a_press_nor_a_refusal_locks_the_calendar() => TestGame.Run(game =>
    {
        game.OpenStore(StoreTabType.DailyBonus);
        // The new calendar first travels to its end. The tab is pressed during that, and the focus
        // must still settle on the first day.
        game.WaitUntil("the new calendar to show its end", () => game.IsShown("Day21/ActivateOnSelected"));
        game.Tap("DailyBonusTabButton");
        game.Pass(0.5f);
        AssertFocus(game, "Day1", "Today", ticks: 0);

        game.ScrollTo("Day3");
        game.TapAndRest("BackToTodayButton");
        game.WaitUntil("the button to fade", () => !game.IsShown("BackToTodayButton"));
        game.ChangeAccount(account => account.Player.Store.BonusTaken = true, tellGame: false);
        TapAndBeRefused(game, StoreSteps.BonusButton);
        game.ChangeAccount(account => account.Player.Store.BonusTaken = false, tellGame: false);

        // Off the middle, the take begins with a scroll.
        game.Wheel(game.PointOf(game.Find(StoreSteps.BonusButton)), -0.5f);
        game.Tap(StoreSteps.BonusButton);
        // This tap lands while the scroll towards the card may still be running. The bonus must be
        // paid once (100 + 100 Orens) and the locker must be gone afterwards.
        game.Tap("DailyBonusTabButton");
        game.Pass(3);
        AssertBalance(game, (100, 200));
        Assert.False(game.IsShown("InteractionLocker"));
    });

    [Fact]
    public Task Daily_gifts_stay_out_of_sight_until_the_tutorial_is_over() => TestGame.Run(new TestGameOptions { WaitForMenu = false, Tutorial = true }, game =>
    {
        TestTutorial.Idle();
        game.WaitForMenu();
        var mark = Kit.Image(Color.White).Named("RewardsMark").Hidden();
        // The notification is handed both to the locker and to the button, so the two act on one
        // mark.
        var notification = new DailyRewardsButtonNotification(mark.Node);
        Kit.Canvas(0, Kit.Tappable(Kit.Box(mark)).With(new RewardsButtonLocker(notification)).With(notification)).Spawn();
        MainWindow.Instance!.OpenStoreWindow();
        game.Step();
        Assert.Equal((true, false, false, 0), Shown());

        // No step is run between this call and the assert, so the tabs, the mark and the badge
        // have to react at once.
        ManagerUtility.User.TutorialFinished();
        Assert.Equal((true, true, true, 3), Shown());

        (bool, bool, bool, int) Shown() => (game.IsShown("ChestOfferTab"), game.IsShown("DailyBonusTabButton"), game.IsShown("RewardsMark"), Badge);
    });

    private static void OpenChest(TestGame game, string button)
    {
        game.TapWhenReady(button);
        game.RevealChest();
        game.CollectChest();
        game.Pass(1.5f);
    }

    /// <summary>One card alone has the focus, and stands in the middle of the strip.</summary>
    private static void AssertFocus(TestGame game, string day, string label, int ticks)
    {
        // ActiveSelf reads each node's own flag, and Single fails both when no card has the focus
        // and when two have it.
        var card = Assert.Single(game.Visible<DailyBonusItemUI>(), card => card.Node.SelfAndDescendants().Any(node => node is { Name: "ActivateOnSelected", ActiveSelf: true }));
        // A tick counts only once it is completely filled, so the caller must let its animation
        // finish first.
        Assert.Equal((day, label, ticks), (card.Node.Name, TextsOf(game, day)[0], game.Visible<CheckMark>().Count(tick => tick.Require<Image>().FillAmount == 1)));
        Assert.Equal(card.GetInParents<ScrollView>()!.Viewport.WorldRect.Center.X, card.RectNode.WorldRect.Center.X, tolerance: 4);
    }
}
