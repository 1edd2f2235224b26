/*
 * Small dialog that offers to connect the games service. Opening it records the offer in the local
 * session data, whatever the player then chooses. The button starts authentication, and the reply
 * decides what happens next: success closes the dialog, while failure leaves it open so that the
 * player can try again or dismiss it.
 */
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>Offers, once, to sign in to the games service.</summary>
public sealed class WindowGoogleLogin : Window
{
    public static WindowGoogleLogin Build() => Kit.Dialog<WindowGoogleLogin>(DialogSize.Small, window =>
    [
        Kit.Header(AccountTexts.SignInTitle, window.CloseWindow),
        AccountKit.Emblem("icon_computer", Theme.Rare, 192),
        Kit.Paragraph(AccountTexts.SignInOffer, Theme.LeadSize),
        Kit.Button(AccountTexts.Connect, ButtonStyle.Primary, window.ConnectGoogle).Width(400).Named("ConnectButton"),
    ]);

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        // Set on opening and not on success, so dismissing the dialog counts as having had the
        // offer.
        LocalPlayerDataManager.Instance.LocalSessionData.GoogleLoginOffered = true;
    }

    public void ConnectGoogle() => SocialManager.Instance.GamesService.Authenticate((success, _) => OnGoogleAuthenticate(success));

    private void OnGoogleAuthenticate(bool success)
    {
        if (success)
        {
            CloseWindow();
        }
    }
}
