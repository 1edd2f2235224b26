using GaleFront.Game.Net.State;
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Cards.Deck;
using GaleFront.Game.UI.Cards.Widgets;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Home;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.Tutorial.Steps;

/// <summary>
/// A step that plays in the menu as one routine. The routine waits on what the screen shows rather than on events: behind the blocker,
/// an event that has already passed would leave the player stuck for good.
/// </summary>
public abstract class MenuStep : TutorialStepBase
{
    /// <summary>Between a focus and the message about it.</summary>
    protected const float MessageDelay = 0.3f;

    protected const float CardFocusWidths = 1.4f * CardItem.Height / CardItem.Width;

    protected static MainWindow Shell => MainWindow.Instance!;

    protected static UserData User => ManagerUtility.User;

    public override void StepBegun()
    {
        base.StepBegun();
        StopAllRoutines();
        StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            yield return Wait.For(Script());
            StepFinished();
        }
    }

    /// <summary>Blocks the whole screen and the side buttons. A window that is still up, such as a chest's, can be finished all the same.</summary>
    protected static void LockMenu()
    {
        TutorialMessage.BlockEnable = true;
        Shell.WindowsSwitchEnabled = false;
    }

    /// <param name="widths">The circle's diameter, in widths of the widget.</param>
    protected static void FocusOn(RectNode widget, float widths) => TutorialMessage.FocusManager.ActivateFocusAreaOnUI(widget, widths * widget.Width);

    protected static Wait UntilCurrent<T>() where T : Window => Wait.Until(() => CurrentWindow is T);

    /// <summary>Until the player has closed whatever lies over the tabs.</summary>
    protected static Wait UntilOnTab() => Wait.Until(() => CurrentWindow is null or { IsBaseWindow: true });

    protected static IEnumerator<Wait> ReturnToBattleTab()
    {
        yield return UntilOnTab();
        if (CurrentWindow is not WindowBattle)
        {
            Shell.OpenMapWindow();
        }
    }

    /// <summary>Leaves only the cards button open until it is pressed, and locks the menu again.</summary>
    protected static IEnumerator<Wait> GuideToCardsWindow()
    {
        if (CurrentWindow is not WindowCardArmy)
        {
            Shell.WindowsSwitchEnabled = true;
            TutorialMessage.SetInteractionZone(Shell.cardsDeckButton.RectNode);
            Tutorial.GuidePlayerToTab(LeftMenuButtonType.Cards);
            yield return UntilCurrent<WindowCardArmy>();
            Tutorial.CancelGuideToTab();
        }

        LockMenu();
    }

    /// <summary>The step is finished when this ends, which it does at once if its goal is met or out of reach.</summary>
    protected abstract IEnumerator<Wait> Script();

    /// <summary>Shows a message, and waits until it has been read.</summary>
    protected Wait Say(int messageIndex)
    {
        var read = false;
        ShowTutorialMessage(messageIndex, () => read = true);
        return Wait.Until(() => read);
    }
}
