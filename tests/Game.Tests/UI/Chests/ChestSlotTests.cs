/*
 * Follows stored chests through the slots of the home screen, the panel that opens from a slot,
 * the result of a battle and the daily chest. GiveChests fills the slots from the first on,
 * StartChest begins a countdown, and UseChestPanel opens a slot's panel and presses one of its
 * buttons. JumpAhead moves the server's clock and then lets 1.1 seconds pass in the game, so the
 * sums below include that time. Tests of refusals and lost replies make the server and the game
 * disagree on purpose, then check that nothing is lost or opened by mistake.
 */
using GaleFront.Game.Tests.Net;
using static GaleFront.Harness.ChestFlow;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.UI.Chests;

public sealed class ChestSlotTests
{
    /// <summary>
    /// The visible part of the panel, used both to tell whether it is open and to measure its
    /// place.
    /// </summary>
    private const string Panel = "WindowChestInfo/MainHolder";

    [Fact]
    public Task A_slot_and_its_panel_follow_the_countdown_from_a_price_through_free_to_open() => TestGame.Run(game =>
    {
        game.GiveChests(MarshalsChest, BrassChest);
        Assert.Equal(["Unlock", "x6", "1h 0m"], game.TextsOf("ChestSlot0"));
        Assert.Equal(["Empty slot"], game.TextsOf("ChestSlot2"));
        game.StartChest(0);

        // With slot 0 counting down, the other chest isn't started, so its button offers to open
        // it now and not to speed it up.
        game.TapAndRest("ChestSlot1");
        Assert.Equal(["Open now", "x3"], game.TextsOf("SpeedUpButton"));
        game.TapAndRest("ChestSlot0");
        // Leaves at most 309 seconds of the hour, which still costs 1 gold. Ten seconds later
        // fewer than 300 are left, and both the slot and the panel must say it is free.
        game.JumpAhead(3600 - 310);
        Assert.Contains("x1", game.TextsOf("ChestSlot0"));
        Assert.Equal(["Speed up", "x1"], game.TextsOf("SpeedUpButton"));

        game.Pass(10);
        Assert.Contains("FREE", game.TextsOf("ChestSlot0"));
        Assert.Equal(["Speed up", "FREE"], game.TextsOf("SpeedUpButton"));

        // Takes the rest to below ten seconds, so the next ten end the countdown while the panel
        // is open.
        game.JumpAhead(290);
        game.Pass(10);
        Assert.Equal(["Open!"], game.TextsOf("ChestSlot0"));
        game.Tap("WindowChestInfo/TakeButton");
        game.WaitForChest();
        Assert.Equal(BrassChest, Assert.Single(game.StoredPlayer().Chests).Sid);
    });

    [Fact]
    public Task A_won_chest_falls_into_its_slot_once() => TestGame.Run(
        game =>
        {
            game.WinBattle();
            Assert.False(game.IsShown("ChestSlot0/ChestIcon"));
            // The fall is seen in the middle, one second in, when the icon must still be hidden.
            // It takes the place of the falling chest by the next second.
            game.Pass(1);
            Assert.True(game.IsShown("ChestSlot0/FallingChestHolder"));
            Assert.False(game.IsShown("ChestSlot0/ChestIcon"));
            game.Pass(1);
            Assert.True(game.IsShown("ChestSlot0/ChestIcon"));
        },
        game =>
        {
            // In the first run the chest was still falling after a whole second, so a repeated
            // fall would show here. The icon must be there instead.
            game.Pass(0.5f);
            Assert.False(game.IsShown("ChestSlot0/FallingChestHolder"));
            Assert.True(game.IsShown("ChestSlot0/ChestIcon"));
        });

    [Fact]
    public Task The_panel_toggles_and_stays_on_a_small_screen() => TestGame.Run(game =>
    {
        Screen.Resize(1280, 720);
        game.GiveChests(BrassChest);
        game.TapAndRest("ChestSlot0");
        Assert.Contains("x32", game.TextsOf(Panel));
        game.TapAndRest("ChestSlot0");
        Assert.False(game.IsShown(Panel));
        game.TapAndRest("ChestSlot0");
        game.Tap(new Vector2(900, 600));
        Assert.False(game.IsShown(Panel));

        // The second corner lies outside the 1280 by 720 screen, so the panel can't simply open at
        // the click and has to be kept within the edges.
        foreach (var corner in (Vector3[])[new(10, 10, 0), new(1910, 1070, 0)])
        {
            // The id belongs to no stored chest, so there is nothing to start and the button stays
            // hidden.
            MainWindow.Instance!.OpenChestInfo(new() { ["chestId"] = $"noChestId{corner}", ["sid"] = BrassChest, ["clickPosition"] = corner });
            game.Pass(0.5f);
            var place = game.Find(Panel).WorldRect;
            Assert.True(place is { X: >= 0, Y: >= 0, XMax: <= 1280, YMax: <= 720 }, $"{place}");
            Assert.False(game.IsShown("WindowChestInfo/StartButton"));
        }
    });

