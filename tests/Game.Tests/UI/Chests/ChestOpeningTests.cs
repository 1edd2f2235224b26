/*
 * Opens chests in WindowChestOpen and the small windows around it, and checks what they show at
 * given moments. Most tests hand the window made-up rewards through ShowChests or Open, so the
 * contents are known and no chest has to be won first. From there a test taps card by card, or
 * lets RevealChest play up to the grid of rewards and CollectChest take them and close. Times
 * given to Pass matter, because many checks look at an animation before and after it ends.
 */
using GaleFront.Game.UI.Progress.Chests.Hints;
using static GaleFront.Harness.ChestFlow;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI.Chests;

public sealed class ChestOpeningTests
{
    private static WindowManager Windows => ManagerUtility.WindowManager;

    [Fact]
    public Task Rewards_come_one_to_a_tap_and_count_up_to_the_stock() => TestGame.Run(game =>
    {
        game.Grant((Tank, 2));
        // The window treats the rewards as already in the stock and counts up to it: 100 gold with
        // 30 in the chest starts at 70, and 3 Tanks with 2 in the chest start at 1.
        game.ShowChests(new ChestReward(SteelChest, new Dictionary<int, int> { [Gold] = 30, [Tank] = 2 }));
        Assert.False(game.IsShown("OpenAllButton") || game.IsShown("SideBar"));
        game.TapChest();
        game.Pass(0.5f);
        // A tap this soon after the first must not pass over a reward: the gold is still on show
        // and one is left.
        game.Tap(ChestTap);
        game.WaitForChest();
        var card = game.Find("FlyoutCard").Require<CardFromChest>();
        Assert.Equal((Gold, "70", "+30"), (card.Sid, card.Text("MaterialAmountText"), card.MaterialCardItem.AmountText.Text));
        Assert.Equal(["1"], game.TextsOf("RewardsLeft"));
        // Long enough for the count to finish, after which the gain's own label is emptied.
        game.Pass(2.5f);
        Assert.Equal(("100", ""), (card.Text("MaterialAmountText"), card.MaterialCardItem.AmountText.Text));

        game.TapChest();
        Assert.Contains("1/2", game.TextsOf("CardInfoHolder"));
        game.Pass(2.5f);
        Assert.Contains("3/2", game.TextsOf("CardInfoHolder"));
        Assert.False(game.IsShown("RewardsLeft"));
    });

    [Fact]
    public Task A_card_without_a_next_price_is_a_fault_unless_it_is_at_its_last_level() => TestGame.Run(game =>
    {
        var card = DataUtility.Storage.GetObjectBySid<DataCard>(Tank)!;
        // At the last level there is no next price, and the chest must open without a fault.
        game.ChangeAccount(account => account.Player.CardLevels[Tank] = card.MaxLevel);
        game.ShowChests(Chest(WoodenChest));
        game.RevealChest();
        game.CollectChest();

        // Raising the limit and not the card puts the same level one short of the last, so the
        // missing price now counts as broken data.
        card.MaxLevel++;
        game.ShowChests(Chest(WoodenChest));
        Assert.Throws<InvalidOperationException>(game.RevealChest);
        ErrorWatch.Expect("Upgrade price is not set");
    });

    [Fact]
    public Task Every_kind_of_chest_has_its_own_model_and_an_empty_one_goes_to_the_grid() => TestGame.Run(game =>
    {
        // Add returns false for a name it already has, so two kinds of chest with the same model
        // fail the test.
        HashSet<string> models = [];
        foreach (var sid in (int[])[WoodenChest, SteelChest, BrassChest, MarshalsChest, SupplyChest])
        {
            game.ShowChests(new ChestReward(sid, new Dictionary<int, int>()));
            var chest = Assert.Single(game.Visible<ChestModel>());
            // Each lock appends its number, so "123" proves both the order and that each opened
            // once. The handlers must be in place before the chest is revealed.
            var locks = "";
            chest.OnFirstLockOpen += () => locks += 1;
            chest.OnSecondLockOpen += () => locks += 2;
            chest.OnThirdLockOpen += () => locks += 3;
            Assert.True(models.Add(chest.Node.Name));
            Assert.Empty(game.RevealChest());
            Assert.Equal("123", locks);
            game.CollectChest();
        }
    });

    [Fact]
    public Task A_batch_lists_what_is_left_and_ends_in_a_summary_that_closes_once() => TestGame.Run(game =>
    {
        var closings = 0;
        WindowChestOpen.OnWindowClosed += () => closings++;
        var window = game.ShowChests([.. new[] { WoodenChest, WoodenChest, WoodenChest, SteelChest, BrassChest, MarshalsChest }.Select(Chest)]);
        // The chest on show isn't counted, which leaves two wooden ones and one each of three
        // other kinds. The list has room for three counts, so the fourth kind has none.
        Assert.Equal(["Still to open", "x2", "x1", "x1"], game.TextsOf("ChestsLeft"));
        game.RevealChest();
        game.Tap(TakeButton);
        game.WaitForChest();
        Assert.Equal(["Still to open", "x1", "x1", "x1"], game.TextsOf("ChestsLeft"));

        game.Tap("OpenAllButton");
        game.Pass(2);
        Assert.Equal(6, game.Visible<ChestRewardItem>().Count);
        game.Tap("TakeAllButton");
        // Called directly while the window is already closing from the tap, to show that a second
        // take doesn't raise the closing event again.
        window.TakeAllRewards();
        game.Pass(2);
        Assert.Equal(1, closings);
    });

