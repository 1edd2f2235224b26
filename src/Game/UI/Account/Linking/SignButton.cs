/*
 * Keeps the sign-in state and leaves its drawing to the derived buttons. OnSignIn and OnSignOut
 * store the state and pass it to UpdateSignStatus, and Reload repeats that with the stored value
 * when the language changes. Instances should come from Build, since the members here reach
 * through a button that it sets.
 */
using GaleFront.Game.Services.SignIn;

namespace GaleFront.Game.UI.Account.Linking;

/// <summary>What the two sign-in buttons share: a face, the service's icon with an avatar over it, and a caption that follows the language.</summary>
public abstract class SignButton : Component, ISignButton
{
    protected KitButton button = null!;
    protected Image AvatarIcon = null!;

    /// <summary>
    /// Calling UpdateSignStatus directly draws a state without storing it, so the next Reload
    /// returns to this value.
    /// </summary>
    private bool connected;

    protected Image ButtonImage => button.Face;

    protected Image ButtonIcon => button.Icon;

    protected Label ButtonText => button.Caption;

    public void AddListener(Action action) => button.OnClick += action;

    public void RemoveListener(Action action) => button.OnClick -= action;

    public void OnSignIn(SignType signType, SignIDData signIDData) => UpdateSignStatus(connected = true);

    public void OnSignOut(SignType signType) => UpdateSignStatus(connected = false);

    public void Reload() => UpdateSignStatus(connected);

    public abstract void UpdateSignStatus(bool isOn);

    public abstract void ChangeButtonText(bool isOn);

    public abstract void ChangeButtonIcon(bool isOn);

    public abstract void ChangeButtonImage(bool isOn);

    public abstract void ChangeButtonInteractable(bool isOn);

    protected static T Build<T>(ButtonStyle style, string icon) where T : SignButton, new()
    {
        // The button must be set first, because ButtonText and ButtonIcon on the next lines read
        // it.
        var sign = new T { button = Kit.Button("", style, null, icon).Width(640) };
        sign.ButtonText.Verbatim();
        sign.ButtonIcon.Holding(Kit.Icon("ui_clear").Fill().Into(out sign.AvatarIcon));
        return sign.button.Named(typeof(T).Name).As(sign);
    }

    /// <summary>
    /// Paired with WhenDisabled, so a button that is switched off is not called by the event.
    /// </summary>
    protected override void WhenEnabled() => Lang.OnLanguageChanged += Reload;

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= Reload;
}
