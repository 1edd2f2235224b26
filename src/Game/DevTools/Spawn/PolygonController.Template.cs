/*
 * Builds the spawn panel's nodes and wires them to the controller. Build creates the controller
 * first, so that CardList, ToolBar and the out arguments can fill its node, tween and label fields
 * before the canvas takes it on. The other methods use those fields without a null check, so a
 * widget dropped here must go there too. The tool bar is built hidden, and Init shows it once the
 * battle runs.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Hud;
using GaleFront.Game.UI.Framework.Tweens;

namespace GaleFront.Game.DevTools.Spawn;

public sealed partial class PolygonController
{
    private const float PanelWidth = 400;
    private const float FlagWidth = 168;

    private Node toolBar = null!;
    private Tween OpenTween = null!;
    private Node OpenButtonIcon = null!;
    private Tween LoadScreenTween = null!;
    private Tween RedFractionFlag = null!;
    private Tween BlueFractionFlag = null!;
    private Image redFlag = null!;
    private Image blueFlag = null!;
    private Label TimeScaleLabel = null!;
    private Node PauseButtonHightlight = null!;
    private Node KillHightliht = null!;
    private RectNode CardHolder = null!;
    private TextInput searchInput = null!;

    public static PolygonController Build()
    {
        var panel = new PolygonController();
        return Kit.Canvas(
            DevKit.PanelOrder,
            Kit.Shade().Named("Cover").Tweened(new TweenAlpha { From = 1, To = 0, Duration = CoverTime }, out panel.LoadScreenTween),
            panel.CardList(),
            panel.ToolBar()).As(panel);
    }

    private Component CardList()
    {
        var open = DevKit.SmallIcon("icon_arrow_right", Open).Named("OpenButton").CoveringField().At(Anchor.Right, -Theme.SmallButtonHeight - 8);
        // Kept because Open mirrors this arrow on each toggle.
        OpenButtonIcon = open.Icon.Node;
        // The column is PanelWidth wide and slides from -400 to 0, so the tween starts with it
        // exactly its own width off the left edge. Width and travel must stay equal.
        return Kit.Column(
            Kit.Row(
                Kit.Input(DevTexts.Search).Height(Theme.SmallButtonHeight).GrowWidth().Into(out searchInput).Set(input => input.ValueChanged += _ => Search()),
                DevKit.SmallIcon("icon_close", ClearSearchLine).Named("ClearButton")).Gap(8).GrowWidth(),
            Kit.Scroll(Axis.Vertical, Kit.Column().Gap(0).Into(out CardHolder)),
            open).OverField().Width(PanelWidth).Along(Anchor.Left).SlidingIn(-PanelWidth, 0, out OpenTween);
    }

    /// <summary>
    /// Each flag passes the number of the other side, because ChangeFraction takes the side that is
    /// left: the red flag sends Blue and so chooses red.
    /// </summary>
    private Component ToolBar() => Kit.Row(
        Flag(DevTexts.West, () => ChangeFraction((int)FractionType.Blue), out redFlag, out RedFractionFlag).Named("RedFlag"),
        Flag(DevTexts.East, () => ChangeFraction((int)FractionType.Red), out blueFlag, out BlueFractionFlag).Named("BlueFlag"),
        DevKit.Tool(DevTexts.Kill, Kill, icon: "icon_skull").Width(216).Named("KillButton").Holding(DevKit.Highlight().Into(out KillHightliht)),
        DevKit.SmallIcon("icon_minus", TimeScaleMinus).Named("SlowerButton"),
        Kit.Heading("", Theme.BodySize).Width(96).Into(out TimeScaleLabel),
        DevKit.SmallIcon("icon_plus", TimeScalePlus).Named("FasterButton"),
        DevKit.SmallIcon("icon_pause", TimeScalePause).Named("PauseButton").Holding(DevKit.Highlight().Into(out PauseButtonHightlight)),
        DevKit.Tool(DevTexts.Grid, ToggleGrid).Width(160).Named("GridButton"),
        DevKit.Tool(DevTexts.Leave, RehearsalExit.Leave, ButtonStyle.Bad).Width(176).Named("ExitButton"))
        .OverField().At(Anchor.TopRight, Theme.Margin, Theme.Margin).Hidden().Into(out toolBar);

    /// <summary>The flag of the chosen side unfurls over its whole button.</summary>
    private static Button Flag(string caption, Action choose, out Image cloth, out Tween unfurl)
    {
        // Both rects are 168 wide; only the height grows, from a strip of 16 to the full button.
        // ChangeFraction plays the tween one way for the chosen side and the other way for the
        // side that is left.
        var (furled, unfurled) = (new Rect(Vector2.Zero, new Vector2(FlagWidth, 16)), new Rect(Vector2.Zero, new Vector2(FlagWidth, Theme.SmallButtonHeight)));
        cloth = Kit.Image("ui_plate").At(Anchor.Bottom).Tweened(new TweenRectUI { from = furled, to = unfurled, Duration = Theme.EaseTime }, out unfurl);
        return Kit.Tappable(Kit.Panel(PanelStyle.Well, cloth, Kit.Heading(caption, Theme.BodySize)).Size(FlagWidth, Theme.SmallButtonHeight), choose);
    }

    private void ToggleGrid()
    {
        // The holder itself is the on/off state: it is null when no grid is shown.
        if (preinitPathfinderHolder is null)
        {
            PreInitPathfinder();
        }
        else
        {
            ClearPreinitPathfinder();
        }
    }
}
