using GaleFront.Game.Battle.Units.Drops;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>A training battle that the player starts with the fight button, and in whose free play the enemy answers his cards.</summary>
public abstract partial class FightButtonBattleStep : TutorialBattleStepBase
{
    private const float AnswerDelay = 7;

    private bool spawnEnemyUnit;
    private SpotHints? spotHints;

    protected abstract AnalyticsTutorialStep Started { get; }

    protected abstract AnalyticsTutorialStep Loaded { get; }

    /// <summary>Where the enemy's answers appear.</summary>
    protected abstract int enemyStartPosition { get; }

    /// <summary>The cells to which they are sent, one at random.</summary>
    protected abstract int[] enemyAttackPositions { get; }

    /// <summary>The spots' hints then stand between the two. Otherwise each stands on the far side of its spot, and leaves the other in view.</summary>
    protected virtual bool HasRoomBetweenSpots => false;

    public override void ForceSetTutorial() => ForceStock(RecruitStock);

    /// <summary>Crates of any kind fall on these cells, one at a time.</summary>
    protected static void BeginBonusDrop(int bonusDropPoint, int[] possibleDropCells)
    {
        DropManager().OverrideBonusDrops([new() { activationTime = 10, dropInterval = 10, bonusType = MapBonusDropType.Random, targetCell = bonusDropPoint }]);
        DropManager().BeginBonusDrop(possibleDropCells);
    }

    protected static TutorialDropBonusManager DropManager() => Core.Node.GetOrAdd<TutorialDropBonusManager>();

    protected override void FinishWaitForBattleStart()
    {
        base.FinishWaitForBattleStart();
        Report(Loaded);
        playerHand.CardsTipEnabled = false;
    }

    protected override void LeaveBattle()
    {
        base.LeaveBattle();
        BattleEvents.OnCardUse -= CardUsed;
        BattleEvents.OnBigGunChangeFraction -= CheckSpots;
    }

    /// <summary>From now on every other squad that the player sends brings an enemy that beats it.</summary>
    protected void AnswerCards()
    {
        spawnEnemyUnit = true;
        BattleEvents.OnCardUse += CardUsed;
    }

    /// <summary>From now on a hint names the spot that matters whenever the big gun changes hands.</summary>
    protected void HintAtSpots()
    {
        spotHints = new SpotHints(Core.Spots.spots, spot => spot.SpotPosition.TrueForAll(IsEmpty), PlayerFraction, EnemyFraction);
        BattleEvents.OnBigGunChangeFraction += CheckSpots;

        static bool IsEmpty(int cell) => Pathfinder.GetUnitInPosition(cell, CellOccupationType.FullOccupation) is null;
    }

    /// <summary>The squad with which the enemy answers a card.</summary>
    private static int CounterTo(int cardSid) => cardSid switch
    {
        stormtrooperSid or infantrySid or supressorSid => rocketmanSid,
        rocketmanSid or imperialSid => tankSid,
        tankSid or guardSid => buggySid,
        buggySid => stormtrooperSid,
        _ => infantrySid,
    };

    private void CheckSpots(BigGunChangeFractionEventData eventData)
    {
        if (Core.isBattleEnd || spotHints?.CheckSpots(eventData.currentBigGunFraction) is not var (key, spot))
        {
            return;
        }

        if (spot == Core.Spots.spots[HasRoomBetweenSpots ? 0 : ^1])
        {
            HintUnder(spot, key);
        }
        else
        {
            Hints.ShowHint(MiddleOf(spot), key);
        }
    }

    private void CardUsed(CardUseEventData eventData)
    {
        if (eventData.cardSid is fortificationSid or artillerySid)
        {
            return;
        }

        if (spawnEnemyUnit)
        {
            StartRoutine(DelayedEnemySpawn(CounterTo(eventData.cardSid), Rng.Pick(enemyAttackPositions)));
        }

        spawnEnemyUnit = !spawnEnemyUnit;
    }

    private IEnumerator<Wait> DelayedEnemySpawn(int sidToSpawn, int targetPoint)
    {
        yield return Wait.Seconds(AnswerDelay);

        // The player's base cannot fall. An enemy without a limit would grow until the battle could not be won either.
        if (!Core.GetPlayer(EnemyFraction)!.IsUnitsInMapFull)
        {
            SendUnitToAttackSpot(CreateEnemy(sidToSpawn, enemyStartPosition), targetPoint);
        }
    }
}
