/*
 * Lays out the daily chest slot and keeps the nodes that UpdateState switches on and off. Build
 * stacks the two backgrounds, the chest picture, the row of win points and the footer, and makes
 * the whole widget tappable. The hint about wins and the countdown share the footer, so
 * UpdateState must not show both.
 */
using GaleFront.Game.UI.Progress.Chests.Hints;

namespace GaleFront.Game.UI.Progress.Chests.Slots;

public sealed partial class EverydayBattleCardboxController
{
    private const float PointSize = 38;

    /// <summary>
    /// Filled by WinPoint in the order of the row; UpdateState relies on that order to light the
    /// first stars up to the number of wins.
    /// </summary>
    private readonly List<Node> winPoints = [];
    private Node notAvialableHolder = null!;
    private Node highlightAnim = null!;
    private Node timerHolder = null!;
    private Label timerText = null!;
    private Node gainWinsText = null!;
    private Image chestIcon = null!;
    private Tween eagerness = null!;

    public static EverydayBattleCardboxController Build()
    {
        // Five points of 38 with gaps of 4 and padding of 12 at both ends take 230 of the 280
        // units of width. Seven would need 314, so a higher WinsNeeded calls for smaller points.
        var daily = Kit.Widget<EverydayBattleCardboxController>(daily =>
        [
            Kit.Panel(PanelStyle.Raised, Kit.Glow(Theme.Good.WithAlpha(0.35f), 220).At(Anchor.Center, 0, 20)).Fill().Into(out daily.notAvialableHolder),
            SlotLook.Ready().Into(out daily.highlightAnim).Hidden(),
            Kit.Icon((Sprite?)null, 124).At(Anchor.Center, 0, 30).Into(out daily.chestIcon).With(daily.eagerness = SlotLook.Wiggle()),
            SlotLook.Tab(Kit.Heading(ChestTexts.Daily, Theme.SmallSize).Tinted(Theme.Gold)).Pad(new Insets(20, 0)).At(Anchor.Top, 0, -12),
            Kit.Row([.. Enumerable.Range(0, WinsNeeded).Select(_ => daily.WinPoint())])
                .Gap(4).Pad(new Insets(12, 0)).Height(42).On("ui_pill", Theme.Ink).At(Anchor.Bottom, 0, SlotLook.FooterTop - 6),
            Kit.Heading(ChestTexts.GainWins, Theme.SmallSize).Height(44).Along(Anchor.Bottom, 12, 16).Into(out daily.gainWinsText),
            Kit.Row(Kit.Icon("icon_clock", 36), Kit.Heading("", Theme.CaptionSize).Into(out daily.timerText)).Gap(8).Height(44).At(Anchor.Bottom, 0, 12).Into(out daily.timerHolder).Hidden(),
        ]);
        Kit.Tappable(daily.Size(280, SlotLook.Height).Named("DailyChest"), daily.Interaction);
        return daily;
    }

    /// <summary>
    /// Lays a hidden star over an empty point. The list keeps the star's node, so the empty point
    /// stays visible when the star is off.
    /// </summary>
    private Image WinPoint()
    {
        winPoints.Add(Kit.Icon("icon_star", PointSize).Named("WinPoint").Appearing(fromScale: 2).Hidden().Into(out Image star).Node);
        return Kit.Icon("chest_point_empty", PointSize).Holding(star);
    }
}
