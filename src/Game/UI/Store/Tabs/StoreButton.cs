/*
 * Makes a tab's button, which sends the store to that tab when tapped and can stay hidden until
 * the tutorial ends. Build creates the component first, because the look writes its parts into the
 * component's fields, and leaves it unlit. A button hidden for the tutorial listens for its end
 * and then shows itself.
 */
using GaleFront.Game.Data.Store;

namespace GaleFront.Game.UI.Store.Tabs;

/// <summary>The button of one of the store's tabs.</summary>
public sealed class StoreButton(WindowStore windowStore, StoreTabType storeTabType, bool hideInTutorial) : Component
{
    private Image buttonImage = null!;
    private Label caption = null!;
    private Node sign = null!;

    /// <summary>The badge that its tab lights.</summary>
    public Node Sign => sign;

    /// <summary>Named after its tab: "GoldTabButton" and so on.</summary>
    public static StoreButton Build(WindowStore store, StoreTabType type, string icon, string caption, bool hideInTutorial)
    {
        var button = new StoreButton(store, type, hideInTutorial);
        var look = Kit.Image("ui_tab").Grow().Into(out button.buttonImage).Holding(
            Kit.Row(Kit.Icon(icon, 56), Kit.Heading(caption, Theme.BodySize).Into(out button.caption)).Gap(10).Fill(new Insets(12, 0, 12, 4)),
            StoreKit.Sign().Into(out button.sign));
        Kit.Tappable(look, button.TabBtnClick).As(button).Named($"{type}TabButton").Activate(false);
        return button;
    }

    public void Activate(bool active) => TabBar.Light(buttonImage, caption, active);

    public void TabBtnClick() => windowStore.GoToTab(storeTabType);

    protected override void WhenEnabled()
    {
        if (hideInTutorial && !ManagerUtility.User.IsTutorialFinished)
        {
            // Removing the handler first keeps it subscribed just once, however often the button
            // is enabled during the tutorial.
            ManagerUtility.EventManager.OnTutorialFinished -= WaitTutorialEnd;
            ManagerUtility.EventManager.OnTutorialFinished += WaitTutorialEnd;
            SetActive(false);
        }
    }

    /// <summary>
    /// The handler is dropped at destruction and not on disabling: hiding the button disables it,
    /// and it must still hear the event that brings it back.
    /// </summary>
    protected override void WhenDestroyed() => ManagerUtility.EventManager.OnTutorialFinished -= WaitTutorialEnd;

    private void WaitTutorialEnd()
    {
        ManagerUtility.EventManager.OnTutorialFinished -= WaitTutorialEnd;
        SetActive(true);
    }
}
