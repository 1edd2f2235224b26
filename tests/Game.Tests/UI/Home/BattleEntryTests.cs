/*
 * Checks the ways from the fight button into a battle: straight to a bot for the first fights, or
 * through a search for an opponent that may find nobody, be cancelled or fail. HaveWins sets the
 * number of wins that decides between the two ways, and Search brings the game to a connected
 * search with a scripted room service. Tests then look at the prepared battle, the analytics
 * events, and whether the fight button can be used again after a failure.
 */
using GaleFront.Game.Tests.Net;
using GaleFront.Game.UI.Home;
using GaleFront.Platform.Rooms;
using static GaleFront.Game.Services.Analytics.AnalyticsEventType;

namespace GaleFront.Game.Tests.UI.Home;

public sealed class BattleEntryTests
{
    /// <summary>
    /// The window's name is part of the path because WindowBattlePreparation has a CancelButton
    /// too.
    /// </summary>
    private const string CancelButton = "WindowWait/CancelButton";

    private static int FirstFights => DataUtility.Options.botFightsAfterTutorial;

    /// <summary>
    /// The gain rises evenly from the start value of 0.5 to 1: three wins of four give 0.5 + 0.5 *
    /// 3 / 4 = 0.875. With no first fights at all it is 1, so there is no division by zero.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 0.5f)]
    [InlineData(3, 4, 0.875f)]
    [InlineData(4, 4, 1)]
    [InlineData(0, 0, 1)]
    public void The_bot_gains_more_energy_with_each_first_win(int wins, int firstFights, float gain) =>
        Assert.Equal(gain, BattleEntryWindow.BotEnergyGain(wins, firstFights, 0.5f));

    [Fact]
    public Task The_least_played_maps_are_chosen() => TestGame.Run(game =>
    {
        LocalPlayerDataManager.Instance.LocalSessionData.mapsRolls = new() { [1] = 2, [2] = 1, [3] = 1 };

        // Map 4 has no entry and so counts as not yet played, which beats the single roll of map
        // 2. In the second pool maps 2 and 3 tie.
        Assert.Equal([4], Choices(1, 2, 4));
        Assert.Equal([2, 3], Choices(1, 2, 3));

        // Ties are broken at random, so 40 draws are made to bring out the tied maps practically
        // for certain.
        static int[] Choices(params int[] pool) => [.. Enumerable.Range(0, 40).Select(_ => WindowBattle.GetRarestMap(pool)).Distinct().Order()];
    });

    [Fact]
    public Task The_last_of_the_first_fights_is_against_a_bot_that_heeds_the_losing_streak() => TestGame.Run(game =>
    {
        // One win short of the limit is still a first fight, so the battle starts without a search
        // and no StartedMatchmaking is heard.
        HaveWins(game, FirstFights - 1);
        LocalPlayerDataManager.Instance.LocalSessionData.LosesRatingInRow = 3;
        var analytics = new AnalyticsSpy();
        game.PressFight();

        Assert.Equal((BattleType.Rating, 6), (BattleCore.battleInfo!.battleType, BattleCore.battleInfo.botDifficulty));
        // The gain has almost grown to 1 by this fight but must stay below it.
        Assert.InRange(BattleCore.battleInfo.botEnergyGain, 0.8f, 0.99f);
        Assert.Equal([BattleButtonPressed, FinishedMatchmaking], analytics.Events);
    });

