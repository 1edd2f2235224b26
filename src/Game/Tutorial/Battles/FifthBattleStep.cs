/*
 * Supplies the fifth training battle with its deck, gun power, analytics steps and enemy cells,
 * and overrides the hooks of its base step. In the menu, WindowBattleOpened reports the step and
 * LeadOnFrom points at the fight button. On the field, FinishWaitForBattleStart begins the bonus
 * drops, and Script supplies a single routine that frees the player and suggests a first card.
 */
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>The exam: a whole deck, crates and an enemy who answers, with no lesson and nothing locked, in the menu or on the field.</summary>
public sealed class FifthBattleStep : FightButtonBattleStep
{
    private const int upperSpotFirstPoint = 231;
    private const int upperSpotSecondPoint = 232;
    private const int lowerSpotSecondPoint = 99;
    private const int lowerSpotThirdPoint = 100;
    private const int bonusDropPoint = 121;

    protected override BattlePlan Plan { get; } = new()
    {
        CardsPool = [infantrySid, tankSid, supressorSid, rocketmanSid, buggySid, artillerySid, uokerSid, guardSid],
        PlayerGun = new(Damage: 3000, ReloadTime: 6000),
        EnemyGun = new(Damage: 1000, ReloadTime: 7000),
        Won = AnalyticsTutorialStep.EnemyBaseDestroyed5,
    };

    protected override AnalyticsTutorialStep Started => AnalyticsTutorialStep.FifthBattleStart;

    protected override AnalyticsTutorialStep Loaded => AnalyticsTutorialStep.FifthBattleLoaded;

    protected override int enemyStartPosition => 167;

    protected override int[] enemyAttackPositions => [upperSpotFirstPoint, upperSpotSecondPoint, lowerSpotSecondPoint, lowerSpotThirdPoint];

    protected override bool HasRoomBetweenSpots => true;

    protected override void WindowBattleOpened(WindowBattle windowBattle)
    {
        // Reported before the base handler, so this step precedes anything that handler does.
        Report(AnalyticsTutorialStep.MenuLoaded4);
        base.WindowBattleOpened(windowBattle);
    }

    protected override IEnumerator<Wait> LeadOnFrom(Window? window)
    {
        // Lifted before the window is checked, so the player is free to act whichever window is
        // open; only the battle window gets a new hint.
        TutorialMessage.BlockEnable = false;
        Hints.HideHint();
        if (window is WindowBattle home)
        {
            yield return Wait.Seconds(0.5f);
            // Read after the pause, so the hint goes where the button stands by then.
            var place = ManagerUtility.WindowManager.GetCanvasRelatedPosition(home.fightButton.Position);
            Hints.ShowHint(place, TrainingTexts.FinalExam, overrideOffset: true, verticalOffset: 100);
        }
    }

    protected override void FinishWaitForBattleStart()
    {
        base.FinishWaitForBattleStart();
        // The 99 here equals lowerSpotSecondPoint but is not tied to it, so a change to one must
        // be checked against the other.
        BeginBonusDrop(bonusDropPoint, [99, 144, 209]);
    }

    protected override IEnumerator<Wait>[] Script() => [WaitForFirstCardUse()];

    private IEnumerator<Wait> WaitForFirstCardUse()
    {
        // Control is given before the suggestion, because the routine then waits there.
        GiveControl();
        HintAtSpots();
        AnswerCards();
        // The card is passed as a function, so it can be looked up later than this call; an empty
        // hand gives the default instead of throwing.
        yield return SuggestCard(() => playerHand.Cards.ElementAtOrDefault(0), upperSpotFirstPoint, afterIdleSeconds: 10);
    }
}
