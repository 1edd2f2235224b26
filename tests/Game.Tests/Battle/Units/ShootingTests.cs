/*
 * Pins down how fighters aim, fire and hold fire, with the big gun and burning cells among the
 * cases. A test gives cards round numbers before it puts squads on the map, lets game time pass,
 * then reads hit points, states or shot counts. With the default range of 2, columns 5 and 7 of
 * one row are just within reach of each other. Hit points are listed soldier by soldier, so the
 * lists show who was hit as well as how hard.
 */
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

public class ShootingTests
{
    [Fact]
    public Task A_shot_waits_for_the_turret_flies_for_distance_over_speed_and_is_rounded_up() => Run(battle =>
    {
        DefineFighter(Tank, (Damage, 12), (ReloadTime, 2000), (BulletSpeed, 4.9f));
        // A hit costs 12 * 0.8 = 9.6, rounded up to 10, so the first target soldier falls from 100
        // to 90.
        FactorsOf(Tank)[UnitClassType.Infantry] = 0.8f;
        var tank = battle.Put(Red, Tank, Cell(5, 3));
        var target = battle.Put(Blue, Dummies, Cell(7, 3));
        var shots = 0;
        tank.Soldiers[0].OnShot += _ => shots++;

        battle.Game.WaitUntil("the first shot", () => shots == 1);
        Assert.Equal(90, tank.Soldiers[0].RotateModule.EulerAngles.Y, tolerance: 10f);
        // Two cells of 1.732 at a speed of 4 take 0.866 seconds: the 4.9 given above counts as 4,
        // its fraction dropped.
        Assert.Equal(2 * 1.732f / 4, battle.TimeUntil("the hit", () => target.Health.CurrentHealth < 300), 0.04f);
        Assert.Equal([90, 100, 100], HitPoints(target));
        Assert.Equal(2, battle.TimeUntil("the second hit", () => target.Health.CurrentHealth < 290), 0.04f);

        // The third hit is already boosted: 12 * 1.5 * 0.8 = 14.4, rounded up to 15, takes the
        // soldier from 80 to 65. The reload boost of 1 doubles the rate, so the reload of 2
        // seconds becomes 1.
        tank.Give(new BuffDamageBoost(0.5f, (int)BuffType.DamageBoost, tank));
        tank.Give(new BuffMonarchBoost(1, 10, (int)BuffType.ReloadBoost, tank));
        battle.Game.WaitUntil("the third hit", () => target.Health.CurrentHealth < 280);
        Assert.Equal([65, 100, 100], HitPoints(target));
        Assert.Equal(1, battle.TimeUntil("the fourth hit", () => target.Health.CurrentHealth < 265), 0.04f);
    });

    [Fact]
    public Task Every_live_soldier_fires_in_each_volley_and_overkill_is_lost() => Run(battle =>
    {
        DefineFighter(Riflemen, (Damage, 30), (ReloadTime, 3000));
        var squad = battle.Put(Red, Riflemen, Cell(5, 3));
        var target = battle.Put(Blue, Dummies, Cell(7, 3));
        battle.Game.Pass(2);
        // Five riflemen fire 30 each: four shots finish the first soldier, whose last 10 points
        // swallow a whole shot, and the fifth takes 30 from the second. Had the excess carried
        // over, the second would stand at 50.
        Assert.Equal([0, 70, 100], HitPoints(target));

        squad.Hit(100);
        squad.Hit(100);
        squad.Hit(100);
        battle.Game.Pass(3);
        // Three hits of 100 leave two riflemen, whose volley takes 60 from the second soldier's
        // 70.
        Assert.Equal([0, 10, 100], HitPoints(target));

        // Healing brings the dead riflemen back. Five shots are just enough: one for the soldier
        // with 10 points and four for the one with 100.
        squad.Order(new OnTakeFullHealArguments());
        battle.Game.Pass(3);
        Assert.Equal(UnitStateType.Death, target.Info.UnitState);
        Assert.Equal(UnitStateType.Idle, squad.Info.UnitState);
    });

