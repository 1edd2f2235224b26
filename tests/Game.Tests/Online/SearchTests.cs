/*
 * Follows a search for an opponent to its different ends: a bot when nobody comes, a cancelled
 * search, a pairing, and a pairing whose battle can't be registered. Where there are two players,
 * game is one and the invited rival the other, and the rival searches first so that it is already
 * waiting. The server's room counts tell a player who waits from a pair in a duel.
 */
using GaleFront.Game.UI.Home;

namespace GaleFront.Game.Tests.Online;

public sealed class SearchTests
{
    [Fact]
    public Task A_lone_player_waits_a_few_seconds_and_gets_the_bot() => TestGame.Run(game =>
    {
        game.ChangeAccount(account => account.Player.Lifetime.Wins = 5);
        game.Search();
        game.Pass(ServerListener.Instance.waitTimes[0] - 1);
        Assert.Equal(1, game.Server.Rooms.Waiting);

        var battle = game.WaitForBattle();

        Assert.False(battle.IsOnline);
        Assert.NotNull(battle.Ai);
        Assert.Equal(0, game.Server.Rooms.Waiting);
    });

    [Fact]
    public Task A_player_who_cancels_is_not_paired_and_can_search_again() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        var opponentsFound = 0;
        ServerListener.Instance.OnOnlineBattleStarted += () => opponentsFound++;
        game.Search();
        game.WaitUntil("the cancel button", () => game.CanTap("WindowWait/CancelButton"));
        game.Tap("WindowWait/CancelButton");

        rival.Do(static other => other.Search());
        game.Pass(1);
        // The one still waiting is the rival. Had the cancelled search counted, the two would be
        // in a duel by now.
        Assert.Equal((1, 0), (game.Server.Rooms.Waiting, game.Server.Rooms.Duels));
        Assert.Empty(game.Visible<WindowWait>());

        game.Search();
        game.WaitForScene(LoadedSceneType.Prebattle);
        Assert.Equal(1, opponentsFound);
    });

    [Fact]
    public Task A_failed_registration_sends_both_players_back_to_the_menu() => TestGame.Run(game =>
    {
        var rival = game.InviteVeteran();
        // Clears the player's open battles on the server the moment an opponent is found, without
        // telling the game, so that the registration that follows fails.
        ServerListener.Instance.OnOnlineBattleStarted += () => game.ChangeAccount(account => account.Player.OpenBattles.Clear(), tellGame: false);
        rival.Do(static other => other.Search());
        game.Search();

        game.WaitUntil("the line to end", () => !ServerListener.Instance.IsOnline);
        rival.Do(static other => other.WaitUntil("the notice", () => SystemMessage.Instance.Text == "Your opponent has lost the connection"));

        game.WaitForHome();
        rival.Do(static other => other.WaitForHome());
        Assert.Empty(game.Visible<WindowWait>());
        Assert.Empty(game.Server.Accounts.Get(rival.PlayerId()).OpenBattles);
        Assert.False(game.Host!.IsRunning);
    });
}
