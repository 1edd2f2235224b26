using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Registry;
using GaleFront.Game.Battle.Hud.Hand;
using GaleFront.Game.Battle.Hud.Timers;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Units;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Home.Results;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>
/// Turns an ordinary battle against the bot into a training battle: the step deals the hand, takes the touches, plays the enemy and ends
/// the battle itself. A battle gives its <see cref="Plan"/> and its <see cref="Script"/>.
/// </summary>
public abstract partial class TutorialBattleStepBase : TutorialStepBase
{
    private const int tutorialAIDifficulty = 2;
    private const float ScriptDelay = 1;
    private const float ResultDelay = 4;
    private const string StoppedClock = "--:--";

    /// <summary>Above the squad counter, and clear of the grey cards that the hint explains.</summary>
    private const float LimitHintHeight = 210;

    private bool isInBattle;

    protected TutorialPlayerHand playerHand { get; private set; } = null!;

    protected IUnit playerBase { get; private set; } = null!;

    protected IUnit enemyBase { get; private set; } = null!;

    protected abstract BattlePlan Plan { get; }

    protected static BattleCore Core => BattleCore.Instance;

    protected static BattleEventManager BattleEvents => Events.Battle;

    protected static UnitsController unitsController => Core.Units;

    protected static IPathfinder Pathfinder => Core.Pathfinder;

    protected static FractionType PlayerFraction => Core.PlayerFraction;

    protected static FractionType EnemyFraction => Core.EnemyFraction;

    protected static FractionType BigGunOwner => Core.Spots.BigGun!.Info.Fraction;

    public override void Begin()
    {
        base.Begin();
        Events.OnBattleCoreInit -= BattleCoreInitialized;
        Events.OnBattleCoreInit += BattleCoreInitialized;
    }

    public override void StopStep()
    {
        Events.OnBattleCoreInit -= BattleCoreInitialized;
        if (isInBattle)
        {
            isInBattle = false;
            LeaveBattle();
        }

        base.StopStep();
    }

    /// <summary>The phases of the lesson. They run one after another, from a second after the start, with every control locked at first.</summary>
    protected abstract IEnumerator<Wait>[] Script();

    /// <summary>The field is built, and the countdown is yet to come.</summary>
    protected virtual void BattleCoreInitialized()
    {
        Events.OnBattleCoreInit -= BattleCoreInitialized;
        Tutorial.CancelGuideToTab();
        isInBattle = true;
        playerBase = Core.GetPlayer(PlayerFraction)!.Base!;
        enemyBase = Core.GetPlayer(EnemyFraction)!.Base!;

        Core.OnBattleStart -= Core.InitPlayerHand;
        Core.OnBattleStart += InitTutorialHand;
        BattleEvents.OnBattleStart += FinishWaitForBattleStart;
        Core.UnsubscribeBattleEndRequest();
        Events.OnBattleEndResult += BattleEnd;

        TakeTouches();
        PrepareOverrides();
    }

    /// <summary>The countdown is over and the hand is dealt.</summary>
    protected virtual void FinishWaitForBattleStart()
    {
        Core.TimerBattle.SetTimerActivity(false);
        Core.TimerBattle.OnTimeUpdate?.Invoke(StoppedClock);
        Core.InitializeAICore(tutorialAIDifficulty);
        Core.Ai!.SetAIActivity(false);

        CorrectPlayersBasesHP();
        LockControls();
        BattleEvents.OnCardUse += NoteCardUse;
        BattleEvents.OnUnitDead += UnitDead;
        BattleEvents.OnCardUseNotEnoughLimit += NotEnoughUnitsLimit;
        NextSubStepDelayed(ScriptDelay, () => Run(Script()));
    }

    /// <summary>Lets go of the battle, which may have gone with its scene already.</summary>
    protected virtual void LeaveBattle()
    {
        Core.OnBattleStart -= InitTutorialHand;
        BattleEvents.OnBattleStart -= FinishWaitForBattleStart;
        BattleEvents.OnCardUse -= NoteCardUse;
        BattleEvents.OnUnitDead -= UnitDead;
        BattleEvents.OnCardUseNotEnoughLimit -= NotEnoughUnitsLimit;
        Events.OnBattleEndResult -= BattleEnd;

        ReleaseTouches();
        DropOverrides();
        FinishAllCoroutines();
        markedUnits.Clear();
        isMessageOnItsWay = isMessageShown = false;
    }

    protected virtual void Victory() => Report(Plan.Won);

    /// <summary>Also after a draw or a surrender. The step has begun again, and waits for the menu.</summary>
    protected virtual void Defeat() => ShowResult(won: false, rewardsData: null);

    protected override void StepFinished()
    {
        StopStep();
        OnStepFinishedResultData -= ShowRewards;
        OnStepFinishedResultData += ShowRewards;
        base.StepFinished();
    }

    /// <summary>The step was stopped before its report went out.</summary>
    protected override void StepFinishedSuccess(JObject reply)
    {
    }

    protected override void StepFinishedFailure() => ShowResult(won: true, rewardsData: null);

    private static void ShowRewards(JObject reply) => ShowResult(won: true, reply);

    /// <summary>The window's button is the only way back to the menu. The wait belongs to the battle, and ends if that is left.</summary>
    private static void ShowResult(bool won, JObject? rewardsData) => BattleCore.Current?.After(ResultDelay, () =>
    {
        var window = WindowBattleEnd.Open(won);
        if (rewardsData is not null)
        {
            window?.ShowReward(rewardsData);
        }
    });

    private void InitTutorialHand()
    {
        var isScripted = Plan.InitialDraw.Length > 0;
        Core.PlayerHand = playerHand = BattleManager.Obtain<TutorialPlayerHand>(Core.CanvasBattle.GamePanelHolder);
        playerHand.Fraction = PlayerFraction;
        playerHand.OverrideCardsPool([.. Plan.CardsPool]);
        playerHand.PreInitUnitsModels();
        playerHand.startCardCount = isScripted ? 1 : BaseHand.MAXCARDINHAND;
        playerHand.ToggleCardGive(!isScripted);
        playerHand.Init();
        playerHand.ForceInitCardsLevels();
        playerHand.SetInitialCardsDraw([.. Plan.InitialDraw]);
        Core.GiveHand(PlayerFraction, playerHand);

        Core.TimerEnergy.SetTime(Core.TimerEnergy.TimePerEnergy / 2);
        playerHand.SetEnergy(EnergyTimer.MAXENERGY);
    }

    private void UnitDead(UnitDeadEventData eventData)
    {
        CancelUnitAttackSpot(eventData.deadUnit);
        StopEnemyUnitAttackPlayerUnits(eventData.deadUnit);
        if (markedUnits.RemoveAll(marked => !marked.IsAlive) > 0)
        {
            MarkUnits([.. markedUnits]);
        }
    }

    private void NotEnoughUnitsLimit()
    {
        var counter = ManagerUtility.WindowManager.GetCanvasRelatedPosition(playerHand.UnitsLimit.limitTextObject.Position);
        Hints.ShowHint(counter, TrainingTexts.UnitsLimit, overrideOffset: true, verticalOffset: LimitHintHeight);
    }

    private void BattleEnd(BattleEndResultEventData eventData)
    {
        ClearGuidance();
        Hints.HideHint();
        TutorialMessage.HideAll();
        TutorialMessage.BlockEnable = false;
        ManagerUtility.WindowManager.CloseAllWindows();
        TutorialManager.GamePause(false);

        if (eventData.winner == PlayerFraction)
        {
            StepFinished();
            Victory();
        }
        else
        {
            StopStep();
            Begin();
            Defeat();
        }
    }
}
