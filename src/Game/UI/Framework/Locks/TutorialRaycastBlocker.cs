/*
 * Keeps the image from catching touches until the first card equip step, checking again on each
 * tutorial step update and unsubscribing once that step is reached.
 */
using GaleFront.Game.Tutorial;

namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>Lets touches through its node's image early in the tutorial.</summary>
public sealed class TutorialRaycastBlocker : Component
{
    protected override void WhenEnabled() => Check();

    protected override void WhenDestroyed() => ManagerUtility.EventManager.OnTutorialStepUpdate -= Check;

    private void Check()
    {
        var early = TutorialManager.IsBefore(TutorialStep.FirstCardEquipStep);
        Require<Image>().RaycastTarget = !early;
        // Removing before adding keeps a single subscription however often Check runs.
        ManagerUtility.EventManager.OnTutorialStepUpdate -= Check;
        if (early)
        {
            ManagerUtility.EventManager.OnTutorialStepUpdate += Check;
        }
    }
}
