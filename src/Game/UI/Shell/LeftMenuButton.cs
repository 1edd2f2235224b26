/*
 * Runs a side bar button, which carries two separate signals. Activate and Deactivate, called from
 * outside, set the lit look through Light, while the glow follows the event manager's window
 * events whose ButtonType matches this button. A press goes to MainWindow, or to a "coming soon"
 * message if the button is locked. During the early tutorial some buttons hide themselves on being
 * enabled and return when the step is reached.
 */
using GaleFront.Game.Tutorial;
using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.UI.Shell;

/// <summary>A button of the side bar. It is lit while its tab is the chosen one, and glows while the tab's window is open.</summary>
public sealed partial class LeftMenuButton : Component
{
    private Badge notificationMarker = null!;
    private Node[] toggleElements = [];
    private Node[] deactiveteWhileActive = [];
    private Tween[] toggleElementsTweens = [];
    private Tween highlightTween = null!;

    public LeftMenuButtonType buttonType { get; private init; }

    public bool hideInTutorial { get; private init; }

    public bool isLocked { get; private init; }

    public bool IsLit { get; private set; }

    public int Notifications => notificationMarker.Count;

    public void OnClick()
    {
        if (isLocked)
        {
            SystemMessage.Instance.ComingSoonWarning();
        }
        else
        {
            MainWindow.Instance!.OpenWindowWithLeftButton(buttonType);
        }
    }

    public void Activate() => Light(true);

    public void Deactivate() => Light(false);

    public void ActivateHighlight() => highlightTween.PlayForward();

    public void DeactivateHighlight() => highlightTween.PlayReverse();

    public void SetNotifications(int notificationsAmount) => notificationMarker.Count = notificationsAmount;

    protected override void WhenCreated()
    {
        // The order matters: Deactivate sets the growth tweens to their end and plays them back,
        // and the line after it stops them at the start, so a new button does not visibly shrink.
        highlightTween.StopAtBeginning();
        Deactivate();
        Array.ForEach(toggleElementsTweens, tween => tween.StopAtBeginning());
        ManagerUtility.EventManager.OnWindowOpened += WindowOpened;
        ManagerUtility.EventManager.OnWindowClosed += WindowClosed;
    }

    protected override void WhenEnabled()
    {
        // The handler is added before the button hides, since it is the event that will show it
        // again. Map and Cards have hideInTutorial off and stay.
        if (hideInTutorial && TutorialManager.IsBefore(TutorialStep.FirstCardEquipStep))
        {
            ManagerUtility.EventManager.OnTutorialStepUpdate += TutorialStepFinished;
            SetActive(false);
        }
    }

    protected override void WhenDestroyed()
    {
        // Removed on destruction and not on disabling, because a button hidden by the tutorial
        // must go on hearing the steps. Removing a handler that was not added does nothing.
        ManagerUtility.EventManager.OnTutorialStepUpdate -= TutorialStepFinished;
        ManagerUtility.EventManager.OnWindowOpened -= WindowOpened;
        ManagerUtility.EventManager.OnWindowClosed -= WindowClosed;
    }

    private void Light(bool lit)
    {
        IsLit = lit;
        Array.ForEach(toggleElements, element => element.SetActive(lit));
        Array.ForEach(deactiveteWhileActive, element => element.SetActive(!lit));
        foreach (var tween in toggleElementsTweens)
        {
            // The tween is first put at the far end, so each change plays in full even if the last
            // was cut short: from 0 to 1 when lit, from 1 to 0 when not.
            tween.Factor = lit ? 0 : 1;
            tween.Play(forward: lit);
        }
    }

    private void WindowOpened(WindowOpenedEventData opened)
    {
        // A null openedWindow gives a null type, which equals no button, so nothing lights up.
        if (opened.openedWindow?.ButtonType == buttonType)
        {
            ActivateHighlight();
        }
    }

    private void WindowClosed(WindowClosedEventData closed)
    {
        if (closed.closedWindow.ButtonType == buttonType)
        {
            DeactivateHighlight();
        }
    }

    private void TutorialStepFinished()
    {
        // Earlier steps are ignored and the handler stays. Once the step is reached, it is removed
        // before the button is shown, and WhenEnabled no longer finds a reason to hide it.
        if (!TutorialManager.IsBefore(TutorialStep.FirstCardEquipStep))
        {
            ManagerUtility.EventManager.OnTutorialStepUpdate -= TutorialStepFinished;
            SetActive(true);
        }
    }
}
