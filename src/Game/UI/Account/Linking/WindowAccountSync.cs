/*
 * Lets the player connect the account to this computer's user or to a transfer code, and shows
 * which of the two is already in place. CheckConnectStatus reads both states from SocialManager
 * and redraws the buttons each time the window is enabled or a log-out is reported. A successful
 * connection closes the window, and the code's path then goes on to WindowTransferCode. Connecting
 * by code is limited to the menu, as it may switch the account.
 */
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>The two ways in which an account is known: by this computer, and by a transfer code.</summary>
public sealed class WindowAccountSync : Window
{
    private const float ButtonWidth = 340;

    private KitButton googleButton = null!;
    private KitButton facebookButton = null!;
    private KitButton showCodeButton = null!;
    private Node menuOnlyNote = null!;

    private static SocialManager Social => SocialManager.Instance;

    public static WindowAccountSync Build() => Kit.Dialog<WindowAccountSync>(DialogSize.Medium, window =>
    [
        Kit.Header(AccountTexts.Account, window.CloseWindow),
        Service(
            "icon_computer",
            AccountTexts.ThisComputer,
            AccountTexts.ThisComputerNote,
            Kit.Button("", ButtonStyle.Secondary, window.ConnectGoogle).Named("ComputerButton").Into(out window.googleButton)),
        Service(
            "icon_key",
            AccountTexts.Code,
            AccountTexts.CodeNote,
            Kit.Button("", ButtonStyle.Primary, window.ConnectFacebook).Named("CodeButton").Into(out window.facebookButton),
            Kit.Button(AccountTexts.ShowCode, ButtonStyle.Blue, WindowTransferCode.Show).Into(out window.showCodeButton)),
        AccountKit.Footnote(AccountTexts.MenuOnly).Into(out window.menuOnlyNote),
    ]);

    public void CheckConnectStatus()
    {
        // Uses the same test as the account choice, so the two windows agree on where a switch is
        // possible.
        var (inMenu, hasCode) = (WindowAccountLink.CanSwitchHere, Social.FBManager.IsLinked);
        // Signing in on the computer is not tied to the menu, so a missing connection is enough to
        // enable this button.
        ShowStatus(googleButton, Social.IsPlatformAuthenticated, canConnect: true);
        ShowStatus(facebookButton, hasCode, canConnect: inMenu);
        // Needs both: a linked code to show, and the menu. In a battle with a linked code the
        // button is hidden and the footnote appears.
        showCodeButton.SetActive(hasCode && inMenu);
        menuOnlyNote.SetActive(!inMenu);
    }

    /// <summary>
    /// A failed sign-in leaves the window open and its buttons as they are, so the player can try
    /// again.
    /// </summary>
    public void ConnectGoogle() => Social.GamesService.Authenticate((success, _) => OnGoogleAuthenticate(success));

    public void ConnectFacebook() => Social.FBManager.LogIn(onLinked: OnFacebookAuthenticate);

    // The dialogs over this window switch it off, so it comes here after each of them too.
    protected override void WhenEnabled()
    {
        // Removed in WhenDisabled, so enabling the window repeatedly does not stack up handlers.
        Social.FBManager.OnLogOut += LoggedOut;
        CheckConnectStatus();
    }

    protected override void WhenDisabled() => Social.FBManager.OnLogOut -= LoggedOut;

    private static LinearLayout Service(string icon, string title, string note, params KitButton[] buttons) => Kit.Row(
        AccountKit.Emblem(icon, Theme.Rare, 128),
        Kit.Column(Kit.Heading(title), AccountKit.Footnote(note).Aligned(Anchor.Left)).Gap(4).Aligned(Anchor.Left).GrowWidth(),
        Kit.Column([.. buttons.Select(button => button.Width(ButtonWidth))]).Gap(8))
        .Gap(24).Pad(28).GrowWidth().On(PanelStyle.Raised);

    private static void ShowStatus(KitButton button, bool connected, bool canConnect)
    {
        // Connected gives false wherever the player is; not connected gives the value of
        // canConnect, so the code's button is disabled in a battle either way.
        button.Interactable = !connected && canConnect;
        button.Caption.Saying(connected ? AccountTexts.Connected : AccountTexts.Connect);
        button.ShowIcon(connected ? Pictures.Get("icon_check") : null);

        // Connected is a state to be glad of, not a button that is out of order.
        button.ShowsFeedback = button.Face.Enabled = !connected;
        // Set in both cases, because the same button is redrawn when a log-out takes it back from
        // connected.
        button.Caption.Color = connected ? Theme.Good : Color.White;
    }

    private void LoggedOut(SignType signType) => CheckConnectStatus();

    private void OnGoogleAuthenticate(bool success)
    {
        if (success)
        {
            CloseWindow();
        }
    }

    private void OnFacebookAuthenticate()
    {
        // The callback may come after the window has been destroyed or hidden, and then it must
        // neither close it nor bring up the code over whatever the player is doing.
        if (!IsDestroyed && Node.ActiveInHierarchy)
        {
            CloseWindow();
            WindowTransferCode.Show();
        }
    }
}