    [Fact]
    public Task A_search_that_finds_nobody_ends_in_a_bot_at_full_strength() => TestGame.Run(game =>
    {
        LocalPlayerDataManager.Instance.LocalSessionData.LosesRatingInRow = 3;
        Search(game);
        game.WaitForScene(LoadedSceneType.Prebattle);

        // The losing streak of 3 is the same as in the test of the first fights, where it gave a
        // difficulty of 6. A bot that comes out of a search ignores it.
        Assert.Equal((0, 1), (BattleCore.battleInfo!.botDifficulty, BattleCore.battleInfo.botEnergyGain));
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public Task Cancel_and_the_back_key_both_call_the_search_off(bool byButton) => TestGame.Run(game =>
    {
        var rooms = Search(game);
        // The spy is created when the room is already connected and yet hears StartedMatchmaking,
        // so that event is sent after the connection and not on the press of the button.
        var analytics = new AnalyticsSpy();
        game.Tap(CancelButton);
        // Until the service has confirmed the connection, the cancel button has no effect and the
        // room stays connected.
        Assert.True(rooms.IsConnected);

        rooms.Deliver(Message.Create(MessageType.CONNECT, MessageType.MConnect.ConnectConfirm));
        game.Pass(0.2f);
        if (byButton)
        {
            game.Tap(CancelButton);
        }
        else
        {
            game.PressBack();
        }

        // Waits beyond the last of the search's wait times, to show that a cancelled search does
        // not end in a bot battle later on.
        game.Pass(ServerListener.Instance.waitTimes[^1] + 1);

        Assert.False(rooms.IsConnected);
        Assert.True(game.CanTap(BattleFlow.FightButton));
        Assert.Equal([StartedMatchmaking, MatchmakingCanceled], analytics.Events);
    });

    [Fact]
    public Task Without_a_room_service_the_search_closes_with_a_toast() => TestGame.Run(game =>
    {
        HaveWins(game, FirstFights);
        // HaveWins comes first so that the button leads to a search, the one way that needs the
        // service.
        ServerListener.Instance.RoomService = null;
        game.Tap(BattleFlow.FightButton);
        game.Pass(0.5f);

        Assert.Empty(game.Visible<WindowWait>());
        Assert.Equal(TextTranslate.GetTextByPath("flash:1588583760671"), SystemMessage.Instance.Text);
    });

    [Fact]
    public Task An_unanswered_start_and_a_missing_map_each_give_the_fight_button_back() => TestGame.Run(game =>
    {
        game.WaitForHome();
        var button = game.Find(BattleFlow.FightButton).Require<Button>();
        // Errors that the test provokes have to be announced before they are logged.
        ErrorWatch.Tolerate(RoundTripTests.NoAnswer);
        game.StopServer();
        game.Tap(button);
        game.Step(2);
        Assert.True(button.Interactable);

        game.StartServer();
        game.Pass(5);
        game.WaitForHome();
        // The pool is emptied after the game is back home, since the reconnection could load the
        // user's state anew.
        Wire.User.League!.GetMapsPool().Clear();
        ErrorWatch.Tolerate("can not be loaded");
        game.Tap(BattleFlow.FightButton);
        game.WaitForLog("can not be loaded");
        Assert.True(game.Find(BattleFlow.FightButton).Require<Button>().Interactable);
    });

    [Fact]
    public Task A_reply_that_names_no_battle_gives_the_fight_button_back() => TestGame.Run(new TestGameOptions { WaitForMenu = false }, game =>
    {
        using var proxy = new Core.FaultyProxy(game) { Rewrite = reply => reply.Replace("battleID", "other") };
        game.WaitForHome();
        game.Tap(BattleFlow.FightButton);
        // The missing block alone would also hold before the request is sent, so the wait asks for
        // the sent form as well.
        game.WaitUntil("the reply", () => proxy.Forms.Exists(form => form.Contains("BattleStart")) && !WindowManager.IsBlockEnabled);

        Assert.True(game.Find(BattleFlow.FightButton).Require<Button>().Interactable);
    });

    [Fact]
    public Task The_preparation_window_searches_as_it_opens_and_shows_the_chosen_deck() => TestGame.Run(game =>
    {
        HaveWins(game, FirstFights);
        var rooms = new ScriptedRooms();
        ServerListener.Instance.RoomService = rooms;
        var window = ManagerUtility.WindowManager.OpenWindow<WindowBattlePreparation>()!;
        // Nothing is tapped here: opening the window is enough to start the search.
        game.WaitUntil("the room", () => rooms.IsConnected);

        window.SetCurrentDeck(2);
        game.Pass(1);
        // Works out the expected text independently of the window: a card that is not found counts
        // as 0, and the mean has at most one decimal.
        var average = Wire.User.CardForDeck[2].Average(sid => BattleCards.Find(sid)?.scores ?? 0);
        Assert.Equal((2, FormattableString.Invariant($"{average:0.#}")), (Wire.User.CurrentSelectedDeck, game.Find("AverageEnergyText").Require<Label>().Text));

        game.Tap("WindowBattlePreparation/CancelButton");
        game.WaitForHome();
        Assert.False(rooms.IsConnected);
    });

    [Fact]
    public Task Modes_that_are_switched_off_take_no_place_in_the_strip() => TestGame.Run(game =>
    {
        ModeItem[] items = [new(), new() { isEnabledOnRelease = false }, new()];
        var strip = Kit.Widget(new GameModeController(), [.. items.Select(ModeItem.Build)]).Spawn();
        // Mode 1 is the one switched off, so the change must be refused and the event must stay
        // silent.
        GameModeController.OnGameModeChanged += _ => Assert.Fail("The mode has not changed.");
        strip.ChangeGameMode(1);

        // The third item moves up beside the first, at one item's width, leaving no gap for the
        // hidden one.
        Assert.Equal([0, ModeItem.Width], items.Where(item => item.Node.ActiveSelf).Select(item => item.RectNode.AnchoredPosition.X));
    });

    /// <summary>
    /// Changes the wins in the account and returns when the home screen is ready, so the next tap
    /// already works with the new number.
    /// </summary>
    private static void HaveWins(TestGame game, int wins)
    {
        game.ChangeAccount(account => account.Player.Lifetime.Wins = wins);
        game.WaitForHome();
    }

    /// <summary>
    /// Sets just enough wins for a real search and installs the scripted service before the tap, as
    /// the search connects through it. Returns once the room is connected and the cancel button can
    /// be tapped.
    /// </summary>
    private static ScriptedRooms Search(TestGame game)
    {
        HaveWins(game, FirstFights);
        var rooms = new ScriptedRooms();
        ServerListener.Instance.RoomService = rooms;
        game.Tap(BattleFlow.FightButton);
        game.WaitUntil("the room", () => rooms.IsConnected && game.CanTap(CancelButton));
        return rooms;
    }
}
