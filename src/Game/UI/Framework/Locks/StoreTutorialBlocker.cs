/*
 * Hides its node at creation if the tutorial is unfinished, and checks again at each step. It
 * listens until it is destroyed, not just while enabled, because the node it waits to show is
 * switched off.
 */
using GaleFront.Game.Tutorial;

namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>Hides its node until the last step of the tutorial.</summary>
public sealed class StoreTutorialBlocker : Component
{
    protected override void WhenCreated()
    {
        if (!ManagerUtility.User.IsTutorialFinished)
        {
            SetActive(false);
            ManagerUtility.EventManager.OnTutorialStepUpdate += Check;
        }
    }

    protected override void WhenDestroyed() => ManagerUtility.EventManager.OnTutorialStepUpdate -= Check;

    private void Check()
    {
        if (!TutorialManager.IsBefore(TutorialStep.GuideToRatingMode))
        {
            ManagerUtility.EventManager.OnTutorialStepUpdate -= Check;
            SetActive(true);
        }
    }
}
