/*
 * Plays a battle of counters: infantry takes the upper spot, a tank meets a buggy, and suppressors
 * meet rocketmen. Each of the two counter lessons sends the enemy first, lets it travel for some
 * seconds, then speaks and asks for the card that beats it. The enemy's answers from the base
 * class begin during the suppressors' lesson, before the player has full control. The last lesson
 * only suggests a card for the lower spot.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>Two spots, and a counter to every squad: the tank to a buggy, the suppressors to rocketmen.</summary>
public sealed class SecondBattleStep : FightButtonBattleStep
{
    private const int upperSpotFirstPoint = 209;
    private const int upperSpotSecondPoint = 188;
    private const int upperSpotThirdPoint = 187;
    private const int upperSpotRightToThird = 189;
    private const int lowerSpotSecondPoint = 120;
    private const int lowerSpotThirdPoint = 98;

    /// <summary>
    /// The values follow the order of the speeches in Init; DestroyEnemy is 3 and pairs with the
    /// fourth, RetakeTheSpot.
    /// </summary>
    private enum MessageEnum
    {
        TankAgainsVehicles,
        SuppressorsDialogue,
        BaseRepair,
        DestroyEnemy,
    }

    /// <summary>
    /// supressorSid is dealt twice, and the script turns to it twice, in StartDeploySuppressors and
    /// in StartShowHints. In one enemy reload of 10000 the player's gun can reload twice, for 7600
    /// damage against 1500.
    /// </summary>
    protected override BattlePlan Plan { get; } = new()
    {
        CardsPool = [infantrySid, tankSid, supressorSid, rocketmanSid, buggySid],
        InitialDraw = [infantrySid, tankSid, supressorSid, supressorSid],
        PlayerGun = new(Damage: 3800, ReloadTime: 5000),
        EnemyGun = new(Damage: 1500, ReloadTime: 10000),
        Won = AnalyticsTutorialStep.EnemyBaseDestroyed2,
    };

    protected override AnalyticsTutorialStep Started => AnalyticsTutorialStep.SecondBattleStart;

    protected override AnalyticsTutorialStep Loaded => AnalyticsTutorialStep.SecondBattleLoaded;

    protected override int enemyStartPosition => 103;

    protected override int[] enemyAttackPositions => [upperSpotFirstPoint, upperSpotSecondPoint, lowerSpotSecondPoint, lowerSpotThirdPoint];

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.AddRange(
            Speech(TrainingTexts.TankAgainstVehicles, tankSid),
            Speech(TrainingTexts.Suppressors, supressorSid),
            Speech(TrainingTexts.BaseRepair),
            Speech(TrainingTexts.RetakeTheSpot));
    }

    protected override IEnumerator<Wait>[] Script() => [ShowToDeployInfantryOnUpperSpot(), StartTankDeploy(), StartDeploySuppressors(), StartShowHints()];

    protected override IEnumerator<Wait> ShowBaseRepairMessage()
    {
        yield return Say(MessageEnum.BaseRepair, playerBase.UnitTransform.Position, diameter: 400);
        yield return Wait.Seconds(0.5f);
        // Index 1 is the lower spot, as the spots are listed from the upper one down.
        yield return Say(MessageEnum.DestroyEnemy, MiddleOf(Core.Spots.spots[1]), diameter: 350);
        TutorialMessage.FocusManager.Hide();
    }

    private IEnumerator<Wait> ShowToDeployInfantryOnUpperSpot()
    {
        MarkCell(upperSpotFirstPoint);
        AskForCard(infantrySid, upperSpotFirstPoint);
        yield return CardPlayed(infantrySid);

        Report(AnalyticsTutorialStep.DeployInfantry2);
        ClearGuidance();
        TakeControlAndDeal();
    }

    private IEnumerator<Wait> StartTankDeploy()
    {
        Report(AnalyticsTutorialStep.SpawnedEnemyBuggy2);
        SendUnitToAttackSpot(CreateEnemy(buggySid, enemyStartPosition), upperSpotThirdPoint);
        // Gives the buggy time to travel from cell 103 towards 187, so that the speech about it
        // finds it on the field.
        yield return Wait.Seconds(5.7f);

        Report(AnalyticsTutorialStep.TankDialogue);
        yield return Say(MessageEnum.TankAgainsVehicles);
        AskForCard(tankSid, upperSpotFirstPoint);
        yield return CardPlayed(tankSid);

        Report(AnalyticsTutorialStep.TankDeployed);
        ClearGuidance();
        TakeControlAndDeal();
    }

    private IEnumerator<Wait> StartDeploySuppressors()
    {
        Report(AnalyticsTutorialStep.SpawnedEnemyRoketman);
        var enemyRocketman = CreateEnemy(rocketmanSid, enemyStartPosition);
        SendUnitToAttackSpot(enemyRocketman, upperSpotRightToThird);
        yield return Wait.Seconds(5);

        Report(AnalyticsTutorialStep.SupressorDialogue);
        yield return Say(MessageEnum.SuppressorsDialogue);
        AllowOrders();
        // Called before the card is asked for, so the suppressors themselves draw the first
        // answer: CounterTo gives rocketmen, who set out seven seconds later for a random attack
        // cell unless the enemy's side is full. The next squad draws none.
        AnswerCards();
        MarkUnits(enemyRocketman);
        AskForCard(supressorSid, upperSpotSecondPoint);
        yield return CardPlayed(supressorSid);

        ClearGuidance();
        GiveControl();
    }

    /// <summary>A player who then rests is shown the other spot.</summary>
    private IEnumerator<Wait> StartShowHints()
    {
        yield return Wait.Seconds(4);
        // The card is passed as a function, so it is looked up when SuggestCard calls it and not
        // now, while the hand may still change.
        yield return SuggestCard(() => GetCardFromDeck(supressorSid), lowerSpotThirdPoint, afterIdleSeconds: 3);
    }
}
