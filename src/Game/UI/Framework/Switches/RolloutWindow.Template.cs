namespace GaleFront.Game.UI.Framework.Switches;

public sealed partial class RolloutWindow
{
    /// <summary>A drawer at the foot of its parent, of which only the handle shows while it is shut.</summary>
    public static RolloutWindow Build(string caption, Component content, float width, float height) => Kit.Widget<RolloutWindow>(window =>
    [
        Kit.Shade().Into(out window.closeWindowBack),
        Kit.Panel(
            PanelStyle.Plain,
            content.Fill(Theme.Margin).Into(out window.contentHolder),
            Kit.Image("ui_tab_on").Named("Handle").Size(400, 80).At(Anchor.Top).Pivot(Anchor.Bottom).Blocking().Into(out window.interactionObject)
                .Holding(Kit.Heading(caption, Theme.BodySize).Fill(Theme.Gap)))
            .Size(width, height).At(Anchor.Bottom, 0, -height).Into(out window.body),
    ]).Fill().Set(window => (window.lowerPointY, window.topPointY) = (-height, 0));
}
