using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Store.Counters;

/// <summary>A button that leads to a tab of the store, and hides while it is locked. This one never is.</summary>
public class BuyButtonLocker : Component, ILockedButton
{
    public StoreTabType storePageToOpen { get; init; } = StoreTabType.NotDefined;

    public virtual bool IsLocked => false;

    public string lockedConditionString => "...";

    protected virtual StoreTabType Tab => storePageToOpen;

    protected bool LocksAreOn => GetInParents<MainWindow>() is { IsLockerEnabled: true };

    public void UpdateButtonStatus() => SetActive(!IsLocked);

    public void OnClick()
    {
        if (IsLocked)
        {
            SystemMessage.Instance.LockedWarning(lockedConditionString);
        }
        else
        {
            MainWindow.Instance?.OpenStoreWindow((int)Tab);
        }
    }

    protected override void WhenEnabled() => UpdateButtonStatus();
}

/// <summary>Locked during the tutorial.</summary>
public class BuyAmmoButtonLocker : BuyButtonLocker
{
    public override bool IsLocked => LocksAreOn && !ManagerUtility.User.IsTutorialFinished;
}

public sealed class BuyGoldButtonLocker : BuyAmmoButtonLocker
{
    protected override StoreTabType Tab => StoreTabType.Gold;
}

/// <summary>Locked whenever the menu's locks are on.</summary>
public sealed class BuyCrystalButtonLocker : BuyButtonLocker
{
    public override bool IsLocked => LocksAreOn;

    protected override StoreTabType Tab => StoreTabType.NotDefined;
}