    [Fact]
    public Task Only_a_unit_that_fires_on_the_move_hits_while_it_walks() => Run(battle =>
    {
        DefineFighter(Tank, (FireOnMove, 1), (StatType.Range, 4));
        DefineFighter(Riflemen, (StatType.Range, 4));
        var (tank, squad) = (battle.Put(Red, Tank, Cell(4, 2)), battle.Put(Red, Riflemen, Cell(4, 5)));
        var target = battle.Put(Blue, Dummies, Cell(7, 4));
        tank.GoTo(Cell(9, 2));
        squad.GoTo(Cell(9, 5));
        battle.Game.Pass(4);

        Assert.Equal((UnitStateType.MoveAndAttack, UnitStateType.Move), (tank.Info.UnitState, squad.Info.UnitState));
        // The tank alone deals 10 a second, which makes three or four hits in four seconds. A
        // single volley of the five riflemen would add 50.
        Assert.InRange(300 - target.Health.CurrentHealth, 30, 40);
    });

    [Fact]
    public Task A_resting_squad_notices_a_fortification_that_lands_in_its_reach() => Run(battle =>
    {
        var squad = battle.Put(Red, Riflemen, Cell(5, 3));
        battle.Game.Pass(1);
        var bulwark = battle.Put(Blue, Bulwark, Cell(7, 3));
        battle.Game.Step(3);
        Assert.Same(bulwark, squad.Target.CurrentTarget);
    });

    [Fact]
    public Task Hits_on_a_base_part_reach_the_base_whose_fall_ends_the_battle_and_all_orders() => Run(battle =>
    {
        DefineFighter(Tank, (Damage, 1_000_000), (StatType.Range, 1));
        var blueBase = battle.Core.GetPlayer(Blue)!.Base!;
        // The unit found on this cell belongs to the base, so the damage shows up in the base's
        // own health.
        battle.Core.Pathfinder.GetUnitsInPosition(Cell(14, 4))[0].Hit(50);
        Assert.Equal(blueBase.Health.MaxValue - 50, blueBase.Health.CurrentHealth);

        var tank = battle.Put(Red, Tank, Cell(14, 5));
        battle.Game.WaitUntil("the battle to end", () => battle.Core.isBattleEnd);
        // Once the battle has ended the hit is ignored, and the tank keeps its 100 points.
        tank.Hit(10);
        Assert.Equal((0, 100), (blueBase.Health.CurrentHealth, tank.Health.CurrentHealth));
    });

    [Fact]
    public Task The_big_gun_shells_the_other_base_and_stays_loaded_when_it_changes_hands() => Run(battle =>
    {
        var gun = battle.Core.Spots.BigGun!;
        var (reload, damage) = (gun.Stats.GetSeconds(ReloadTime), (int)gun.Stats.GetStatValue(Damage));
        int Lost(FractionType side) => battle.Core.GetPlayer(side)!.Base!.Health is var health ? health.MaxValue - health.CurrentHealth : 0;
        var shots = 0;
        gun.Soldiers[0].OnShot += _ => shots++;

        var holder = battle.Put(Red, Dummies, SmallMap.Spot);
        Assert.Equal(reload, battle.TimeUntil("the first shot", () => shots == 1), 0.15f);
        battle.Game.Pass(2);
        Assert.Equal((0, damage), (Lost(Red), Lost(Blue)));

        // Wind the clock on, so that the gun changes hands loaded and before it can fire.
        while (!gun.Soldiers[0].IsReloaded)
        {
            ((SoldierComponentBigGun)gun.Soldiers[0]).ReloadComponent.OnUpdate();
        }

        // The splash flag deals the 100 to each of the three holders, so Red's hold ends before
        // Blue's squad is put there.
        holder.Hit(100, splash: true);
        battle.Put(Blue, Dummies, SmallMap.Spot);
        battle.Core.Spots.CheckBigGun();
        // A shot within half a reload proves that the charge survived the change of owner; a clock
        // started afresh would need the full reload.
        Assert.InRange(battle.TimeUntil("the second shot", () => shots == 2), 0.5f, reload / 2);
        battle.Game.Pass(2);
        Assert.Equal((damage, damage), (Lost(Red), Lost(Blue)));
    });

