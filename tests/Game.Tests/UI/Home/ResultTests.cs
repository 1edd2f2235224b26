/*
 * Drives the window that ends a battle, from its rewards to the way out of it. Three tests open it
 * through Open, which starts a battle on a small map and passes the outcome by hand, and feed it a
 * server reply built by Reply. The chest test instead fights and wins a battle, so that its reward
 * comes by the ordinary path. Time moves when a test passes it, which lets the tests look at the
 * window halfway through its animations.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.Tests.UI.Home;

public sealed class ResultTests
{
    [Fact]
    public Task Rewards_come_up_one_by_one_and_odd_entries_are_passed_over() => TestGame.Run(game =>
    {
        var window = Open(game, result: 1);
        // The reply mixes good and odd entries: a count written as a string is accepted, while the
        // key that is no number and the key 0 are dropped. A rating change of zero still gets its
        // own entry.
        window.ShowReward(Reply(game, """ "sbonus":{"544":"1500","x":1,"0":5,"2":3},"globalRating":12,"seasonRating":0 """));

        game.Pass(1);
        // Nothing shows after the first second, then one more item every half second up to five:
        // the chest, two bonus entries and two ratings. Amounts below finds four texts, as the
        // chest has no amount.
        foreach (var shown in Enumerable.Range(0, 6))
        {
            Assert.Equal(shown, game.Visible<BattleRewardItem>().Count);
            game.Pass(0.5f);
        }

        Assert.Equal(["+1.5K", "+3", "+12", "0"], Amounts(game));
    });

    [Fact]
    public Task A_defeat_shows_no_chest_and_is_left_once_by_its_button_alone() => TestGame.Run(game =>
    {
        var window = Open(game, result: 0);
        var loads = 0;
        // Counting starts after Open, so the load of the battle scene is left out and the one load
        // expected at the end is the way home.
        Scenes.Loaded += (_, _) => loads++;
        window.ShowReward(Reply(game, """ "globalRating":-9 """));

        game.Pass(1);
        game.Tap(BattleFlow.ReturnButton);
        game.Pass(2);
        game.PressBack();
        // The reply does hold a chest, yet a defeat shows the rating entry alone. Neither the tap
        // after one second nor the Back key has closed the window by now.
        Assert.Contains("Defeat", game.Texts());
        Assert.Single(game.Visible<BattleRewardItem>());
        Assert.Equal(["-9"], Amounts(game));

        // The second call must not load the menu again, which the count of one load checks.
        window.FinishBattle();
        window.FinishBattle();
        game.WaitForHome();
        Assert.Equal(1, loads);
    });

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public Task The_won_chest_opens_at_once_for_gold_with_or_without_a_free_slot(int held) => TestGame.Run(game =>
    {
        // Sets the number of past wins to the position of the steel chest in the list of first
        // chests, so that the coming victory pays that chest.
        game.ChangeAccount(account => account.Player.Lifetime.Wins = account.Rules.House.FirstChests.ToList().IndexOf(Sid.SteelChest));
        game.GiveChests([.. Enumerable.Repeat(Sid.WoodenChest, held)]);
        var gold = Wire.Stock.GetItemCount(MaterialType.Gold);
        var analytics = new AnalyticsSpy();
        game.Fight();
        game.DecideBattle(won: true);
        game.Pass(3);
        var full = held > 0;
        Assert.Equal((full, !full, full), (game.IsShown("NotEnoughSpaceHolder"), game.IsShown("ChestAddedHolder"), analytics.Events.Contains(AnalyticsEventType.NoRoomForChest)));

        game.Tap("OpenChestButton");
        game.Pass(0.5f);
        game.Tap("WindowChestInfo/SpeedUpButton");
        game.WaitUntil("the chest to open in the menu", () => ManagerUtility.MenuLoaded && game.IsShown("WindowChestOpen"));

        // The won chest was opened straight away, so the number of chests is what it was before
        // the fight: 0 or 4.
        Assert.Equal(held, Wire.User.Chests.AllRatingChests.Count);
        Assert.True(Wire.Stock.GetItemCount(MaterialType.Gold) < gold);
    });

    [Fact]
    public Task Short_of_gold_the_way_to_the_store_leaves_the_battle_and_is_forgotten_afterwards() => TestGame.Run(game =>
    {
        // Pays out the whole gold balance, so that the speed-up has to offer the store instead.
        game.ChangeAccount(account => account.Pay(StockManager.GOLD, account.Count(StockManager.GOLD)));
        var window = Open(game, result: 1);
        window.ShowReward(Reply(game, """ "globalRating":1 """));
        game.Pass(3);
        game.TapAndRest("OpenChestButton");
        game.TapAndRest("WindowBattleEnd/SpeedUpButton");
        Assert.Equal(LoadedSceneType.Battle, ManagerUtility.loadedScene);

        game.Tap("WindowSimple/OkButton");
        game.WaitUntil("the store", () => game.CanTap("GoldTabButton"));
        Assert.True(MainWindow.Instance!.storeButton.IsLit);
        // Subscribed after the trip to the menu, which itself loads a scene. A second gold offer,
        // confirmed in the menu, must not repeat that trip.
        Scenes.Loaded += (_, _) => Assert.Fail("The menu was loaded again.");
        WindowBuySimple.Create(StockManager.GOLD, 1);
        game.Pass(0.5f);
        game.Tap("WindowSimple/OkButton");
        game.Pass(1);
    });

    private static WindowBattleEnd Open(TestGame game, int result)
    {
        game.StartBattle(SmallMap.Open());
        return ManagerUtility.WindowManager.OpenWindow<WindowBattleEnd>(new() { ["result"] = result })!;
    }

    /// <summary>A reply with a real chest, and these members beside it.</summary>
    private static JObject Reply(TestGame game, string members)
    {
        // The chest goes into the account first, so that the reply names one the player owns, with
        // its own UniqID.
        game.GiveChests(Sid.SteelChest);
        var chest = Wire.User.Chests.AllRatingChests.Last();
        var record = new JObject { ["Sid"] = chest.Sid, ["UniqID"] = chest.UniqID, ["Info"] = JObject.FromObject(chest.Info) };
        // The members are spliced in as raw JSON, so they come without outer braces. The spaces
        // between the last braces keep them apart from the closing braces of the interpolation.
        return JObject.Parse($$"""{"data":{"chest":{{record}},{{members}} } }""");
    }

    private static string[] Amounts(TestGame game) => [.. game.Visible<Label>().Where(label => label.Node.Name == "AmountText").Select(label => label.Text)];
}
