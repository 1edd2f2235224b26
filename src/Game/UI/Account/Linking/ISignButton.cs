using GaleFront.Game.Services.SignIn;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>A button that shows whether the player is signed in to something.</summary>
public interface ISignButton : IWindowButton
{
    void OnSignIn(SignType signType, SignIDData signIDData);

    void OnSignOut(SignType signType);

    void UpdateSignStatus(bool isOn);
}
