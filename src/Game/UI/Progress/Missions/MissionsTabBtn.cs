/*
 * Builds a tab's button with its underline and badge, and passes taps to the window. MissionsTab
 * creates it, sets its count after each load and calls ActivateBtn when the tab is shown or
 * hidden.
 */
using GaleFront.Game.Data.Progress;

namespace GaleFront.Game.UI.Progress.Missions;

/// <summary>The button of one tab of the missions, with the tab's badge.</summary>
public sealed class MissionsTabBtn : Component
{
    private KitButton button = null!;
    private Badge badge = null!;
    private Node underline = null!;

    public MissionsTypeEnum TabType { get; private init; }

    public int Notifications
    {
        get => badge.Count;
        set => badge.Count = value;
    }

    /// <summary>Named after its tab: "ContractsButton" and so on.</summary>
    public static MissionsTabBtn Build(MissionsTypeEnum type, string caption, string icon)
    {
        // Created before the button, which needs its OpenTab as the handler and its fields as
        // targets for the parts.
        var tab = new MissionsTabBtn { TabType = type };
        return Kit.Button(caption, ButtonStyle.Secondary, tab.OpenTab, icon).GrowWidth().Named($"{type}Button").Into(out tab.button)
            .Holding(Kit.Image(Theme.Gold).Height(6).Along(Anchor.Bottom, 9, margin: 24).Into(out tab.underline), Kit.Badge().Into(out tab.badge))
            .As(tab);
    }

    public void ActivateBtn(bool activate)
    {
        button.Face.Sprite = ManagerUtility.Sprite.GetSquareButton(activate);
        button.Face.Color = activate ? Color.White : Theme.QuietText.Shade(0.75f);
        button.Caption.Color = activate ? Color.White : Theme.QuietText;
        underline.SetActive(activate);
    }

    /// <summary>
    /// The window is looked up at each tap; outside a WindowQuests the tap does nothing.
    /// </summary>
    public void OpenTab() => GetInParents<WindowQuests>()?.OpenTab(TabType);
}
