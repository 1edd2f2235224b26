/*
 * Checks in a running battle that pooled objects are reused in order and that armed cards can
 * damage the enemy base. Both tests run through Skirmish, the pool test with redefined cards and
 * the card test with published stats. The card test shares one blue base among its rounds, so a
 * round has to kill its squad and refill the base before the next begins.
 */
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

public class PoolTests
{
    [Fact]
    public Task Pools_hand_out_the_longest_idle_object_of_the_type_asked_for() => Run(battle =>
    {
        var pools = PoolController.Instance;
        var (first, second) = (pools.Pop<ISupport>(Barrage), pools.Pop<ISupport>(Barrage));
        // The second object goes back first and so has idled longer, which is why it comes out
        // ahead of the first below.
        pools.Push(second);
        pools.Push(first);
        Assert.NotSame(first, second);
        // Asking for SupportObject instead of ISupport yields neither object, so both are still in
        // the pool for the next line.
        Assert.DoesNotContain(pools.Pop<SupportObject>(Barrage), new[] { first, second });
        Assert.Equal([second, first], [pools.Pop<ISupport>(Barrage), pools.Pop<ISupport>(Barrage)]);

        Assert.Null(pools.Pop<IUnit>(12345));
        ErrorWatch.Expect("PrefabManager doesn't contains prefab with sid: 12345 ");
    });

    [Fact]
    public Task Every_armed_card_hurts_a_base() => RunAsPublished(skirmish =>
    {
        var (game, battle) = (skirmish.Game, skirmish.Core);
        var health = battle.GetPlayer(Blue)!.Base!.Health;
        foreach (var card in DataUtility.Storage.Squads.Values)
        {
            if (card.MainSoldier is { } soldier && soldier.sid != UnitsController.BIGGUNSID && UnitTemplates.Soldiers.GetValueOrDefault(soldier.sid)?.Weapon is not null)
            {
                var before = health.CurrentHealth;
                var squad = battle.CreateUnit(Red, card.sid, Cell(13, 3), Cell(13, 3), 1)!;
                game.WaitUntil($"{card.preview} to hit", () => health.CurrentHealth < before, seconds: 7);
                Assert.True(!squad.Info.IsFireOnMove || squad.Soldiers[0].secondaryAnimator is not null, $"{card.preview} has no turret to fire with.");
                squad.Kill();
                game.Pass(6);
                battle.GetPlayer(Blue)!.Base!.Order(new OnTakeFullHealArguments());
            }
        }
    });
}
