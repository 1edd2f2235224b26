namespace GaleFront.Game.UI.Framework.Locks;

/// <summary>A lock on a button, which answers a press with its reason.</summary>
public interface ILockedButton
{
    bool IsLocked { get; }

    /// <summary>Already translated.</summary>
    string lockedConditionString { get; }

    void UpdateButtonStatus();

    void OnClick();
}
