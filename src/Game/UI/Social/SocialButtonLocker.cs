using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Social;

/// <summary>Carries the click of the button on its node, and answers it with a toast while the shell's locks are on.</summary>
public abstract class SocialButtonLocker : Component, ILockedButton
{
    public virtual bool IsLocked => MainWindow.Instance is not { IsLockerEnabled: false };

    public string lockedConditionString => "...";

    /// <summary>Shows the node only while it is not locked.</summary>
    public virtual void UpdateButtonStatus() => SetActive(!IsLocked);

    public void OnClick()
    {
        if (IsLocked)
        {
            SystemMessage.Instance.LockedWarning(lockedConditionString);
        }
        else
        {
            OnClickUnlocked();
        }
    }

    protected virtual void OnClickUnlocked()
    {
    }

    protected override void WhenCreated() => Get<Button>()?.OnClick = OnClick;

    protected override void WhenEnabled() => UpdateButtonStatus();
}
