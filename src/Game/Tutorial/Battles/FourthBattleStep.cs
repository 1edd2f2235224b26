/*
 * Plays a battle in which a guard fights two enemies already on the field and is then led to a
 * healing crate. BattleCoreInitialized places the stormtrooper and a damaged buggy, and
 * StartDeployGuard stores the player's squad in the guard field, which the next two lessons read.
 * In the crate lesson StartDeployPickup watches for the end while GuideGuardToCrate loops beside
 * it, until the former stops it. StartHintDestroyEnemy closes the script by giving control and
 * switching on the crates, spot hints and enemy answers of the base class.
 */
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Battle.Units.Orders;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>The guard is sent at an enemy, comes out of it battered, and is ordered onto a crate that heals it.</summary>
public sealed class FourthBattleStep : FightButtonBattleStep
{
    private const int upperSpotFirstPoint = 187;
    private const int upperSpotSecondPoint = 188;
    private const int upperSpotAboveSecond = 209;
    private const int lowerSpotSecondPoint = 141;
    private const int lowerSpotThirdPoint = 142;
    private const int lowerSpotRightToThird = 143;
    /// <summary>
    /// The same cell as lowerSpotThirdPoint, so the crate lies on one of the cells to which the
    /// enemy's answers are sent.
    /// </summary>
    private const int bonusDropPoint = 142;
    private const int BuggyDamage = 1200;
    private const float HandDelay = 2;

    private ScriptedUnit guard = null!;
    private ScriptedUnit enemyBuggy = null!;
    private ScriptedUnit enemyStormtrooper = null!;

    /// <summary>
    /// Keep this order in step with the speeches in Init: DestroyEnemy is 1 and pairs with the
    /// second one, TakeCommand.
    /// </summary>
    private enum MessageEnum
    {
        GuardDialogue,
        DestroyEnemy,
        BaseRepair,
    }

    protected override BattlePlan Plan { get; } = new()
    {
        CardsPool = [infantrySid, tankSid, supressorSid, rocketmanSid, buggySid, artillerySid, uokerSid, guardSid],
        InitialDraw = [guardSid, infantrySid],
        PlayerGun = new(Damage: 3000, ReloadTime: 6000),
        EnemyGun = new(Damage: 1000, ReloadTime: 10000),
        Won = AnalyticsTutorialStep.EnemyBaseDestroyed4,
    };

    protected override AnalyticsTutorialStep Started => AnalyticsTutorialStep.FourthBattleStart;

    protected override AnalyticsTutorialStep Loaded => AnalyticsTutorialStep.FourthBattleLoaded;

    protected override int enemyStartPosition => 145;

    protected override int[] enemyAttackPositions => [upperSpotFirstPoint, upperSpotSecondPoint, lowerSpotSecondPoint, lowerSpotThirdPoint];

    private static IUnit? UnitOnCrate => Pathfinder.GetUnitInPosition(bonusDropPoint, CellOccupationType.FullOccupation);

    /// <summary>It has settled down to shoot at the base, where the guard will never get at it.</summary>
    private bool HasBuggySlippedPast => enemyBuggy.Unit.Target.CurrentTarget is { } target && !UnitsController.IsSquad(target);

    private bool IsGuardSelected => unitsController.SelectedUnit == guard.Unit;

    private bool IsGuardOnItsWay => guard.Unit.Move.FinalCell == bonusDropPoint;

    public override void Init(Action? OnFinished)
    {
        base.Init(OnFinished);
        messages.AddRange(Speech(TrainingTexts.Guard, guardSid), Speech(TrainingTexts.TakeCommand), Speech(TrainingTexts.BaseRepair));
    }

    protected override void BattleCoreInitialized()
    {
        base.BattleCoreInitialized();
        enemyStormtrooper = CreateEnemy(stormtrooperSid, upperSpotAboveSecond);
        enemyBuggy = CreateEnemy(buggySid, lowerSpotRightToThird);
        // The buggy enters the battle already hurt, so its health cannot tell whether the guard
        // has hit it. SetEnemyAttackGuard therefore looks for damage on the stormtrooper and only
        // for death on the buggy.
        enemyBuggy.Unit.OrderHandler(this, new OnTakeDamageArguments(BuggyDamage, isSplashDamage: false));
    }

    protected override IEnumerator<Wait>[] Script() => [StartDeployGuard(), SetEnemyAttackGuard(), StartDeployPickup(), StartHintDestroyEnemy()];

    protected override IEnumerator<Wait> ShowBaseRepairMessage()
    {
        yield return Say(MessageEnum.BaseRepair, playerBase.UnitTransform.Position + new Vector3(0, 1.5f, 0), diameter: 400);
        TutorialMessage.FocusManager.Hide();
    }

