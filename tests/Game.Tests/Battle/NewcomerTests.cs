/*
 * Plays whole battles back to back on one game, returning to the menu after each result, so the
 * stored win count must grow by one per battle played and idle battles must keep ending in defeat.
 */
namespace GaleFront.Game.Tests.Battle;

/// <summary>The first battles, as they come: the starting deck against whichever bot and map the seed brings.</summary>
public sealed class NewcomerTests
{
    private const float SlowThinking = 6;
    private const float LongestBattle = 310;

    [Fact]
    public Task A_careful_newcomer_beats_the_first_bots_even_at_a_slow_pace() => TestGame.Run(game =>
    {
        for (var battles = 1; battles <= 2; battles++)
        {
            game.Fight();
            new CarefulPlayer(game, SlowThinking).PlayToTheEnd();
            game.WaitForResult();
            game.ReturnToMenu();
            Assert.Equal(battles, game.StoredPlayer().Lifetime.Wins);
        }
    });

    [Fact]
    public Task A_newcomer_who_does_nothing_loses_the_base_although_each_defeat_softens_the_bot() => TestGame.Run(game =>
    {
        for (var defeats = 0; defeats < 3; defeats++)
        {
            var battle = game.Fight();
            game.WaitUntil("the battle's end", () => battle.isBattleEnd, LongestBattle);
            // Both sides are compared at once: the idle player must be down to 0 while the enemy
            // still stands at 1, on the third defeat as on the first.
            Assert.Equal((0, 1), (battle.GetPlayer(battle.PlayerFraction)!.Health, battle.GetPlayer(battle.EnemyFraction)!.Health));
            game.WaitForResult();
            game.ReturnToMenu();
        }
    });
}
