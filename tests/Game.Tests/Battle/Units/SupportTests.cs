/*
 * Exercises supports, the cards that act on an area of cells, together with cell effects and the
 * add-ons of squads. A typical test defines the card, puts squads around Cell(7, 3), creates the
 * support there and lets its delay run before it reads the damage. Cards must be defined before
 * they are first played, so Define comes ahead of Put and CreateSupport. Dummies are three
 * soldiers of 100 points that never fire, which makes their losses easy to trace to the support.
 */
using GaleFront.Game.Battle.Units.CellEffects;
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle.Units;

public class SupportTests
{
    [Fact]
    public Task Artillery_hits_friend_and_foe_in_its_area_even_after_a_kill_on_the_same_cell() => Run(battle =>
    {
        Define(Barrage, (Damage, 201));
        Define(Bulwark, (Health, 500), (Landing, 1));
        // Half of 201 is 100.5 and costs the tank 100: here the fraction is dropped, whereas shots
        // round up.
        FactorsOf(Barrage)[UnitClassType.Vechicles] = 0.5f;
        DefineFighter(Tank, (Health, 1000), (StatType.Range, 0));
        // Both stand on one cell and the first dies of the strike; the one behind must still lose
        // its 201, from 500 to 299.
        var (killed, behindHim) = (battle.Put(Blue, Dummies, Cell(7, 3)), battle.Put(Blue, Bulwark, Cell(7, 3)));
        var (friend, outside) = (battle.Put(Red, Tank, Cell(8, 4)), battle.Put(Blue, Dummies, Cell(6, 3)));
        battle.Core.CreateSupport(Red, Barrage, Cell(7, 3), 0);
        battle.Game.Pass(0.5f);
        Assert.Equal(300, killed.Health.CurrentHealth);

        battle.Game.Pass(2);
        Assert.Equal([0, 299, 900, 300], new[] { killed, behindHim, friend, outside }.Select(unit => unit.Health.CurrentHealth));
    });

    [Theory]
    [InlineData(Barrage, Barrage, Damage, 1)]
    [InlineData(Storm, Storm, Damage, 3)]
    [InlineData(Medics, Medics, Heal, 1)]
    [InlineData(Torn, Tonic, Heal, 1)]
    public Task A_support_does_what_its_page_promises_at_the_casters_level(int card, int played, StatType stat, int strikes) => TestGame.Run(game =>
    {
        const int level = 12, health = 100_000;
        TestBattles.MountEverything();
        ManagerUtility.User.SetCardLevel(card, level);
        var battle = new Skirmish(game, game.StartBattle(SmallMap.Open()));
        ((BaseHand)battle.Core.GetPlayer(Red)!.Hand!).InitCardsPool([card]);
        DefineFighter(Tank, (Health, health), (StatType.Range, 0));
        var tank = battle.Put(Red, Tank, Cell(7, 3));
        // At half health the tank has room to gain or lose, so one assertion covers healing and
        // damage alike.
        tank.Hit(health / 2, splash: true);

        battle.Core.CardUse(Red, card, Cell(1, 1), Cell(7, 3));
        game.Pass(6);
        // For Torn the support that takes effect is Tonic, so the promise is read from the played
        // card and not from the one in the hand.
        var support = (DataSupport)BattleCards.Find(played)!;
        // The fraction is dropped for each strike, before multiplying by the number of strikes;
        // rounding the sum of three strikes could give another result.
        var promised = (int)(support.GetStatValue(stat, level) * support.DamageFactor[UnitClassType.Vechicles]);
        Assert.Equal(strikes * promised, Math.Abs(tank.Health.CurrentHealth - health / 2));
    });

