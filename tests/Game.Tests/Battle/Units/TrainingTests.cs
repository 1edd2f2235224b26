/*
 * Tries twice to replace the base's health, the gun's stats and its reload clock, first with the
 * user as set up and then with a fresh UserData. The first attempt must change nothing; the second
 * must take hold and show in the shots that follow. The user sits in the shared
 * ManagerUtility.User, so it is swapped only around the second attempt and put back at once, which
 * leaves the replaced values in force.
 */
using static GaleFront.Game.Data.Cards.StatType;
using static GaleFront.Game.Tests.Battle.Units.Skirmish;

namespace GaleFront.Game.Tests.Battle.Units;

/// <summary>What a training battle may change in the units, and no other battle can.</summary>
public class TrainingTests
{
    [Fact]
    public Task Only_a_recruit_can_have_the_base_the_guns_damage_and_its_clock_replaced() => Run(battle =>
    {
        var gun = battle.Core.Spots.BigGun!;
        var (soldier, stats) = ((SoldierComponentBigGun)gun.Soldiers[0], (ComponentStatsDefault)gun.Stats);
        var health = (ComponentHealthDefault)battle.Core.GetPlayer(Blue)!.Base!.Health;
        var published = (health.MaxValue, stats.GetStatValue(Damage), soldier.ReloadComponent);
        var table = stats.GetStatsCopy();
        (table[(int)Damage][1], table[(int)ReloadTime][1]) = (200, 2000);
        var clock = soldier.Node.Add<BigGunReloadComponent>();

        Override();
        Assert.Equal(published, (health.MaxValue, stats.GetStatValue(Damage), soldier.ReloadComponent));

        var veteran = ManagerUtility.User;
        ManagerUtility.User = new UserData();
        Override();
        ManagerUtility.User = veteran;
        battle.Put(Red, Dummies, SmallMap.Spot);
        battle.Game.WaitUntil("the first hit", () => health.CurrentHealth < 500);
        // One shell of 200 from 500 leaves 300, and the ratio of 0.6 shows that the maximum was
        // replaced too.
        Assert.Equal((300, 0.6f), (health.CurrentHealth, health.CurrentHealthRatio));
        Assert.Equal(2, battle.TimeUntil("the second hit", () => health.CurrentHealth == 100), 0.05f);
        Assert.Same(clock, soldier.ReloadComponent);

        void Override()
        {
            health.SetBaseHealth(500);
            stats.SetStats(table);
            soldier.SetReloadComponent(clock);
        }
    });
}
