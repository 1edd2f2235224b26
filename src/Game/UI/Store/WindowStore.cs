namespace GaleFront.Game.UI.Store;

/// <summary>The store tab. Coming soon.</summary>
public sealed class WindowStore : Window
{
    public StoreTabType CurrentTab { get; private set; }

    public void GoToTab(StoreTabType tab) => CurrentTab = tab;
}
