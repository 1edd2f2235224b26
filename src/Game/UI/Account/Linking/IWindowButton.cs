namespace GaleFront.Game.UI.Account.Linking;

/// <summary>A button whose looks follow a state that is on or off.</summary>
public interface IWindowButton
{
    void AddListener(Action action);

    void RemoveListener(Action action);

    void ChangeButtonText(bool isOn);

    void ChangeButtonIcon(bool isOn);

    void ChangeButtonImage(bool isOn);

    void ChangeButtonInteractable(bool isOn);
}
