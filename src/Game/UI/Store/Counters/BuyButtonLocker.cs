using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Framework.Locks;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Store.Counters;

/// <summary>A button that leads to a tab of the store, and hides while it is locked. This one never is.</summary>
public class BuyButtonLocker : ButtonLockerBase
{
    public StoreTabType storePageToOpen { get; init; } = StoreTabType.NotDefined;

    public override bool IsLocked => false;

    protected virtual StoreTabType Tab => storePageToOpen;

    protected bool LocksAreOn => GetInParents<MainWindow>() is { IsLockerEnabled: true };

    protected override void OnClickUnlocked() => MainWindow.Instance?.OpenStoreWindow((int)Tab);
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
