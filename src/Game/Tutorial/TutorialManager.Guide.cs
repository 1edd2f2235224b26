/*
 * Keeps the tutorial hand on a side button while the open base window belongs to another tab.
 * GuidePlayerToTab judges the current window at once; after that each opening is judged
 * immediately and each closing after GuideDelay. All of these go through GuideFrom, and
 * pointerShown keeps showing and hiding in pairs. The guide stays subscribed after the tab is
 * reached, until CancelGuideToTab.
 */
using GaleFront.Game.Tutorial.Overlay;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.Tutorial;

// The hand on a side button, shown for as long as the player is on another tab.
public sealed partial class TutorialManager
{
    private const float GuideDelay = 1;

    private LeftMenuButtonType currentTargetMenuButton;
    private bool pointerShown;
    private Routine? delayedGuide;

    public void GuidePlayerToTab(LeftMenuButtonType targetMenuButton)
    {
        if (targetMenuButton == currentTargetMenuButton)
        {
            return;
        }

        // Must come before the assignment, because cancelling resets the target to NotDefined.
        CancelGuideToTab();
        currentTargetMenuButton = targetMenuButton;
        GuideFrom(ManagerUtility.WindowManager.currentOpenedWindow);

        // A tab never announces that it is fully open, so every opening counts.
        Events.OnWindowOpened += ShowToGoToTab;
        Events.OnWindowClosed += DelayShowToGoToTab;
    }

    public void CancelGuideToTab()
    {
        HideGuide();
        currentTargetMenuButton = LeftMenuButtonType.NotDefined;
        StopRoutine(delayedGuide);
        Events.OnWindowOpened -= ShowToGoToTab;
        Events.OnWindowClosed -= DelayShowToGoToTab;
    }

    private void ShowToGoToTab(WindowOpenedEventData opened) => GuideFrom(opened.openedWindow);

    private void DelayShowToGoToTab(WindowClosedEventData closed)
    {
        // Closings in quick succession restart the delay, leaving one check pending.
        StopRoutine(delayedGuide);
        delayedGuide = After(GuideDelay, () => GuideFrom(ManagerUtility.WindowManager.currentOpenedWindow));
    }

    private void GuideFrom(Window? window)
    {
        // No window, or one that is not a base window, hides the hand as well.
        if (window is not { IsBaseWindow: true } || window.ButtonType == currentTargetMenuButton)
        {
            HideGuide();
        }
        else if (!pointerShown && Scenes.FindAll<LeftMenuButton>() is [var first, ..] buttons)
        {
            pointerShown = true;
            TutorialMessage.HandPointer.ShowPointerInMenu((buttons.Find(button => button.buttonType == currentTargetMenuButton) ?? first).RectNode, playActivity: true);
        }
    }

    private void HideGuide()
    {
        if (pointerShown)
        {
            pointerShown = false;
            // Reads the field, since the property would build an overlay only to hide its hand.
            tutorialMessage.OrNull()?.HandPointer.HidePointerInMenu();
        }
    }
}
