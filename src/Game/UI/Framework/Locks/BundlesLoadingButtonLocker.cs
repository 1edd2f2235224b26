using GaleFront.Game.Tutorial;

namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>Disables its node's button once bundles are being downloaded; the menu is built anew after them.</summary>
public sealed class BundlesLoadingButtonLocker : Component
{
    protected override void WhenEnabled()
    {
        if (ManagerUtility.TutorialManager?.CurrentTutorialStep < (int)TutorialStep.FirstCardEquipStep)
        {
            Require<Button>().Interactable = true;
        }
        else if (ManagerUtility.Bundles is { downloadingBundles: true } or { needToReload: true })
        {
            // A whole download may have gone by under the welcome to a new league.
            Lock();
        }
        else
        {
            ManagerUtility.Bundles.OnStartBundlesLoading += Lock;
        }
    }

    protected override void WhenDisabled() => ManagerUtility.Bundles.OnStartBundlesLoading -= Lock;

    private void Lock() => Require<Button>().Interactable = false;
}
