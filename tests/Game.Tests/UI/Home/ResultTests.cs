using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Account.Analytics;
using GaleFront.Game.UI.Framework.Results;
using GaleFront.Game.UI.Store;

namespace GaleFront.Game.Tests.UI.Home;

public sealed class ResultTests
{
    [Fact]
    public Task Rewards_come_up_one_by_one_and_odd_entries_are_passed_over() => TestGame.Run(game =>
    {
        var window = Open(game, result: 1);
        window.ShowReward(Reply(game, """ "sbonus":{"544":"1500","x":1,"0":5,"2":3},"globalRating":12,"seasonRating":0 """));

        game.Pass(1);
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
        Scenes.Loaded += (_, _) => loads++;
        window.ShowReward(Reply(game, """ "globalRating":-9 """));

        game.Pass(1);
        game.Tap(BattleFlow.ReturnButton);
        game.Pass(2);
        game.PressBack();
        Assert.Contains("Defeat", game.Texts());
        Assert.Single(game.Visible<BattleRewardItem>());
        Assert.Equal(["-9"], Amounts(game));

        window.FinishBattle();
        window.FinishBattle();
        game.WaitForHome();
        Assert.Equal(1, loads);
    });

    [Fact]
    public Task A_chest_without_a_free_slot_says_so() => TestGame.Run(game =>
    {
        var window = Open(game, result: 1);
        var analytics = new AnalyticsSpy();
        window.ShowReward(Reply(game, """ "overflowRatingChest":true """));
        game.Pass(2);

        Assert.Equal((true, false), (game.IsShown("NotEnoughSpaceHolder"), game.IsShown("ChestAddedHolder")));
        Assert.Equal([AnalyticsEventType.NoRoomForChest], analytics.Events);
    });

    private static WindowBattleEnd Open(TestGame game, int result)
    {
        game.StartBattle(SmallMap.Open());
        return ManagerUtility.WindowManager.OpenWindow<WindowBattleEnd>(new() { ["result"] = result })!;
    }

    /// <summary>A reply with a real chest, and these members beside it.</summary>
    private static JObject Reply(TestGame game, string members)
    {
        game.Arrange(account => account.AddChest(account.Rules.House.FirstChests[^1]));
        game.FetchState();
        var chest = Wire.User.Chests.AllRatingChests.Last();
        return JObject.Parse($$"""{"data":{"chest":{"Sid":{{chest.Sid}},"UniqID":"{{chest.UniqID}}"},{{members}} } }""");
    }

    private static string[] Amounts(TestGame game) => [.. game.Visible<Label>().Where(label => label.Node.Name == "AmountText").Select(label => label.Text)];
}
