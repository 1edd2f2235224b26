using GaleFront.Game.UI.Framework.Notices;

namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>A lock that takes its button's click: it gives its reason while it is locked, and does the button's work otherwise.</summary>
public abstract class ButtonLockerBase : Component, ILockedButton
{
    public abstract bool IsLocked { get; }

    public virtual string lockedConditionString => "...";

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

    protected override void WhenEnabled() => UpdateButtonStatus();
}