    [Fact]
    public Task Artillery_hits_a_base_once_for_each_cell_and_is_used_again_from_its_pool() => Run(battle =>
    {
        Define(Barrage, (Damage, 100));
        var health = battle.Core.GetPlayer(Blue)!.Base!.Health;
        HashSet<ISupport?> used = [];
        for (var cast = 1; cast <= 4; cast++)
        {
            used.Add(battle.Core.CreateSupport(Red, Barrage, Cell(14, 3), 0));
            battle.Game.Pass(6);
            // Three cells of the base lie in the area, and its health pays for each: 3 * 100 a
            // cast.
            Assert.Equal(300 * cast, health.MaxValue - health.CurrentHealth);
        }

        // Four casts served by at most two objects mean that the pool has handed some out again.
        Assert.InRange(used.Count, 1, 2);
    });

    [Fact]
    public Task Healing_and_ammunition_serve_only_their_own_side() => Run(battle =>
    {
        Define(Medics, (Heal, 25), (Splash, 1));
        Define(Ammunition, (ReloadBoost, 0.5f), (Duration, 3));
        var (friend, foe) = (battle.Put(Red, Dummies, Cell(7, 3)), battle.Put(Blue, Dummies, Cell(8, 3)));
        friend.Hit(50, splash: true);
        foe.Hit(50, splash: true);
        battle.Core.CreateSupport(Red, Medics, Cell(7, 3), 0);
        battle.Core.CreateSupport(Red, Ammunition, Cell(7, 3), 0);
        battle.Game.Pass(2);
        // Three soldiers regain 25 each, from 150 to 225. The foe stands one cell away, within the
        // splash of 1, and still stays at 150.
        Assert.Equal((225, 150), (friend.Health.CurrentHealth, foe.Health.CurrentHealth));
        Assert.Equal((1.5f, 1), (friend.Buff.GetBuffRelativeBoost(ReloadTime), foe.Buff.GetBuffRelativeBoost(ReloadTime)));

        battle.Game.Pass(3);
        Assert.Equal(1, friend.Buff.GetBuffRelativeBoost(ReloadTime));
    });

    [Fact]
    public Task Gas_poisons_once_a_second_while_it_lies_and_for_its_length_after() => Run(battle =>
    {
        Define(Gas, (PoisonDamage, 10), (Duration, 3), (EffectDuration, 2));
        List<object> heard = [];
        // The handlers are attached before the cast because the order of events is checked: the
        // cast itself, seven poisoned cells, then the buff on the squad.
        battle.Core.Feed.OnSupportCast += (support, cell) => heard.Add((support.Sid, cell));
        battle.Core.Feed.OnCellEffect += effect => heard.Add(effect.type);
        battle.Core.Feed.OnUnitOrder += (_, _, order) => heard.Add(order.orderType);
        var own = battle.Put(Red, Dummies, Cell(8, 3));
        battle.Core.CreateSupport(Red, Gas, Cell(7, 3), 0);
        battle.Game.Pass(10);

        Assert.Equal([60, 60, 60], HitPoints(own));
        Assert.Equal([(Gas, Cell(7, 3)), .. Enumerable.Repeat<object>(CellEffectType.CellPoisoned, 7), MessageType.MUnit.Buff], heard.Take(9));
        // Four orders of 10 each reach all three soldiers, which is how 100 becomes 60 throughout.
        Assert.Equal(4, heard.Count(MessageType.MUnit.TakeDamage.Equals));
    });

    [Theory]
    [InlineData(1, 4)]
    [InlineData(3, 5)]
    public Task More_gas_on_a_cell_restarts_it_only_when_it_would_last_longer(int secondLength, float gone) => Run(battle =>
    {
        Define(Gas, (Duration, 4));
        Define(Barrage, (Duration, secondLength));
        var first = new CellPoisoned(Cell(7, 3), Gas);
        first.Lay();
        battle.Game.Pass(2);
        // The second gas comes at 2 seconds. With length 1 it would end at 3, before the first's
        // 4, and changes nothing; with length 3 it moves the end to 5. CellPoisoned takes its
        // length from the card it is given, so Barrage merely carries the second length.
        new CellPoisoned(Cell(7, 3), Barrage).Lay();

        Assert.Equal(gone - 2, battle.TimeUntil("the gas to clear", () => !first.IsOnCell), 0.05f);
    });

