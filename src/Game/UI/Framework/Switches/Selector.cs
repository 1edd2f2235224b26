/*
 * Lays two arrow buttons round a given component and reports presses through events. It keeps no
 * value of its own, so the owner must change what is shown.
 */
namespace GaleFront.Game.UI.Framework.Switches;

/// <summary>A left and a right arrow round a value.</summary>
public sealed class Selector : Component
{
    public event Action? OnLeftButtonClick;

    public event Action? OnRightButtonClick;

    /// <summary>With -1 or 1.</summary>
    public event Action<int>? OnClick;

    public static Selector Build(Component value)
    {
        // Created before the row because the buttons need its methods as handlers; As then joins
        // it to the row.
        var selector = new Selector();
        return Kit.Row(
            Kit.IconButton("icon_arrow_left", ButtonStyle.Secondary, selector.Left, Theme.SmallButtonHeight).Named("LeftButton"),
            value.GrowWidth(),
            Kit.IconButton("icon_arrow_right", ButtonStyle.Secondary, selector.Right, Theme.SmallButtonHeight).Named("RightButton"))
            .On(PanelStyle.Well).Width(400).As(selector);
    }

    public void Left()
    {
        // The event for the side is raised before the common one, here and in Right.
        OnLeftButtonClick?.Invoke();
        OnClick?.Invoke(-1);
    }

    public void Right()
    {
        OnRightButtonClick?.Invoke();
        OnClick?.Invoke(1);
    }
}
