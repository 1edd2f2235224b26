/*
 * Draws the transfer code's sign-in state on the shared button. Whether it can be clicked depends
 * on the active scene, not on being signed in. The avatar is loaded by a routine, so the caption
 * changes first and the picture follows.
 */
using GaleFront.Game.Core.Bundles;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Social;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>Shows the state of the social login.</summary>
public sealed class FBLoginButton : SignButton
{
    public static FBLoginButton Build() => Build<FBLoginButton>(ButtonStyle.Blue, "icon_key");

    public override void UpdateSignStatus(bool isOn)
    {
        ChangeButtonInteractable(Scenes.Active.Name == SceneNames.Menu);
        ChangeButtonText(isOn);
        ChangeButtonIcon(isOn);
    }

    public override void ChangeButtonText(bool isOn) =>
        ButtonText.Text = TextTranslate.Format(isOn ? AccountTexts.SignedInWith : AccountTexts.SignInWith, TextTranslate.GetTextByPath(AccountTexts.Code));

    public override void ChangeButtonIcon(bool isOn)
    {
        // A load still running from the previous state would otherwise put its avatar over the one
        // set here.
        StopAllRoutines();
        if (isOn)
        {
            StartRoutine(LoadAvatar());
        }
        else
        {
            AvatarIcon.Sprite = ManagerUtility.Sprite.transparentSprite;
        }
    }

    public override void ChangeButtonImage(bool isOn)
    {
    }

    public override void ChangeButtonInteractable(bool isOn) => button.Interactable = isOn;

    private IEnumerator<Wait> LoadAvatar()
    {
        var width = ButtonIcon.RectNode.Width;
        var login = SocialManager.Instance.FBManager;
        var reciever = new CoReciever<Texture>();
        yield return Wait.For(FBManager.GetAvatarCoroutine(login.GetAvatarUrl(login.userID, width), reciever));
        // If no picture was received, the avatar's present sprite stays.
        if (reciever.Data is { } picture)
        {
            AvatarIcon.Sprite = Avatars.Cut(picture, width);
        }
    }
}