    [Fact]
    public Task An_animation_can_bring_the_strike_on_and_put_a_part_of_the_support_away() => Run(battle =>
    {
        Define(Barrage, (Damage, 10));
        var squad = battle.Put(Blue, Dummies, Cell(7, 3));
        var support = (SupportObject)battle.Core.CreateSupport(Red, Barrage, Cell(7, 3), 0)!;
        var part = new Node("Smoke").Spawn(support.Node);
        // FinishCast strikes at once, with no frame in between, and 10 from each of three soldiers
        // leaves 270. The last assertion shows that the support does not strike again in its own
        // time.
        part.Add(new SupportCast(support.Node)).FinishCast();
        part.Add<SupportSpell>().Deactivate(0.5f);

        Assert.Equal(270, squad.Health.CurrentHealth);
        Assert.Equal(0.5f, battle.TimeUntil("the part to go", () => !part.ActiveSelf), 0.05f);
        battle.Game.Pass(6);
        Assert.Equal(270, squad.Health.CurrentHealth);
    });

    [Fact]
    public Task A_storm_strikes_in_turns_and_stuns_until_after_the_last() => Run(battle =>
    {
        Define(Storm, (Damage, 10), (LoopCount, 3), (ReloadTime, 0.5f), (Duration, 2));
        var squad = battle.Put(Blue, Riflemen, Cell(7, 3));
        battle.Core.CreateSupport(Red, Storm, Cell(7, 3), 0);
        battle.Game.WaitUntil("the stun", () => squad.Info.UnitState == UnitStateType.Stun);
        // The bystander is two cells away, outside the storm but in range of the riflemen, so its
        // health tells whether the squad fires.
        var bystander = battle.Put(Red, Dummies, Cell(9, 3));
        battle.Game.Pass(1.9f);
        // Three turns of 10 on five riflemen make 150, from 500 down to 350.
        Assert.Equal((UnitStateType.Stun, 350, 300), (squad.Info.UnitState, squad.Health.CurrentHealth, bystander.Health.CurrentHealth));

        battle.Game.WaitUntil("the squad to fire again", () => bystander.Health.CurrentHealth < 300, seconds: 3);
    });

    [Fact]
    public Task Add_ons_work_in_every_life_of_their_squad() => Run(battle =>
    {
        const int ambulanceCard = 586, gasWalkerCard = 590;
        // The ambulance's Damage is the amount it heals: two rounds of 15 bring 50 up to 80. The
        // walker's shots do 0 but poison for 4, three times in the five seconds, hence 88.
        Define(ambulanceCard, (Health, 100), (Damage, 15), (ReloadTime, 2000), (Speed, 1));
        DefineFighter(gasWalkerCard, (Damage, 0), (PoisonDamage, 4), (Duration, 3000));
        var (ambulance, walker) = (battle.Put(Red, ambulanceCard, Cell(4, 2)), battle.Put(Red, gasWalkerCard, Cell(8, 5)));
        for (var life = 0; life < 2; life++)
        {
            var (patient, victim) = (battle.Put(Red, Dummies, Cell(5, 2)), battle.Put(Blue, Dummies, Cell(10, 5)));
            patient.Hit(50, splash: true);
            battle.Game.Pass(5);
            Assert.Equal([80, 80, 80], HitPoints(patient));
            Assert.Equal([88, 88, 88], HitPoints(victim));

            patient.Hit(100, splash: true);
            victim.Hit(100, splash: true);
            // Rebirth puts the very same object back on the map, so the second round shows whether
            // add-ons start again in a reused squad.
            battle.Rebirth(walker, Cell(8, 5));
            battle.Rebirth(ambulance, Cell(4, 2));
        }
    });
}
