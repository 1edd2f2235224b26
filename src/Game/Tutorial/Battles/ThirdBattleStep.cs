/*
 * Plays a battle about cards that send no squad: the player shells an enemy on the upper spot,
 * then lays a fortification before the enemy shells his riflemen. BattleCoreInitialized creates
 * enemyInfantry, StartDeployInfantry stores firstInfantry, and the later lessons read both.
 * Several lessons pause the battle while they wait for a card, and whichever routine plays on
 * after the card must lift that pause. The hero card's reload is held from the start of the battle
 * until its own lesson.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>Cards that send no squad: a barrage clears the spot, and the hero's skill saves the riflemen from the enemy's.</summary>
public sealed class ThirdBattleStep : FightButtonBattleStep
{
    private const int upperSpotFirstPoint = 208;
    private const int upperSpotSecondPoint = 187;
    private const int upperSpotThirdPoint = 186;
    private const int upperSpotRightToSecond = 188;
    private const int lowerSpotSecondPoint = 145;
    private const int lowerSpotThirdPoint = 122;

    private ScriptedUnit firstInfantry = null!;
    private ScriptedUnit enemyInfantry = null!;

    /// <summary>
    /// The values follow the speeches in Init and not the course of the battle: Alert is 3 though
    /// it is said before DestroyEnemy, which is 1 and pairs with TakeCommand.
    /// </summary>
    private enum MessageEnum
    {
        UokerFortifications,
        DestroyEnemy,
        BaseRepair,
        Alert,
    }

    protected override BattlePlan Plan { get; } = new()
    {
        CardsPool = [infantrySid, tankSid, supressorSid, rocketmanSid, buggySid, artillerySid, uokerSid],
        InitialDraw = [infantrySid, artillerySid, tankSid],
        PlayerGun = new(Damage: 3000, ReloadTime: 6000),
        EnemyGun = new(Damage: 1000, ReloadTime: 10000),
        Won = AnalyticsTutorialStep.EnemyBaseDestroyed3,
    };

    protected override AnalyticsTutorialStep Started => AnalyticsTutorialStep.ThirdBattleStart;

    protected override AnalyticsTutorialStep Loaded => AnalyticsTutorialStep.ThirdBattleLoaded;

    protected override int enemyStartPosition => 190;

    protected override int[] enemyAttackPositions => [upperSpotFirstPoint, upperSpotSecondPoint, lowerSpotSecondPoint, lowerSpotThirdPoint];

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.AddRange(
            Speech(TrainingTexts.HeroSkill),
            Speech(TrainingTexts.TakeCommand),
            Speech(TrainingTexts.BaseRepair),
            Speech(TrainingTexts.Alert, infantrySid));
    }

    protected override void BattleCoreInitialized()
    {
        base.BattleCoreInitialized();
        enemyInfantry = CreateEnemy(infantrySid, upperSpotRightToSecond);
    }

    protected override void FinishWaitForBattleStart()
    {
        base.FinishWaitForBattleStart();

        // The reload runs on through a pause. A bulwark laid before its lesson would take the only cell that the lesson allows.
        playerHand.HoldHeroCardReload();
    }

    protected override IEnumerator<Wait>[] Script() =>
        [StartDeployInfantry(), StartArtilleryDeploy(), StartFortificationDialogue(), StartDeployFortifications(), StartHintUnitSaved()];

    protected override IEnumerator<Wait> ShowBaseRepairMessage()
    {
        yield return Say(MessageEnum.BaseRepair, playerBase.UnitTransform.Position + new Vector3(0, 1.5f, 0), diameter: 400);
        TutorialMessage.FocusManager.Hide();
    }

    private IEnumerator<Wait> StartDeployInfantry()
    {
        SendUnitToAttackSpot(enemyInfantry, upperSpotSecondPoint);
        yield return Wait.Seconds(1.7f);

        // The battle stands still from here until the infantry card is played, so the enemy gets
        // no further than 1.7 seconds of its way.
        TutorialManager.GamePause(true);
        MarkCell(upperSpotThirdPoint);
        AskForCard(infantrySid, upperSpotThirdPoint);
        yield return CardPlayed(infantrySid);

        Report(AnalyticsTutorialStep.DeployInfantry3);
        firstInfantry = PlayedSquad;
        TutorialManager.GamePause(false);
        // Position is read once, so the hint marks where the enemy stood as the pause ended and
        // does not follow it.
        Hints.ShowHint(enemyInfantry.Position, TrainingTexts.ShellThem, overrideOffset: true, verticalOffset: 100);
        playerHand.GiveNextCard();
    }

    private IEnumerator<Wait> StartArtilleryDeploy()
    {
        var holding = StartRoutine(WaitForArtillery());
        MarkCell(upperSpotSecondPoint);
        AskForCard(artillerySid, upperSpotSecondPoint);
        yield return CardPlayed(artillerySid);

        Report(AnalyticsTutorialStep.DeployArtillery);
        // Stopped before the pause is lifted. Left running, it could take a later change of the
        // gun's owner for the riflemen's arrival and pause the battle with nobody to resume it.
        holding.Stop();
        TutorialManager.GamePause(false);
        ClearGuidance();
    }

    /// <summary>Holds the battle when the riflemen reach the spot, so that they do not settle the matter without the barrage.</summary>
    private IEnumerator<Wait> WaitForArtillery()
    {
        var owner = BigGunOwner;
        // Compares with the owner at the start of the lesson, so any change of hands counts, to
        // either side or to none. If the enemy is dead by then, the barrage is no longer needed to
        // settle the fight and nothing is paused.
        yield return Wait.Until(() => BigGunOwner != owner);
        if (enemyInfantry.IsAlive)
        {
            TutorialManager.GamePause(true);
        }
    }

    private IEnumerator<Wait> StartFortificationDialogue()
    {
        // The riflemen's death also ends the wait, so the lesson goes on even if they never take
        // the gun.
        yield return Await(() => BigGunOwner == PlayerFraction || !firstInfantry.IsAlive);

        // The camera lifts its own lock at the end of a glide.
        OnCameraFocusFinished = () => CameraMoveEnable = false;
        FocusCameraOnPoint(PositionOf(upperSpotThirdPoint) + new Vector3(0, 0, 2), force: true);
        yield return Wait.Seconds(1.5f);

        Report(AnalyticsTutorialStep.UokerDialogue);
        yield return Say(MessageEnum.UokerFortifications);
    }

    private IEnumerator<Wait> StartDeployFortifications()
    {
        AllowOrders();
        // Ends the hold set in FinishWaitForBattleStart, as the next line asks for the hero's card
        // at once.
        playerHand.ForceHeroCardReload();
        AskForCard(uokerSid, upperSpotThirdPoint);
        MarkCell(upperSpotThirdPoint);
        TutorialManager.GamePause(true);
        // The card is asked for as uokerSid but awaited as fortificationSid, the id that CardUsed
        // in the base class also knows as a card without a squad.
        yield return CardPlayed(fortificationSid);

        Report(AnalyticsTutorialStep.DeployFortification);
        TutorialManager.GamePause(false);
        ClearGuidance();
    }

    private IEnumerator<Wait> StartHintUnitSaved()
    {
        yield return Wait.Seconds(1);
        Report(AnalyticsTutorialStep.InfantryDialogue);
        yield return Say(MessageEnum.Alert);
        yield return Wait.Seconds(0.3f);

        // The enemy's barrage falls on cell 186, where the riflemen were deployed and the
        // fortification was asked for.
        Core.CardUse(EnemyFraction, artillerySid, upperSpotThirdPoint, upperSpotThirdPoint);
        yield return Wait.Seconds(2);
        // The riflemen may have died here or before the fortification lesson; the hint is then
        // skipped and the script goes on.
        if (firstInfantry.IsAlive)
        {
            HintOver(firstInfantry, TrainingTexts.SquadSaved, height: 2.5f);
        }

        yield return Wait.Seconds(2);
        Hints.HideHint();
        SendUnitToAttackSpot(CreateEnemy(buggySid, enemyStartPosition), upperSpotThirdPoint);
        yield return Say(MessageEnum.DestroyEnemy);

        ZoomOutCamera();
        GiveControl();
        // SpotHints records the owners of the spots when it is created, so the first hint is
        // judged against the state at this moment and not against the lessons before it.
        HintAtSpots();
        AnswerCards();
    }
}
