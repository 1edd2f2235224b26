/*
 * Plays the opening battle, in which infantry takes a spot, a buggy contests it, and a tank and
 * rocketmen answer. StepBegun puts up the loading screen and starts the battle a frame later if
 * there is a connection. Script lists the lessons in the order in which they depend on each other:
 * the infantry and enemyBuggy fields are filled by one lesson and read by later ones.
 * CheckSpotControl is started by the buggy's lesson and goes on beside those that follow.
 */
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>The first thing that a new player meets: a card goes onto a cell, a spot brings the big gun, and a tank beats a buggy.</summary>
public sealed class FirstBattleStep : TutorialBattleStepBase
{
    private const int firstPointOnSpotToGo = 120;
    private const int secondPointOnSpotToGo = 143;
    private const int thirdPositionOnSpotForEnemy = 121;
    private const int enemyPositionNearBase = 169;

    private ScriptedUnit infantry = null!;
    private ScriptedUnit enemyBuggy = null!;

    /// <summary>
    /// The members stand in the order in which Init adds the speeches, so change both together.
    /// DestroyEnemy is 5 and pairs with the sixth speech, RetakeTheSpot.
    /// </summary>
    private enum MessageEnum
    {
        Welcome,
        Indicator,
        ContestedBigGun,
        Order,
        BaseRepair,
        DestroyEnemy,
    }

