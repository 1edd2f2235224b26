/*
 * Guides the player from window to window to the fight button and makes that button start the
 * training battle. StepBegun starts GuideToFightButton, which runs LeadOnFrom for the current
 * window and stops it when CurrentWindow changes. The first home window it meets goes to
 * WindowBattleOpened, which keeps the button's own action in ordinaryFight and puts BattleStarted
 * in its place. StopStep relies on those fields to give the button its action back.
 */
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.Tutorial.Battles;

// The way from wherever the player is in the menu to the fight button.
public abstract partial class FightButtonBattleStep
{
    private const float PointerDelay = 0.5f;
    private const float FocusMargin = 1.1f;

    private Button? fightButton;
    private Action? ordinaryFight;
    private Node? glow;
    private Routine? guide;

    public override void StepBegun()
    {
        base.StepBegun();
        guide = StartRoutine(GuideToFightButton());
    }

    public override void StopStep()
    {
        // If the home screen never came up, fightButton is still null and there is nothing to
        // restore.
        fightButton.OrNull()?.OnClick = ordinaryFight;
        fightButton = null;
        glow.OrNull()?.Destroy();
        base.StopStep();
    }

    /// <summary>Shuts off everything but the button that leads on from this window.</summary>
    protected virtual IEnumerator<Wait> LeadOnFrom(Window? window)
    {
        var shell = MainWindow.Instance!;
        var button = window switch
        {
            WindowBattle home => home.fightButton,
            { IsBaseWindow: true } => shell.mapButton.Node,
            { ShowCloseButton: true } => shell.BackBtn.Node,

            // A chest, an upgrade or a dialog is left by its own means.
            _ => null,
        };
        shell.WindowsSwitchEnabled = window is not WindowBattle;
        TutorialMessage.BlockEnable = button is not null;
        if (button is not RectNode target)
        {
            yield break;
        }

        yield return Wait.Seconds(PointerDelay);
        PointAt(target);
        TutorialMessage.SetInteractionZone(target);
        // The home window is left out even if it is a base window, so the wider focus area, 220
        // for a target 200 wide, goes to the map button alone.
        if (window is { IsBaseWindow: true } and not WindowBattle)
        {
            TutorialMessage.FocusManager.ActivateFocusAreaOnUI(target, target.Width * FocusMargin);
        }
    }

    /// <summary>The home screen has come up for the first time since the step began.</summary>
    protected virtual void WindowBattleOpened(WindowBattle windowBattle)
    {
        Tutorial.CancelGuideToTab();
        fightButton = windowBattle.fightButton.Require<Button>();
        ordinaryFight = fightButton.OnClick;
        fightButton.OnClick = BattleStarted;
        glow = TutorialManager.toBattleButtonGlow().Spawn(fightButton.Node).Node;
    }

    private IEnumerator<Wait> GuideToFightButton()
    {
        while (true)
        {
            var window = CurrentWindow;
            // The null check keeps a return to the home screen from hooking the button twice; a
            // second pass would store BattleStarted itself as ordinaryFight.
            if (window is WindowBattle home && fightButton is null)
            {
                WindowBattleOpened(home);
            }

            var leading = StartRoutine(LeadOnFrom(window));
            yield return Wait.Until(() => CurrentWindow != window);
            leading.Stop();
            StopPointing();
        }
    }

    private void BattleStarted()
    {
        // A press counts only while the guide runs; with no guide, or a finished one, nothing is
        // reported or started.
        if (guide is not { IsDone: false })
        {
            return;
        }

        StopAllRoutines();
        StopPointing();
        Report(Started);
        Tutorial.StartTutorialBattle();
    }
}