    [Fact]
    public Task The_guns_clock_runs_only_for_an_owner_and_catches_up_after_a_pause() => Run(battle =>
    {
        var clock = ((SoldierComponentBigGun)battle.Core.Spots.BigGun!.Soldiers[0]).ReloadComponent;
        var reload = battle.Core.Spots.BigGun.Stats.GetSeconds(ReloadTime);
        battle.Game.Pass(reload + 1);
        // Progress reads 1 although the gun is not loaded, so progress alone does not tell a
        // loaded gun.
        Assert.Equal((false, 1), (clock.IsReloaded, clock.ReloadProgress));

        battle.Put(Red, Dummies, SmallMap.Spot);
        battle.Game.Pass(0.3f * reload);
        // A resume event without a pause before it must leave the clock alone.
        ManagerUtility.EventManager.Event(new ApplicationPauseEventData(false));
        Assert.Equal(0.3f, clock.ReloadProgress, 0.01f);

        // A paused application gets no frames.
        battle.Core.RemoveUpdateListener(clock);
        ManagerUtility.EventManager.Event(new ApplicationPauseEventData(true));
        battle.Game.Pass(2.5f * reload);
        // With its listener removed the clock gets no frames, so the resume event itself has to
        // add the missed time: 0.3 + 2.5 = 2.8 reloads, of which the whole ones drop out and 0.8
        // remains.
        ManagerUtility.EventManager.Event(new ApplicationPauseEventData(false));
        Assert.Equal(0.8f, clock.ReloadProgress, 0.01f);
    });

    [Fact]
    public Task An_empty_unit_holds_its_cell_until_it_is_told_to_die_and_is_never_fired_at() => Run(battle =>
    {
        var empty = UnitTemplates.BuildEmpty(DataUtility.Storage.Squads[Dummies].MainSoldier!.sid).Spawn().Require<IUnit>();
        empty.Init(999, Blue, 1, Cell(7, 3), Cell(7, 3));
        var (tank, shots) = (battle.Put(Red, Tank, Cell(5, 3)), 0);
        tank.Soldiers[0].OnShot += _ => shots++;
        tank.GoTo(Cell(7, 3));
        battle.Game.Pass(2);
        Assert.Equal((empty, 0), (tank.Target.CurrentTarget, shots));

        empty.Order(new OrderArgumentBase(MessageType.MUnit.Dead));
        Assert.Empty(battle.Core.Pathfinder.GetUnitsInPosition(Cell(7, 3)));
        Assert.Equal(UnitStateType.Idle, tank.Info.UnitState);
    });

    [Fact]
    public Task Fire_from_a_shot_lies_on_the_cell_and_burns_whoever_is_not_immune() => Run(battle =>
    {
        // The reload of 60 seconds allows one shot within the test, so later losses come from the
        // fire alone. The shot takes 1 point from one soldier and three burns of 7 take 21 from
        // each, which gives 78, 79 and 79; the immune squad loses only the 1.
        DefineFighter(Tank, (Damage, 1), (ReloadTime, 60_000), (InflameCell, 1), (FireDamage, 7), (Duration, 1), (EffectDuration, 3));
        DefineFighter(Riflemen, (StatType.Range, 0), (FireImmunity, 1));
        battle.Put(Red, Tank, Cell(5, 2));
        battle.Put(Red, Tank, Cell(5, 6));
        var (burnt, immune) = (battle.Put(Blue, Dummies, Cell(7, 2)), battle.Put(Blue, Riflemen, Cell(7, 6)));
        battle.Game.Pass(8);

        Assert.Equal([78, 79, 79], HitPoints(burnt));
        Assert.Equal(499, immune.Health.CurrentHealth);
    });
}
