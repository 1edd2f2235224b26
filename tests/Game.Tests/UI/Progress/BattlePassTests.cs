/*
 * Follows the battle pass through claims, the ticket, bought points, endless chests and the change
 * of season. The tests grant points or gold, act through the widgets, and compare the badge, the
 * cells and the stored account. Several run over two or three launches, where the stored account
 * and the local settings have to carry the state on. Others let client and server disagree, or the
 * server fail, and check that nothing is shown as gained and that the player can try again.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.Tests.UI.Home;
using GaleFront.Game.UI.Progress.Pass;
using GaleFront.Game.UI.Progress.Pass.Cells;
using GaleFront.Game.UI.Progress.Pass.Purchases;
using static GaleFront.Game.Data.Progress.BattlePassRewardType;
using static GaleFront.Harness.PassSteps;

namespace GaleFront.Game.Tests.UI.Progress;

public sealed class BattlePassTests
{
    /// <summary>
    /// Read anew at every use, so after a change of season it is the new pass and not the one a
    /// test began with.
    /// </summary>
    private static DataBattlePass Season => DataUtility.BattlePasses.CurrentPass!;

    private static int Badge => MainWindow.Instance!.battlePassButton.Notifications;

    private static LocalGameSettingsData Shown => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    [Fact]
    public Task The_badge_counts_what_can_be_taken_through_takes_state_replies_and_the_ticket() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // Empties the fourth level, as the list counts from 0. With points for four levels the
        // badge then shows 3, because a level without a reward offers nothing to take.
        Season.passLevels[3].Init(JObject.Parse("{}"), 3);
        game.Grant((Sid.PassPoints, Season.GetPointsForLevel(4)), (Sid.Gold, 400));
        Assert.Equal(3, Badge);

        game.OpenPass();
        var spy = new AnalyticsSpy();
        Assert.True(game.IsShown("HandPointer/SpriteObject"));
        game.TakePassReward(1, Common);
        Assert.False(game.IsShown("HandPointer/SpriteObject"));
        // A fresh state from the server must not bring back the reward just taken.
        game.ReloadState();
        Assert.Equal((2, true), (Badge, game.PassCell(1, Common).IsTaken));

        // These levels are not reached yet, so a tap tells what the chest is instead of taking it.
        foreach (var level in new[] { 6, 15 })
        {
            game.TapPassCell(level, Common);
            Assert.Contains("Steel Chest", game.Texts());
        }

        // Without the ticket an elite cell leads to the purchase window. Closing that window must
        // leave the locks on.
        game.TapPassCell(1, Elite);
        game.Tap("WindowBuyBattlePass/CloseButton");
        Assert.All(game.Visible<PremiumReward>(), cell => Assert.True(cell.ShowsLock));

        game.BuyTicket();
        // Two common rewards are left, and the ticket adds the elite rewards of the three levels
        // that have any: 2 + 3 = 5.
        Assert.Equal((5, false), (Badge, game.IsShown(UnlockButton)));
        game.TakePassReward(1, Elite);
        Assert.Equal(4, Badge);
        // The purchase has to be reported between the two takes. The filter drops events that have
        // nothing to do with the pass.
        Assert.Equal(
            [AnalyticsEventType.CommonBattlePassRewardTaken, AnalyticsEventType.InAppPurchase, AnalyticsEventType.PremiumBattlePassRewardTaken],
            spy.Events.Where(kind => $"{kind}" is "InAppPurchase" || $"{kind}".Contains("BattlePass")));
    }, relaunched =>
    {
        relaunched.WatchPass();
        // After a relaunch the elite cells of all levels show without a lock, while just the one
        // that was taken counts as taken.
        Assert.Equal(Season.passLevels.Count, relaunched.Visible<PremiumReward>().Count(cell => !cell.ShowsLock));
        Assert.Equal((true, false), (relaunched.PassCell(1, Elite).IsTaken, relaunched.PassCell(2, Elite).IsTaken));
    });

    [Fact]
    public Task The_hand_does_not_point_at_a_reward_that_is_not_earned_yet() => TestGame.Run(game =>
    {
        game.WaitForHome();
        // One point below the first level, the closest a player can come without earning its
        // reward.
        game.Grant((Sid.PassPoints, Season.GetPointsForLevel(1) - 1));

        game.OpenPass();

        Assert.False(game.IsShown("HandPointer/SpriteObject"));
    });

    [Fact]
    public Task A_refusal_or_a_lack_of_gold_celebrates_nothing_and_leaves_every_button_alive() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.OpenPass();
        game.TapAndRest(UnlockButton);
        game.TapAndRest(BuyTicketButton);
        // Lack of gold is noticed by the client, which answers with a simple window. Back closes
        // that one first, and the ticket window beneath must still work.
        Assert.True(ManagerUtility.WindowManager.IsWindowOpen<WindowSimple>());
        game.PressBack();
        Assert.True(game.Find(BuyTicketButton).Require<Button>().Interactable);
        game.PressBack();

        // The server has less than the client believes.
        game.Grant((Sid.Gold, 400), (Sid.PassPoints, 20));
        game.WatchPass();
        // The account is charged without telling the game, so the client goes on showing gold and
        // points that the server no longer has, and its requests are refused.
        game.ChangeAccount(account => account.Pay(Sid.Gold, 500), tellGame: false);
        game.ChangeAccount(account => account.Pay(Sid.PassPoints, 20), tellGame: false);

        game.TapAndRest(UnlockButton);
        game.TapAndRest(BuyTicketButton);
        // After the refusal the button can be pressed again and nothing says that the ticket is
        // bought.
        Assert.Equal((true, false), (game.Find(BuyTicketButton).Require<Button>().Interactable, game.IsShown("BougthHolder")));
        game.PressBack();

        game.TapPassCell(1, Common);
        // The refused claim must not mark the cell as taken, and the cell must accept another tap.
        Assert.Equal((false, true), (game.PassCell(1, Common).IsTaken, game.PassCell(1, Common).Require<Button>().Interactable));

        game.TapAndRest("OpenBuyWindowButton");
        game.Tap("PlusUnitButton");
        game.TapAndRest("BuyProgressButton");
        Assert.True(game.Find("BuyProgressButton").Require<Button>().Interactable);
    });

    [Fact]
    public Task Points_are_picked_by_level_or_singly_never_below_those_owned_and_bought_for_gold() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.Grant((Sid.PassPoints, 25));
        game.OpenPass();
        game.TapAndRest("OpenBuyWindowButton");
        (string Button, string ToBuy, string Level)[] steps =
        [
            ("PlusLevelButton", "25", "2"), ("PlusLevelButton", "65", "3"), ("MinusUnitButton", "64", "2"), ("MinusLevelButton", "0", "1"),
            ("MinusUnitButton", "0", "1"), ("PlusLevelButton", "25", "2"), ("PlusUnitButton", "26", "2"),
        ];
        foreach (var (button, toBuy, level) in steps)
        {
            game.Tap(button);
            Assert.Equal((toBuy, level), (Text("ProgressToBuyText"), Text("NewLevelAfterBuyText")));
        }

        game.TapAndRest("BuyProgressButton");
        // The 26 points picked last join the 25 owned, which makes 51. Two levels are reached and
        // neither reward is taken, hence the badge.
        Assert.Equal(("Level 2", "51/1600", 2), (Text("BattlePassProgressInfo/LevelText"), Text("CommonProgressText"), Badge));
        Assert.Equal((74, 51), (game.StoredPlayer().Stock[Sid.Gold], game.StoredPlayer().Stock[Sid.PassPoints]));

        string Text(string label) => game.Find(label).Require<Label>().Text;
    });

    [Fact]
    public Task The_bar_grows_from_what_it_last_showed_and_a_new_season_starts_it_over() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.Grant((Sid.PassPoints, Season.GetPointsForLevel(12)));
        var bar = game.OpenPass().InitialBPAnimation;
        Assert.Equal(game.Find("Level12").Require<LevelRewardItem>().Middle, bar.FillWidth);
        // The level remembered as shown is still 0 here, so the next opening has the bar grow from
        // the start.
        Assert.Equal(0, Shown.previousBPLevel);

        game.TapAndRest("MapButton");
        game.Tap("PassButton");
        game.Pass(1);
        // A second after opening the bar has started but is still short of level 11, on its way to
        // level 12.
        Assert.InRange(bar.FillWidth, 1, game.Find("Level11").Require<LevelRewardItem>().Middle);

        // Leaving in the middle of the growth stops it and remembers level 12 as shown. The next
        // opening has nothing left to grow, so no blocker covers the window.
        game.Tap("MapButton");
        Assert.Equal((12, false), (Shown.previousBPLevel, bar.IsRunning));
        game.Tap("PassButton");
        Assert.False(game.IsShown("WindowBattlePass/TapBlocker"));
    }, relaunched =>
    {
        Assert.Empty(relaunched.WaitForHome());
        // The clock moves past the end of the season before the next launch. The 20 points are
        // given without telling the running game, so the launch itself has to find them.
        relaunched.SkipTime(TimeSpan.FromDays(25));
        relaunched.ChangeAccount(account => account.Give(Sid.PassPoints, 20), tellGame: false);
    }, nextSeason =>
    {
        Assert.Contains(nameof(WindowBattlePass), nextSeason.WaitForHome());
        // The remembered level falls from 12 to 1, which shows that the old season's value was
        // replaced and not kept as a higher mark.
        Assert.Equal((1, 20), (Shown.previousBPLevel, Shown.previousBPProgress));
    });

    /// <summary>
    /// Three launches: the clock is moved before the second and moved back before the third. One
    /// case lands after the season, the other long before it.
    /// </summary>
    [Theory]
    [InlineData(25)]
    [InlineData(-400)]
    public Task A_launch_with_a_wrong_date_leaves_the_season_as_it_was(int days) => TestGame.Run(
        game =>
        {
            // The battles give the player a rating, so that Look has one to compare and not a
            // plain zero.
            game.SettleBattles(wins: 4);
            game.Grant((Sid.PassPoints, Season.GetPointsForLevel(1)), (Sid.Gold, 400));
            game.OpenPass();
            game.BuyTicket();
            game.TakePassReward(1, Common);
            game.TakePassReward(1, Elite);
            game.Notes["season"] = Look(game);
            game.SkipTime(TimeSpan.FromDays(days));
        },
        wrong =>
        {
            wrong.WaitForHome();
            wrong.OpenPass();
            // The ticket bought before is not shown as owned under the wrong date. Nothing of that
            // may be stored, or the third launch would differ.
            Assert.True(wrong.IsShown(UnlockButton));
            wrong.SkipTime(TimeSpan.FromDays(-days));
        },
        right =>
        {
            right.WaitForHome();
            right.OpenPass();
            Assert.Equal(right.Notes["season"], Look(right));
        });

    [Fact]
    public Task Endless_chests_come_one_after_the_other() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var top = Season.GetPointsForLevel(Season.passLevels.Count);
        // Enough for two endless chests and 7 points more. One chest costs 150, so the stored
        // points go from 307 above the last level to 157 and then to 7.
        game.Grant((Sid.PassTicket, 1), (Sid.PassPoints, top + 2 * Season.needForEndlessChest + 7));
        game.Tap("PassButton");
        foreach (var left in new[] { Season.needForEndlessChest + 7, 7 })
        {
            game.WaitForChest();
            // The state is loaded again while the chest is waiting to be opened, which must not
            // claim and pay for another one.
            game.ReloadState();
            Assert.Equal(top + left, game.StoredPlayer().Stock[Sid.PassPoints]);
            game.RevealChest();
            game.CollectChest();
        }

        game.WatchPass();
        Assert.Contains("7 / 150", game.Texts());
        Assert.True(game.CanTap("RulesButton"));
    });

    [Fact]
    public Task An_endless_chest_whose_claim_fails_is_claimed_again_when_the_pass_comes_up_again() => TestGame.Run(game =>
    {
        game.Tolerate("Bad gateway");
        game.WaitForHome();
        game.Grant((Sid.PassTicket, 1), (Sid.PassPoints, Season.GetPointsForLevel(Season.passLevels.Count) + Season.needForEndlessChest));
        // The server refuses within this block alone, so the first claim fails and later ones can
        // succeed.
        using (new StubbornServer("Bad gateway"))
        {
            game.OpenPass();
        }

        // Claimed at every state, it would be asked for without end.
        game.ReloadState();
        game.Pass(1);
        Assert.False(WindowChestOpen.ChestIsOpening);

        game.TapAndRest("MapButton");
        // Leaving the pass and coming back is what makes the claim go out again.
        game.Tap("PassButton");
        game.WaitForChest();
    });

    [Fact]
    public Task The_pass_waits_for_a_chest_that_the_menus_load_opened_before_it() => TestGame.Run(game =>
    {
        game.WaitForHome();
        game.Grant((Sid.PassPoints, 20));
        game.Fight();
        game.DecideBattle(won: false);
        // Handed over while the battle scene is still loaded, so the chest opens when the menu
        // comes up, at the moment the pass has new points to show.
        ManagerUtility.User.Chests.ParseAndOpenChest(Sid.WoodenChest, ChestReceiveSource.BattleChest, JObject.Parse("""{ "544": 50 }"""));
        game.ReturnToMenu();
        game.RevealChest();
        game.CollectChest();
        // The pass must come up once the chest is collected, and as the one window on the way
        // home.
        Assert.Equal([nameof(WindowBattlePass)], game.WaitForHome());
    });

    [Fact]
    public Task A_lockers_button_leads_to_the_pass_once_the_locks_are_off_and_space_tears_a_ticket_without_buying_it() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var windows = ManagerUtility.WindowManager;
        Kit.Canvas(Canvases.WindowsOrder, Kit.Button("", ButtonStyle.Good).Named("Locked").With(new BattlePassButtonLocker())).Spawn();
        game.TapAndRest("Locked");
        Assert.False(windows.IsWindowOpen<WindowBattlePass>());

        // The same button did nothing while the flag was on, so the flag alone makes the
        // difference.
        MainWindow.Instance!.IsLockerEnabled = false;
        game.TapAndRest("Locked");
        game.TapAndRest(UnlockButton);
        game.PressKey(Key.Space);
        // Space sends the player back from the ticket window to the pass. The unlock button is
        // still there, so no ticket was bought.
        game.WaitUntil("the ticket to fly off", () => windows.currentOpenedWindow is WindowBattlePass);
        Assert.True(game.IsShown(UnlockButton));
    });

    [Fact]
    public Task The_ticket_lists_gold_orens_and_then_chests_by_price_without_cards() => TestGame.Run(game =>
    {
        var pass = new DataBattlePass { seasonID = Season.seasonID, ticket = Sid.PassTicket };
        // The ticket window sums rewards over the levels: 576 occurs twice with 1 and is listed as
        // x2. The entry with the key 20 is left out, and the level without rewards does no harm.
        pass.Init(JObject.Parse("""
            { "levels": [{ "eliteReward": { "576": 1, "20": 9, "544": 1000 } }, {}, { "eliteReward": { "577": 2, "2": 100, "576": 1 } }] }
            """));
        game.WaitForHome();
        WindowBuyBattlePass.Open(pass, null, () => { });
        ErrorWatch.Expect("BattlePass icon");

        Assert.Equal([(2, "x100"), (544, "x1000"), (577, "x2"), (576, "x2")], game.Visible<ItemIconText>().Select(entry => (entry.Sid, entry.rewardValueText!.Text)));
        Assert.Contains("32%", game.Texts());
    });

    /// <summary>What the pass shows of the player's season, and their rating in it.</summary>
    private static string Look(TestGame game) => string.Join(
        ' ',
        game.Find("CommonProgressText").Require<Label>().Text,
        game.IsShown(UnlockButton),
        game.PassCell(1, Common).IsTaken,
        game.PassCell(1, Elite).IsTaken,
        ManagerUtility.User.UserInfoData.statistic.currentSeason.battle.rating);
}
