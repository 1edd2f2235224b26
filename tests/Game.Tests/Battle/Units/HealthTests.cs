/*
 * Pins down how damage, healing and boosts are shared out among a squad's soldiers, and when a
 * fortification on the same cell takes them instead. Each test puts units on the field through
 * Skirmish, acts on them with hits, orders or buffs, and compares HitPoints, the list of health
 * per soldier, with the squad's total. Dummies serve as the plain case: three soldiers of 100
 * each. A fallen soldier keeps his place in the list with 0.
 */
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

public class HealthTests
{
    [Fact]
    public Task Single_hits_fall_on_the_weakest_soldier_and_splash_on_all() => Run(battle =>
    {
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        squad.Hit(30);
        squad.Hit(30);
        Assert.Equal([40, 100, 100], HitPoints(squad));

        squad.Hit(20, splash: true);
        squad.Hit(75);
        // The splash left 20, 80 and 80. The hit of 75 kills the soldier with 20, and the 55 left
        // over is lost, not passed to the next man.
        Assert.Equal([0, 80, 80], HitPoints(squad));
        Assert.Equal(160, squad.Health.CurrentHealth);

        squad.Order(new OnTakeHealArguments(50, true));
        // The heal stops at 100 a head and doesn't bring back the dead.
        Assert.Equal([0, 100, 100], HitPoints(squad));

        squad.Hit(100, splash: true);
        Assert.Equal(UnitStateType.Death, squad.Info.UnitState);
        // Death must also clear the squad from its cell and from the lookup by id, or others would
        // still find it there.
        Assert.Empty(battle.Core.Pathfinder.GetUnitsInPosition(Cell(5, 3)));
        Assert.Null(battle.Core.Units.GetUnit(squad.Info.Id));
    });

    [Fact]
    public Task A_shield_turns_splash_into_one_hit_and_a_full_heal_still_counts_the_revived() => Run(battle =>
    {
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        squad.Give(new BuffSplashShield((int)BuffType.SplashShield, squad));
        squad.Hit(500, splash: true);
        // Without the shield, 500 splash would kill all three. As a single hit it costs one
        // soldier, and the surplus is lost.
        Assert.Equal([0, 100, 100], HitPoints(squad));

        squad.Order(new OnTakeFullHealArguments());
        Assert.Equal([100, 100, 100], HitPoints(squad));
        Assert.Equal(300, squad.Health.CurrentHealth);
    });

    [Fact]
    public Task A_health_boost_keeps_each_soldier_as_full_as_he_was_and_does_not_stack() => Run(battle =>
    {
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        squad.Hit(40);
        squad.Order(new OnHealthBoostArguments(0.5f));
        // The wounded man stood at 60 of 100 and keeps that share: 90 of 150. The second boost
        // replaces the first, so the maximum becomes 120, not 180, and his share 72.
        Assert.Equal([90, 150, 150], HitPoints(squad));
        Assert.Equal((390, 450), (squad.Health.CurrentHealth, squad.Health.MaxValue));

        squad.Order(new OnHealthBoostArguments(0.2f));
        Assert.Equal([72, 120, 120], HitPoints(squad));
    });

    [Fact]
    public Task Regeneration_waits_for_quiet_and_a_lifetime_drains_the_whole_squad() => Run(battle =>
    {
        DefineFighter(Dummies, (Regeneration, 5), (EffectInterval, 1000), (EffectStartDelay, 3000));
        DefineFighter(Tank, (Health, 300), (Lifetime, 10));
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        var tank = battle.Put(Red, Tank, Cell(7, 3));
        squad.Hit(10, splash: true);
        battle.Game.Pass(2);
        // The second hit starts the three quiet seconds anew; counted from the first, regeneration
        // would already show in the next check.
        squad.Hit(2, splash: true);
        battle.Game.Pass(2.9f);
        Assert.Equal([88, 88, 88], HitPoints(squad));
        // A lifetime of 10 drains 300 health at 30 a second, taken as 15 each half second: nine
        // such steps fit into the 4.9 seconds so far.
        Assert.Equal(300 - 9 * 15, tank.Health.CurrentHealth);

        battle.Game.Pass(1.2f);
        // By now 4.1 seconds are quiet, so 5 points came after three seconds and 5 more after
        // four: 88 becomes 98.
        Assert.Equal([98, 98, 98], HitPoints(squad));
        Assert.Equal(4, battle.TimeUntil("the tank to decay", () => tank.Info.UnitState == UnitStateType.Death), 0.2f);
    });

