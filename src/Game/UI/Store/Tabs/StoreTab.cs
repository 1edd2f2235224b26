using GaleFront.Game.Data.Store;
using GaleFront.Game.Net.State;

namespace GaleFront.Game.UI.Store.Tabs;

/// <summary>
/// One tab of the store. It fills itself whenever it comes on screen: so a tab that is never opened costs nothing, and one that a dialog
/// has switched off catches up with what it missed.
/// </summary>
public abstract class StoreTab(StoreTabType storeTabType) : Component
{
    protected RectNode BuyItemsHolder = null!;

    private Vector2 fittedSize;

    public StoreTabType StoreTabType => storeTabType;

    internal Node notificatorSign { get; set; } = null!;

    protected static UserData User => ManagerUtility.User;

    protected Action? OnNotEnoughGold { get; private set; }

    protected Action? OnNotEnoughOren { get; private set; }

    /// <summary>Something here can be taken for free.</summary>
    protected virtual bool HasGift => false;

    /// <summary>Runs at every opening of the store, for every tab.</summary>
    public virtual void Init(Action OnNotEnoughGold, Action OnNotEnoughOren)
    {
        this.OnNotEnoughGold = OnNotEnoughGold;
        this.OnNotEnoughOren = OnNotEnoughOren;
        CheckNotification();
    }

    public virtual void ActivateTab(bool activate) => SetActive(activate);

    public void CheckNotification() => notificatorSign.SetActive(HasGift);

    /// <summary>Fits the items to the holder, where its layout doesn't.</summary>
    public virtual void RepositionItems()
    {
    }

    /// <summary>Shows the player's state as it is now.</summary>
    protected abstract void Reload();

    protected void InitItems<T>(int itemsNeeded, List<T> buyItems, Func<T> itemPrefab) where T : Component => buyItems.ShowFirst(itemsNeeded, itemPrefab, BuyItemsHolder);

    protected void Refresh()
    {
        Reload();
        CheckNotification();
        Layouts.Flush();
        RepositionItems();
    }

    protected override void WhenEnabled()
    {
        User.OnUserUpdate += Refresh;
        Refresh();
    }

    protected override void LateUpdate()
    {
        if (this.RectNode.Size != fittedSize)
        {
            fittedSize = this.RectNode.Size;
            Layouts.Flush();
            RepositionItems();
        }
    }

    protected override void WhenDisabled() => User.OnUserUpdate -= Refresh;
}
