using GaleFront.Game.Net.Realtime;
using GaleFront.Game.Tests.Net;

namespace GaleFront.Game.Tests.Online;

public sealed class SearchTests
{
    [Fact]
    public Task A_lone_player_waits_a_few_seconds_and_gets_the_bot() => TestGame.Run(game =>
    {
        game.Arrange(account => account.Player.Lifetime.Wins = 5);
        game.FetchState();
        game.WaitForHome();
        game.Tap(BattleFlow.FightButton);
        game.Pass(ServerListener.Instance.waitTimes[0] - 1);
        Assert.Equal(1, game.Server.Rooms.Waiting);

        var battle = game.WaitForBattle();

        Assert.False(battle.IsOnline);
        Assert.NotNull(battle.Ai);
        Assert.Equal(0, game.Server.Rooms.Waiting);
    });
}
