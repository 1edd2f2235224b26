/*
 * Ties a button to one tab type and passes its click to the WindowRating above it in the tree.
 * Activate and ToggleInteractable change only the button, not the tab.
 */
namespace GaleFront.Game.UI.Social.Rating;

/// <summary>Opens one tab of the rating window.</summary>
public sealed class RatingTabButton(RatingTabType tabType, KitButton button) : Component
{
    public RatingTabType TabType => tabType;

    public static RatingTabButton Build(RatingTabType type, string caption, string icon)
    {
        var button = Kit.Button(caption, ButtonStyle.Secondary, icon: icon).Height(88).GrowWidth().Named($"{type}Button");
        // The handler is attached after this, since it needs the component and the component needs
        // the button.
        var tab = button.As(new RatingTabButton(type, button));
        button.OnClick = tab.OpenTab;

        // The window clicks, and only when the tab changes.
        button.Sound = null;
        return tab;
    }

    public void OpenTab() => GetInParents<WindowRating>()!.OpenTab(tabType);

    public void Activate(bool activate) => button.Face.Sprite = ManagerUtility.Sprite.GetSquareButton(activate);

    public void ToggleInteractable(bool interactable) => button.Interactable = interactable;
}