    private IEnumerator<Wait> StartDeployGuard()
    {
        Report(AnalyticsTutorialStep.GuardDialogue);
        yield return Say(MessageEnum.GuardDialogue);
        yield return Wait.Seconds(0.2f);

        MarkUnits(enemyStormtrooper, enemyBuggy);
        AskForCard(guardSid, upperSpotAboveSecond);
        yield return CardPlayed(guardSid);

        Report(AnalyticsTutorialStep.DeployGuard);
        guard = PlayedSquad;
        ClearGuidance();
        TakeControlAndDeal();
        SendUnitToAttackSpot(enemyBuggy, upperSpotFirstPoint);
    }

    private IEnumerator<Wait> SetEnemyAttackGuard()
    {
        // IsUnhurt is also false for a dead unit, so the stormtrooper's first wound and its death
        // both end this wait.
        yield return Await(() => !enemyStormtrooper.IsUnhurt || !enemyBuggy.IsAlive || !guard.IsAlive);
        SendUnitToAttackPlayerUnits(enemyStormtrooper);
        SendUnitToAttackPlayerUnits(enemyBuggy);
        // Without the last condition a buggy that shoots at the base out of the guard's reach
        // would keep both alive and the script waiting. It stands last because it reads the
        // buggy's Unit, which may belong to somebody else once the buggy is dead.
        yield return Await(() => !enemyBuggy.IsAlive || !guard.IsAlive || HasBuggySlippedPast);
    }

    /// <summary>The lesson ends with whoever steps on the crate first, or with the guard.</summary>
    private IEnumerator<Wait> StartDeployPickup()
    {
        if (!guard.IsAlive)
        {
            yield break;
        }

        DropManager().ForceDropBonus(bonusDropPoint, MapBonusDropType.FullHeal);
        // With nothing selected, the guide begins by asking the player to select the guard.
        Core.DeselectUnit();
        var guiding = Run(GuideGuardToCrate());
        // Any unit on the cell ends the lesson, an enemy too, since UnitOnCrate does not look at
        // the side.
        yield return Wait.Until(() => UnitOnCrate is not null || !guard.IsAlive);

        guiding.Stop();
        HideDrag();
        Hints.HideHint();
        // IsAlive is needed beside the comparison: after the guard's death its pooled object could
        // return as another unit, and that unit on the crate would equal guard.Unit.
        if (guard.IsAlive && UnitOnCrate == guard.Unit)
        {
            Report(AnalyticsTutorialStep.BonusPickup);
            Hints.ShowHint(guard.Unit.UnitTransform, TrainingTexts.GuardHealed, overrideOffset: true, verticalOffset: 150);
        }
    }

    /// <summary>Begins again if the player lets the guard go, or it is stopped on its way.</summary>
    private IEnumerator<Wait> GuideGuardToCrate()
    {
        yield return Wait.Seconds(1);
        TutorialMessage.BlockEnable = false;
        SelectionEnable = MoveOrderEnable = true;
        // The crate's cell is the only destination offered, so an order given in this lesson
        // cannot lead the guard elsewhere.
        RestrictMoveOrderPositions([bonusDropPoint]);
        for (var isFirstTry = true; ; isFirstTry = false)
        {
            if (!IsGuardSelected)
            {
                PointAt(guard.Unit.UnitTransform);
                HintOver(guard, TrainingTexts.SelectGuard, height: 2);
                yield return Wait.Until(() => IsGuardSelected);
            }

            if (isFirstTry)
            {
                Report(AnalyticsTutorialStep.SelectGuard);
            }

            TutorialMessage.HandPointer.HidePointer();
            TutorialMessage.HexPointManager.ShowHexPoint(bonusDropPoint);

            // Under the crate, as the guard stands above it.
            Hints.ShowHint(PositionOf(bonusDropPoint), TrainingTexts.TakeCrate, overrideOffset: true, verticalOffset: -60);
            var handTime = Clock.Time + HandDelay;
            // The hand appears only if the player hesitates. With the guard selected at clock time
            // 40, it comes at 42 unless he gives the order or drops the selection first.
            yield return Wait.Until(() => IsGuardOnItsWay || !IsGuardSelected || Clock.Time >= handTime);
            if (!IsGuardOnItsWay && IsGuardSelected)
            {
                PointAt(PositionOf(bonusDropPoint));
                yield return Wait.Until(() => IsGuardOnItsWay || !IsGuardSelected);
                TutorialMessage.HandPointer.HidePointer();
            }

            // While the guard is heading for the crate the loop rests here. If its destination
            // changes, or the selection was lost before any order, the next pass starts again from
            // the selection.
            yield return Wait.Until(() => !IsGuardOnItsWay);
        }
    }

    private IEnumerator<Wait> StartHintDestroyEnemy()
    {
        yield return Wait.Seconds(2);
        Hints.HideHint();
        SendUnitToAttackSpot(CreateEnemy(buggySid, enemyStartPosition), lowerSpotSecondPoint);
        yield return Say(MessageEnum.DestroyEnemy);

        GiveControl();
        BeginBonusDrop(bonusDropPoint, [118, 120, 140, 144, 166, 186]);
        HintAtSpots();
        // Switched on last, so the guard's own card brings no answer. The first squad sent from
        // here on does, the second does not, and so on by turns.
        AnswerCards();
    }
}