    [Fact]
    public Task A_refused_speed_up_changes_nothing_and_takes_no_later_chest() => TestGame.Run(game =>
    {
        game.GiveChests(BrassChest);
        game.StartChest(0);

        // The gold goes behind the game's back, so that it is the server that refuses.
        game.ChangeAccount(account => account.Pay(Gold, account.Count(Gold)), tellGame: false);
        game.UseChestPanel(0, "SpeedUpButton");
        game.Pass(1);
        // The countdown ends and another chest arrives. If the refused request were remembered,
        // one of them would now open by itself.
        game.JumpAhead(3600);
        game.GiveChests(WoodenChest);
        game.Pass(1);
        Assert.False(WindowChestOpen.ChestIsOpening);
        Assert.Equal(2, game.StoredPlayer().Chests.Count);
    });

    [Fact]
    public Task One_tap_on_any_chest_puts_all_right_after_a_lost_reply() => TestGame.Run(game =>
    {
        game.GiveChests(BrassChest, BrassChest);
        // The server has started this chest but the game doesn't know it, so the tap on the other
        // chest meets a server that is already busy. Slot 0 must then show the running countdown.
        game.LoseReply(new CardsBoxOpenResponce(game.Slot(0).chestInfo!.UniqID));
        game.UseChestPanel(1, "StartButton");
        game.WaitUntil("the countdown", () => game.Slot(0).chestInfo is { State: ChestStates.OpenProgress });

        // This time the lost reply is about the chest that is tapped next: it is already gone on
        // the server, and the slot has to empty itself.
        game.LoseReply(new CardsBoxOpenFullResponce(game.Slot(1).chestInfo!.UniqID));
        game.UseChestPanel(1, "SpeedUpButton");
        game.WaitUntil("the empty slot", () => game.Slot(1).chestInfo == null);
        Assert.False(game.IsShown(Panel));
    });

    [Fact]
    public Task Too_little_gold_brings_the_offer_of_more_and_sends_nothing() => TestGame.Run(game =>
    {
        game.GiveChests(BrassChest);
        game.StartChest(0);
        // Leaves 2 gold for a price of 3. Here the game is told, so it must notice the shortage
        // itself and offer more gold without asking the server.
        game.ChangeAccount(account => account.Pay(Gold, account.Count(Gold) - 2));
        game.UseChestPanel(0, "SpeedUpButton");
        game.Pass(1);
        Assert.True(game.IsShown("WindowSimple"));
        Assert.False(game.IsShown(Panel));
        Assert.Equal(2, game.StoredPlayer().Stock[Gold]);
    });

    [Fact]
    public Task A_chest_without_a_slot_is_bought_open_from_the_result_and_shown_at_home() => TestGame.Run(game =>
    {
        // Four chests fill the slots, so the one from the battle has to be kept apart as the
        // overflow chest.
        game.GiveChests(BrassChest, BrassChest, BrassChest, BrassChest);
        game.Fight();
        game.DecideBattle(won: true);
        game.Pass(3);
        game.TapAndRest("OpenChestButton");
        game.Tolerate("Bad gateway");
        // Requests fail only inside this block, and the error is tolerated beforehand. The
        // purchase must still be possible afterwards, so the same two taps follow again.
        using (new StubbornServer("Bad gateway"))
        {
            game.Tap("WindowBattleEnd/SpeedUpButton");
            game.Pass(1);
        }

        game.TapAndRest("OpenChestButton");
        game.Tap("WindowBattleEnd/SpeedUpButton");
        game.WaitForMenu();
        Assert.NotEmpty(game.RevealChest());
        game.CollectChest();
        game.WaitForHome();
        Assert.Null(game.StoredPlayer().OverflowChest);
    });

    [Fact]
    public Task The_fifth_win_readies_the_daily_chest_and_the_next_comes_tomorrow() => TestGame.Run(game =>
    {
        // Three wins are set and two are fought: the fourth only adds a point, and the fifth makes
        // the chest ready to open with a tap.
        game.ChangeAccount(account => account.Player.DailyChest.Wins = 3);
        game.WinBattle();
        Assert.Equal(4, Points());
        game.TapAndRest("DailyChest");
        Assert.Contains("x20", game.TextsOf(Panel));
        Assert.False(game.IsShown("WindowChestInfo/StartButton"));
        game.TapAndRest("DailyChest");

        game.WinBattle();
        game.TapWhenReady("DailyChest");
        game.RevealChest();
        game.CollectChest();
        Assert.Equal(0, Points());
        Assert.True(game.IsShown("DailyChest/TimerHolder"));

        // Stops three seconds before the next daily chest begins. The 1.1 seconds within JumpAhead
        // and the five after it carry the game across that moment.
        game.JumpAhead((int)(game.StoredPlayer().DailyChest.From - ManagerUtility.unixTime.GetServerTime()) - 3);
        game.Pass(5);
        Assert.True(game.IsShown("DailyChest/GainWinsText"));

        int Points() => game.Visible<Image>().Count(image => image.Node.Name == "WinPoint");
    });
}
