/*
 * Follows a search for an opponent through the server's events, which it hears only while enabled.
 * The cancel button starts locked, opens once the connection is confirmed and locks again when a
 * battle starts. Cancelling, closing or finding no server all go through CancelSearch, which stops
 * matchmaking, tells the rest of the game and closes the window.
 */
using GaleFront.Game.Net.Realtime;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Home;

/// <summary>Shown during the search for an opponent. Closing it in any way calls the search off.</summary>
public sealed partial class WindowWait : Window
{
    private KitButton cancelButton = null!;
    private bool opponentFound;

    public void CancelSearch()
    {
        ServerListener.Instance.StopMatchMaking();
        ManagerUtility.EventManager.Event(TypeOfEvent.CancelMatchmaking);
        MatchmakingAnalytics.Canceled();
        // Calls the base method because this class's CloseWindow would call CancelSearch again
        // without end.
        base.CloseWindow();
    }

    /// <summary>
    /// Once an opponent is found this does nothing, so a late request to close cannot call off a
    /// battle that has begun.
    /// </summary>
    public override void CloseWindow()
    {
        if (!opponentFound)
        {
            CancelSearch();
        }
    }

    public void ConnectConfirmed()
    {
        MatchmakingAnalytics.Started();
        AllowCancel(true);
    }

    public void BattleBegan()
    {
        opponentFound = true;
        cancelButton.Interactable = false;
    }

    public void NoServerAvialable()
    {
        // The search is called off and the window closed before the warning appears.
        CancelSearch();
        SystemMessage.Instance.NoServerAvialableWarning();
    }

    protected override void WhenEnabled()
    {
        // Clears what the last search left, since the same window can be enabled again.
        opponentFound = false;
        AllowCancel(false);
        ServerListener.Instance.OnOnlineBattleStarted += BattleBegan;
        ServerListener.Instance.OnConnectConfirmed += ConnectConfirmed;
        ServerListener.Instance.OnNoServerAvialable += NoServerAvialable;
    }

    protected override void WhenDisabled()
    {
        ServerListener.Instance.OnOnlineBattleStarted -= BattleBegan;
        ServerListener.Instance.OnConnectConfirmed -= ConnectConfirmed;
        ServerListener.Instance.OnNoServerAvialable -= NoServerAvialable;
    }

    /// <summary>
    /// Changes the button's state and its picture together, so that it looks locked when it is.
    /// </summary>
    private void AllowCancel(bool allowed) => (cancelButton.Interactable, cancelButton.Face.Sprite) = (allowed, ManagerUtility.Sprite.GetSquareButton(allowed));
}