    /// <summary>
    /// The three cards that the script asks for are all in InitialDraw. The guns favour the player
    /// heavily: in one enemy reload of 15000 his gun can reload four times (4 x 3500 = 14000),
    /// which is 20000 damage against 1000.
    /// </summary>
    protected override BattlePlan Plan { get; } = new()
    {
        CardsPool = [infantrySid, stormtrooperSid, tankSid, rocketmanSid, buggySid],
        InitialDraw = [infantrySid, tankSid, rocketmanSid, stormtrooperSid],
        PlayerGun = new(Damage: 5000, ReloadTime: 3500),
        EnemyGun = new(Damage: 1000, ReloadTime: 15000),
        Won = AnalyticsTutorialStep.EnemyBaseDestroyed1,
    };

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.AddRange(
            Speech(TrainingTexts.Welcome),
            Speech(TrainingTexts.Indicator),
            Speech(TrainingTexts.ContestedBigGun),
            Speech(TrainingTexts.Order),
            Speech(TrainingTexts.BaseRepair),
            Speech(TrainingTexts.RetakeTheSpot));
    }

    public override void Begin()
    {
        base.Begin();
        ManagerUtility.AnalyticsManager.SendTutorialStartEvent(AnalyticsManager.TutorialId);
    }

    public override void StepBegun()
    {
        base.StepBegun();
        TutorialMessage.BlockEnable = true;
        TutorialManager.tutorialLoadingScreen().Spawn(ManagerUtility.WindowManager.CanvasObject).Sprite = ManagerUtility.Sprite.GetLoadingBackround("gf_bg");
        // Without a connection this method starts no battle, and the loading screen spawned above
        // stays up.
        if (InternetReachability.IsInternetConnected)
        {
            After(Wait.Frame, Tutorial.StartTutorialBattle);
        }
    }

    protected override void BattleCoreInitialized()
    {
        Report(AnalyticsTutorialStep.TutorialStart);
        base.BattleCoreInitialized();
    }

    protected override IEnumerator<Wait>[] Script() =>
        [Welcome(), ShowToDeployInfantryOnSpot(), WaitForCapture(), BuggyFightOffSpot(), TellToDeployTank(), ShowToDeployRocketman()];

    protected override IEnumerator<Wait> ShowBaseRepairMessage()
    {
        yield return Say(MessageEnum.BaseRepair, playerBase.UnitTransform.Position, diameter: 500);
        yield return Wait.Seconds(0.5f);
        yield return Say(MessageEnum.DestroyEnemy, MiddleOf(Core.Spots.spots[0]) + new Vector3(0, 0.5f, 0), diameter: 450);
        TutorialMessage.FocusManager.Hide();
    }

    private IEnumerator<Wait> Welcome()
    {
        Report(AnalyticsTutorialStep.Dialogue1);
        PointAt(TutorialMessage.skipDialogueButton);
        yield return Say(MessageEnum.Welcome);
    }

    private IEnumerator<Wait> ShowToDeployInfantryOnSpot()
    {
        AskForCard(infantrySid, secondPointOnSpotToGo);
        yield return CardPlayed(infantrySid);

        Report(AnalyticsTutorialStep.DeployInfantry);
        // WaitForCapture needs this squad, so it is stored as soon as the card has been played and
        // before control lets the player send others.
        infantry = PlayedSquad;
        ClearGuidance();
        TakeControlAndDeal();
    }

    private IEnumerator<Wait> WaitForCapture()
    {
        var target = enemyBase.UnitTransform.Position + new Vector3(-0.45f, 1.1f, 0);
        TutorialMessage.FocusManager.ActivateFocusArea(target, diameter: 500);
        Hints.ShowHint(target, TrainingTexts.EnemyBase, overrideOffset: true, verticalOffset: 130);
        // The second condition matters when the infantry falls before it has taken the gun:
        // waiting for the capture alone could then hold up the script for good.
        yield return Await(() => BigGunOwner == PlayerFraction || !infantry.IsAlive);
        yield return Wait.Seconds(0.8f);
        TutorialMessage.FocusManager.Hide();
    }

    private IEnumerator<Wait> BuggyFightOffSpot()
    {
        Report(AnalyticsTutorialStep.SpawnedEnemyBuggy);
        enemyBuggy = CreateEnemy(buggySid, enemyPositionNearBase);
        SendUnitToAttackSpot(enemyBuggy, thirdPositionOnSpotForEnemy);
        // Ends at once if the player does not hold the gun at this point, as when the infantry
        // died without a capture. The buggy is then alive on its way, and the hint below still
        // appears.
        yield return Await(() => BigGunOwner != PlayerFraction || !enemyBuggy.IsAlive);

        if (enemyBuggy.IsAlive)
        {
            // Above the spot it would hide the gun and its meter, of which it speaks.
            HintUnder(Core.Spots.spots[0], TrainingTexts.SpotContested);
        }

        yield return Wait.Seconds(2);
        // Started without a yield, so this lesson ends here and the tank's can begin while the
        // check goes on waiting for the buggy's death.
        Run(CheckSpotControl());
    }

    private IEnumerator<Wait> TellToDeployTank()
    {
        yield return Wait.Seconds(1);
        MarkUnits(enemyBuggy);
        AskForCard(tankSid, firstPointOnSpotToGo);
        yield return CardPlayed(tankSid);

        Report(AnalyticsTutorialStep.DeployTank);
        HideDrag();
        AllowOrders();
    }

    private IEnumerator<Wait> ShowToDeployRocketman()
    {
        playerHand.GiveNextCard();
        yield return Wait.Seconds(1.2f);
        AskForCard(rocketmanSid, secondPointOnSpotToGo);
        yield return CardPlayed(rocketmanSid);

        Report(AnalyticsTutorialStep.DeployRocketman);
        HideDrag();
        GiveControl();
    }

    /// <summary>Runs beside the script, as the buggy may fall at any point of it.</summary>
    private IEnumerator<Wait> CheckSpotControl()
    {
        yield return Wait.Until(() => !enemyBuggy.IsAlive);
        yield return Wait.Seconds(1);
        // If the player already holds the gun a second after the buggy's death, no hint appears,
        // the wait below passes at once and the capture is reported. Otherwise the report waits
        // until he takes the spot.
        if (BigGunOwner != PlayerFraction)
        {
            Hints.ShowHint(PositionOf(secondPointOnSpotToGo) + Vector3.UnitY, TrainingTexts.SendCapturers);
        }

        yield return Wait.Until(() => BigGunOwner == PlayerFraction);
        Report(AnalyticsTutorialStep.PlayerCaptureSpot);
    }
}
