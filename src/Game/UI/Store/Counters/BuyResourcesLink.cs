using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Shell;

namespace GaleFront.Game.UI.Store.Counters;

/// <summary>Lets any button of the menu lead to the store's currency packs.</summary>
public sealed class BuyResourcesLink : Component
{
    public void GoToBuyGold() => GoTo(StoreTabType.Gold);

    public void GoToBuyOrens() => GoTo(StoreTabType.Oren);

    private void GoTo(StoreTabType tab) => GetInParents<MainWindow>()?.OpenStoreWindow((int)tab);
}
