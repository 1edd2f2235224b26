/*
 * Replaces the health of both bases and the damage and reload time of the big gun for a training
 * battle. PrepareOverrides runs when the field is built and makes one table of gun stats for each
 * side; CorrectBigGunDamageAndReload then puts the new owner's table in force whenever the gun
 * changes hands. CorrectPlayersBasesHP follows at the battle's start and begins to watch the
 * player's base, which starts a repair when its health runs low. DropOverrides ends both
 * subscriptions.
 */
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.BigGun;
using GaleFront.Game.Battle.Units.Components;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;
using StatTable = System.Collections.Generic.Dictionary<int, System.Collections.Generic.Dictionary<int, float>>;

namespace GaleFront.Game.Tutorial.Battles;

// The bases and the big gun are rigged in the recruit's favour, and his base is mended before it can fall.
public abstract partial class TutorialBattleStepBase
{
    private const int PlayerBaseHp = 20000;
    private const int EnemyBaseHp = 10000;
    private const float CriticalHealthShare = 0.2f;
    private const float RepairDelay = 0.5f;

    // For the player's gun when the record gives no values.
    private const float DamageFactor = 1.3f;
    /// <summary>
    /// A reload of 9 seconds becomes 3.
    /// </summary>
    private const float ReloadFactor = 1f / 3;

    private StatTable playerBigGunStats = [];
    private StatTable enemyBigGunStats = [];
    private Routine? repair;

    private static TutorialData Values => Tutorial.TutorialData;

    /// <summary>
    /// Needs a map with a big gun; PrepareOverrides reads this in every training battle.
    /// </summary>
    private static ComponentStatsDefault bigGunStats => (ComponentStatsDefault)Core.Spots.BigGun!.Stats;

    private static SoldierComponentBigGun bigGunSoldier => (SoldierComponentBigGun)Core.Spots.BigGun!.Soldiers[0];

    /// <summary>The base has just been mended.</summary>
    protected virtual IEnumerator<Wait> ShowBaseRepairMessage()
    {
        yield break;
    }

    /// <summary>At every level, as the gun fights at the level of whoever holds it.</summary>
    private static void Override(StatTable stats, StatType stat, int value, float otherwiseFactor = 1) => stats[(int)stat] =
        stats[(int)stat].ToDictionary(level => level.Key, level => value > 0 && Values.overrideTutorialValue ? value : level.Value * otherwiseFactor);

    private static void SetBaseHealth(IUnit building, int health)
    {
        // A value of zero or less in the record leaves the base with its ordinary health.
        if (health < 1)
        {
            return;
        }

        ((SoldierHealthComponent)building.Health).SetBaseHealth(health);
        var stats = (ComponentStatsDefault)building.Stats;
        var table = stats.GetStatsCopy();
        table[(int)StatType.Health][0] = health;
        stats.SetStats(table);
    }

    private void PrepareOverrides()
    {
        // The battle's plan is written into the record first, because the calls to Override below
        // read it from there.
        if (Values.overrideTutorialValue)
        {
            Values.playerBaseHp = PlayerBaseHp;
            Values.enemyBaseHp = EnemyBaseHp;
            (Values.playerBigGunDamage, Values.playerBigGunReloadTime) = Plan.PlayerGun;
            (Values.enemyBigGunDamage, Values.enemyBigGunReloadTime) = Plan.EnemyGun;
        }

        // Both tables are read before SetStats puts either in force, so the factors apply to the
        // gun's ordinary values.
        playerBigGunStats = bigGunStats.GetStatsCopy();
        // With a damage of 100 at some level, a value of 250 gives 250 if overriding is on; a
        // value of 0 gives 100 * 1.3 = 130.
        Override(playerBigGunStats, StatType.Damage, Values.playerBigGunDamage, DamageFactor);
        Override(playerBigGunStats, StatType.ReloadTime, Values.playerBigGunReloadTime, ReloadFactor);

        enemyBigGunStats = bigGunStats.GetStatsCopy();
        // No factor is passed, so without a value the enemy's gun keeps its ordinary damage.
        Override(enemyBigGunStats, StatType.Damage, Values.enemyBigGunDamage);
        Override(enemyBigGunStats, StatType.ReloadTime, Values.enemyBigGunReloadTime);

        bigGunSoldier.SetReloadComponent(bigGunSoldier.Node.Add<BigGunTutorialReloadComponent>());
        BattleEvents.OnBigGunChangeFraction += CorrectBigGunDamageAndReload;
    }

    private void DropOverrides()
    {
        BattleEvents.OnBigGunChangeFraction -= CorrectBigGunDamageAndReload;
        playerBase.Health.OnHealthChanged -= PlayerBaseDamaged;
    }

    private void CorrectBigGunDamageAndReload(BigGunChangeFractionEventData eventData)
    {
        // If the gun belongs to neither side, the last table stays in force.
        if (eventData.currentBigGunFraction == PlayerFraction)
        {
            bigGunStats.SetStats(playerBigGunStats);
        }
        else if (eventData.currentBigGunFraction == EnemyFraction)
        {
            bigGunStats.SetStats(enemyBigGunStats);
        }

        // Comes after SetStats so that the soldier picks up the table just set.
        bigGunSoldier.UpdateBigGunStats();
    }

    private void CorrectPlayersBasesHP()
    {
        SetBaseHealth(playerBase, Values.playerBaseHp);
        SetBaseHealth(enemyBase, Values.enemyBaseHp);
        // Subscribed only after the health is set, so that setting it cannot start a repair.
        playerBase.Health.OnHealthChanged += PlayerBaseDamaged;
    }

    private void PlayerBaseDamaged(int newHealth)
    {
        // With a maximum of 20000 the limit is 4000: a repair starts at 3999 but not at 4000.
        var criticalPlayerBaseHealth = Maths.RoundToInt(playerBase.Health.MaxValue * CriticalHealthShare);
        // True when there has been no repair yet or the last one is done, so hits during a repair
        // do not start a second.
        if (newHealth < criticalPlayerBaseHealth && repair is not { IsDone: false })
        {
            repair = StartRoutine(RepairBase());
        }
    }

    private IEnumerator<Wait> RepairBase()
    {
        yield return Wait.Seconds(RepairDelay);
        playerBase.OrderHandler(this, new OnTakeFullHealArguments());
        yield return Wait.Seconds(RepairDelay);
        // Run starts the message as a routine of its own, which waits for any open message or
        // question. This repair is then done, and a new one can start while the message is still
        // up.
        Run(ShowBaseRepairMessage());
    }
}