    [Fact]
    public Task A_fortification_takes_the_hits_of_the_friend_on_its_cell_until_it_falls() => Run(battle =>
    {
        Define(Bulwark, (Health, 200), (Landing, 1), (Protector, 1));
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        var bulwark = battle.Put(Red, Bulwark, Cell(5, 3));
        bulwark.Order(new OnSetProtectorArguments(squad));

        squad.Hit(150);
        Assert.Equal((300, 50), (squad.Health.CurrentHealth, bulwark.Health.CurrentHealth));

        squad.Hit(60);
        squad.Hit(60);
        // The first 60 meets a bulwark with 50 left. It falls and swallows the surplus of 10, so
        // only the second 60 reaches the squad; otherwise the squad would stand at 230.
        Assert.Equal((240, 0), (squad.Health.CurrentHealth, bulwark.Health.CurrentHealth));
    });

    [Fact]
    public Task A_protected_squad_passes_a_full_heal_on_but_counts_its_revived_and_is_on_its_own_once_it_leaves() => Run(battle =>
    {
        Define(Bulwark, (Health, 200), (Landing, 1), (Protector, 1));
        var squad = battle.Put(Red, Dummies, Cell(5, 3));
        squad.Hit(100);
        squad.Hit(30);
        var bulwark = battle.Put(Red, Bulwark, Cell(5, 3));
        squad.Hit(50);
        squad.Order(new OnTakeFullHealArguments());
        // Before the heal the squad was at 0, 70 and 100, and the hit of 50 had gone to the
        // bulwark. The heal revives the fallen man and fills the bulwark, but the wounded one
        // stays at 70.
        Assert.Equal([100, 70, 100], HitPoints(squad));
        Assert.Equal((270, 200), (squad.Health.CurrentHealth, bulwark.Health.CurrentHealth));

        squad.GoTo(Cell(6, 3));
        battle.Game.Pass(1);
        squad.Hit(50);
        Assert.Equal((220, 200), (squad.Health.CurrentHealth, bulwark.Health.CurrentHealth));
    });

    [Fact]
    public Task A_squad_from_the_pool_starts_afresh_at_its_new_level() => Run(battle =>
    {
        DataUtility.Storage.Squads[Riflemen]._levels[3] = new SquadLevelData { bonus = { [(int)Health] = 120 } };
        var squad = battle.Put(Red, Riflemen, Cell(5, 3));
        var firstId = squad.Info.Id;
        squad.Give(new BuffHealthBoost(1, (int)BuffType.HealthBoost, squad));
        squad.Give(new BuffDamageBoost(1, (int)BuffType.DamageBoost, squad));
        squad.Give(new BuffMonarchBoost(3, 60, (int)BuffType.ReloadBoost, squad));
        squad.Give(new BuffSplashShield((int)BuffType.SplashShield, squad));

        battle.Rebirth(squad, Cell(6, 3), level: 3);
        squad.Hit(20, splash: true);
        Assert.NotEqual(firstId, squad.Info.Id);
        // Level 3 gives 120 a head, and 20 splash leaves 100 for all five. A leftover health boost
        // would leave more, and a leftover shield would have turned the splash into a single hit.
        Assert.Equal([100, 100, 100, 100, 100], HitPoints(squad));
        Assert.All(squad.Soldiers, soldier => Assert.True(soldier.Node.IsUnder(squad.UnitTransform) && soldier.animator!.StateName != "Death"));

        DefineFighter(Tank, (Health, 1000), (StatType.Range, 0));
        var target = battle.Put(Blue, Tank, Cell(8, 3));
        battle.Game.WaitUntil("the first hit", () => target.Health.CurrentHealth < 1000);
        battle.Game.Pass(0.6f);
        // Only 50 may be gone this soon after the first hit; a damage or reload boost kept from
        // the former life would have taken more.
        Assert.Equal(950, target.Health.CurrentHealth);
    });
}
