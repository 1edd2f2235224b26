using GaleFront.Game.Data.Store;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Store;

/// <summary>The store tab. Coming soon.</summary>
public sealed class WindowStore : Window
{
    public StoreTabType CurrentTab { get; private set; }

    public void GoToTab(StoreTabType tab) => CurrentTab = tab;
}