    [Fact]
    public Task Skipping_holds_the_take_back_for_a_moment_even_under_a_card_dialog() => TestGame.Run(game =>
    {
        var window = game.ShowChests(Chest(WoodenChest));
        game.Tap("SkipButton");
        game.Pass(0.8f);
        // At 0.8 seconds after the skip the take comes too early and must be dropped, not put off:
        // three more seconds pass, with a card dialog opened and closed, and the chest is still
        // open.
        window.TakeReward();
        game.Tap("RewardGrid/CardItem");
        game.Pass(2);
        game.Tap("WindowCardInfo/CloseButton");
        game.Pass(1);
        Assert.True(WindowChestOpen.ChestIsOpening);
        game.CollectChest();
    });

    [Fact]
    public Task Automatic_mode_plays_up_to_the_grid_and_waits_there() => TestGame.Run(game =>
    {
        var window = WindowChestOpen.Open([Chest(WoodenChest)])!;
        // With both flags set no tap is needed up to the grid, but 15 seconds don't get past it.
        // The rewards still have to be collected by hand.
        window.AutoOpenChest = window.StartOpenWhenReady = true;
        game.Pass(15);
        Assert.Equal([Orens, Tank], game.Visible<CardForFinalOpenChest>().Select(cell => cell.Sid));
        game.CollectChest();
    });

    [Fact]
    public Task The_menu_has_its_camera_back_before_a_close_callback_opens_the_next_chest() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var menuCamera = Camera.Main;
        Camera? atClose = null;
        // The callback notes the main camera before it opens another chest, since an open chest
        // leaves Camera.Main null. Giving the camera back after the callback would make the note
        // null.
        WindowChestOpen.Open([Chest(WoodenChest)], () =>
        {
            atClose = Camera.Main;
            WindowChestOpen.Open([Chest(SteelChest)]);
        });
        game.RevealChest();
        Assert.Null(Camera.Main);
        game.Tap(TakeButton);
        game.WaitForChest();
        Assert.Same(menuCamera, atClose);
        Assert.Contains("Steel Chest", game.Texts());

        // Leaving the second chest, and then opening the window without any chest, must both end
        // at home, with the menu's camera as the only one left.
        game.PressBack();
        Windows.OpenWindow<WindowChestOpen>();
        game.WaitForHome();
        Assert.False(WindowChestOpen.ChestIsOpening);
        Assert.NotNull(menuCamera);
        Assert.Same(menuCamera, Assert.Single(Camera.All));
        Assert.True(game.CanTap("CardsButton"));
    });

    [Fact]
    public Task The_tip_marks_a_new_card_as_seen_and_shows_a_hero_by_its_skill() => TestGame.Run(game =>
    {
        const int sniper = 512, hero = 539, skill = 569;
        game.Grant((sniper, 1));
        Assert.False(ManagerUtility.User.IsCardViewed(sniper));
        // The second number is the card whose stats are expected: the sniper shows its own, but
        // for hero 539 the rows must be those of skill 569.
        foreach (var (sid, statsOf) in ((int, int)[])[(sniper, sniper), (hero, skill)])
        {
            Windows.OpenWindow<WindowCardFromChestTip>(new() { ["sid"] = sid });
            game.Pass(0.5f);
            Assert.True(ManagerUtility.User.IsCardViewed(sid));
            Assert.Equal(sid == hero, game.IsShown("HeroSkillHolder"));
            Assert.Equal(
                DataUtility.Storage.GetObjectBySid<DataCard>(statsOf)!.GetStatsToShow(),
                game.Visible<Game.UI.Cards.Info.StatItemUI>().Select(row => (int)row.Stat));
            game.Tap("WindowCardFromChestTip/CloseButton");
        }
    });

    [Fact]
    public Task The_speed_up_question_runs_its_action_only_for_the_opening_that_set_it() => TestGame.Run(game =>
    {
        var runs = 0;
        Ask().currentAction = () => runs++;
        game.TapAndRest("ConfirmButton");
        // This opening sets no action, so confirming it must not run the one from before, and the
        // count stays at 1.
        Ask();
        game.TapAndRest("ConfirmButton");
        Assert.Equal(1, runs);
        Assert.False(game.IsShown("WindowAskSpeedUp"));

        static WindowAskSpeedUp Ask() => Windows.OpenWindow<WindowAskSpeedUp>(new() { ["price"] = new Dictionary<int, int> { [Gold] = 3 } })!;
    });

    [Fact]
    public Task A_hint_stays_on_the_screen_and_closes_on_a_press_beside_it() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // The point is 20 from the right edge of a screen 1920 wide, so a bubble centred on it
        // would stick out and has to be moved inwards.
        var hint = ManagerUtility.WindowManager.OpenWindow<WindowChestHint>(new() { ["sid"] = Sid.BrassChest, ["position"] = new Vector3(1900, 1060, 0) })!;
        game.Pass(0.5f);
        var bubble = game.Visible<Bubble>().Single().RectNode.WorldRect;
        Assert.True(bubble is { X: > 0, XMax: < 1920, Y: > 0, YMax: < 1060 }, $"{bubble}");

        // A press on the bubble itself leaves it open, and only the one beside it closes it.
        game.Tap(bubble.Center);
        Assert.True(hint.IsActiveAndEnabled);
        game.Tap(new Vector2(600, 400));
        Assert.False(hint.IsActiveAndEnabled);
    });

    /// <summary>
    /// The same two rewards for each kind of chest, orens before the Tank, which is the order the
    /// automatic test expects in the grid.
    /// </summary>
    private static ChestReward Chest(int sid) => new(sid, new Dictionary<int, int> { [Orens] = 40, [Tank] = 1 });
}
