/*
 * Checks that the report of a battle reaches the server and is paid for once, whatever gets in its
 * way: a lost request or reply, a long freeze, a restart, a refused token or a change of account.
 * The Outbox holds a report until it is delivered and sends it again by itself. Most tests spoil
 * the delivery, let time pass with the real server back, and end in AssertPaidOnce, which compares
 * the stored account with the client. Where Run gets AssertPaidOnce as its second script, it
 * checks the game after a restart.
 */
using GaleFront.Platform.Storage;

namespace GaleFront.Game.Tests.Net;

public sealed class OutboxTests
{
    private const string Garbage = "Bad gateway";

    [Fact]
    public Task A_report_that_is_lost_is_sent_again_and_its_rewards_come_up() => TestGame.Run(game =>
    {
        game.Fight();
        using (LoseRequests(game))
        {
            game.DecideBattle(won: true);
            game.Pass(1);
        }

        Assert.Equal(0, game.StoredPlayer().Lifetime.Wins);
        game.WaitUntil("the rewards", () => game.Visible<BattleRewardItem>().Any());
        AssertPaidOnce(game);
    });

    [Fact]
    public Task A_freeze_between_a_win_and_its_window_keeps_no_reward_from_it() => TestGame.Run(game =>
    {
        var battle = game.Fight();
        battle.EndBattle(battle.PlayerFraction, false);
        game.Step();
        // One step of ten seconds, in place of many short ones, plays the freeze.
        App.Step(10);

        game.WaitForResult();
        game.WaitUntil("the rewards", () => game.Visible<BattleRewardItem>().Any());
        AssertPaidOnce(game);
    });

    [Fact]
    public Task A_win_outlives_quitting_before_its_window_and_the_token_is_not_stored_with_it() => TestGame.Run(game =>
    {
        var battle = game.Fight();
        battle.EndBattle(battle.PlayerFraction, false);
        game.Step();

        // Read from disk while the server still counts no win, so the win after the restart can
        // only come from this stored report.
        var stored = File.ReadAllText(DataFolder.PathOf("preferences.json"));
        Assert.Contains("BattleEnd", stored);
        Assert.DoesNotContain(ServerBridge.CRC!, stored);
        Assert.Equal(0, game.StoredPlayer().Lifetime.Wins);
    }, AssertPaidOnce);

    [Fact]
    public Task No_battle_starts_before_the_last_one_is_reported() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var report = WonBattle(game);
        using (var server = LoseRequests(game))
        {
            Outbox.Send("battle", report);
            game.WaitForHome();
            game.Tap(BattleFlow.FightButton);
            game.Pass(1);
            // The tap on the fight button led to another try of the report and to no BattleStart:
            // a new battle has to wait until the last one is delivered.
            Assert.Equal(["BattleEnd", "BattleEnd"], server.Requests.Select(request => (string?)request["act"]));
        }

        game.Fight();
        AssertPaidOnce(game);
    });

    [Fact]
    public Task A_report_whose_reply_was_lost_pays_once_and_the_state_catches_up() => TestGame.Run(game =>
    {
        var report = WonBattle(game);
        // The server has now counted the win, though the client hasn't heard of it. The Outbox
        // sends the same report again below, and the server may not pay for it twice.
        game.LoseReply(report);
        using (LoseRequests(game))
        {
            Outbox.Send("battle", report);
            game.Pass(1);
        }

        game.WaitUntil("the state", () => Wire.User.Chests.AllRatingChests.Any());
        AssertPaidOnce(game);
    });

    [Fact]
    public Task A_report_waits_out_a_refused_token_and_another_players_session() => TestGame.Run(game =>
    {
        var report = WonBattle(game);
        ServerBridge.CRC = "expired";
        Outbox.Send("battle", report);
        game.Pass(1);
        Assert.False(Outbox.IsEmpty);

        (ServerBridge.UID, ServerBridge.CRC) = game.Server.Accounts.SignIn("another device");
        // Emptiness is judged for the account signed in: the first player's report is still kept,
        // but it doesn't count for this one.
        Assert.True(Outbox.IsEmpty);
        // Gives the Outbox time to send the report under the wrong account, which the check after
        // the restart would show as a missing win.
        game.Pass(10);
    }, AssertPaidOnce);

    private static StubbornServer LoseRequests(TestGame game)
    {
        game.Tolerate(Garbage);
        return new StubbornServer(Garbage);
    }

    private static BattleEndResponse WonBattle(TestGame game)
    {
        var battle = new LoadingInfo();
        game.Send(new BattleStartResponse("", id => battle.battleID = id));
        return new BattleEndResponse(BattleCore.BATTLE_WIN, battle, 90, "");
    }

    private static void AssertPaidOnce(TestGame game)
    {
        var player = game.StoredPlayer();
        Assert.True(Outbox.IsEmpty);
        Assert.Equal(1, player.Lifetime.Wins);
        // Fails on a missing chest as well as on a second one.
        Assert.Single(Wire.User.Chests.AllRatingChests);
        Assert.Equal(player.Stock[Sid.Orens], Wire.Stock.GetItemCount(Sid.Orens));
    }
}
