/*
 * Draws the sign-in state of this computer's user on the shared button. Once signed in, the
 * caption is the user's name and the button is locked; otherwise it offers to sign in, but can be
 * clicked in the menu alone.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Social;
using GaleFront.Platform.Identity;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>Shows the state of the games service's sign-in.</summary>
public sealed class PlatformSignButton : SignButton
{
    public float buttonIconSize => ButtonIcon.RectNode.Width;

    private static GamesUser? User => SocialManager.Instance.GamesService.LocalUser;

    public static PlatformSignButton Build() => Build<PlatformSignButton>(ButtonStyle.Secondary, "icon_computer");

    public override void UpdateSignStatus(bool isOn)
    {
        ChangeButtonText(isOn);
        ChangeButtonIcon(isOn);
        ChangeButtonInteractable(isOn);
    }

    public override void ChangeButtonText(bool isOn) =>
        ButtonText.Text = isOn ? User?.Name : TextTranslate.Format(AccountTexts.SignInWith, TextTranslate.GetTextByPath(AccountTexts.ThisComputer));

    public override void ChangeButtonIcon(bool isOn)
    {
        // Ends an earlier wait, so an avatar arriving after a sign-out cannot replace the
        // transparent sprite.
        StopAllRoutines();
        if (isOn)
        {
            StartRoutine(WaitForAvatar());
        }
        else
        {
            AvatarIcon.Sprite = ManagerUtility.Sprite.transparentSprite;
            ButtonIcon.Sprite = ManagerUtility.Sprite.googleSprite;
        }
    }

    public override void ChangeButtonImage(bool isOn) => ButtonImage.Sprite = ManagerUtility.Sprite.GetSquareButton(isOn);

    public override void ChangeButtonInteractable(bool isOn) => button.Interactable = !isOn && Scenes.Active.Name == SceneNames.Menu;

    private IEnumerator<Wait> WaitForAvatar()
    {
        // The user is read anew at each check, so a user or avatar that appears late is still
        // noticed.
        yield return Wait.Until(() => User?.Avatar is not null);
        var avatarTexture = User!.Avatar!;
        // The cut is no wider than the texture: an icon 96 wide with a 64 wide avatar gives 64.
        AvatarIcon.Sprite = Avatars.Cut(avatarTexture, Math.Min(buttonIconSize, avatarTexture.Width));
        ButtonIcon.Sprite = ManagerUtility.Sprite.googleSprite;
    }
}
