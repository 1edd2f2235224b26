/*
 * Builds the tip as one column in a frame above the hand, and captures through Into the nodes
 * whose content depends on the card. OpenWindow and Describe fill them when a tip opens, so they
 * start out empty.
 */
namespace GaleFront.Game.Battle.Hud.Cards;

public sealed partial class WindowTipCardInfo
{
    /// <summary>
    /// OpenWindow sets this height again before it applies a given position, so a tip without one
    /// stands here.
    /// </summary>
    private const float HeightOverHand = 280f;

    private RectNode TipContainer = null!;
    private Image SquadTypeImage = null!;
    private Label NameLabel = null!;
    private Label LevelLabel = null!;
    private Label AttacksLabel = null!;
    private Label DescriptionText = null!;
    /// <summary>
    /// Describe adds an icon for each damage factor, and CloseWindow destroys them.
    /// </summary>
    private Node EffectiveIconsHolder = null!;
    /// <summary>
    /// Hidden as a whole when the card has no targets to name.
    /// </summary>
    private Node targetsRow = null!;

    /// <summary>The frame hugs its text, and grows upwards.</summary>
    public static WindowTipCardInfo Build() => Kit.Widget<WindowTipCardInfo>(tip =>
    [
        Kit.Column(
                Kit.Row(
                    Kit.Icon((Sprite?)null, 72).Into(out tip.SquadTypeImage),
                    Kit.Heading().Into(out tip.NameLabel).GrowWidth().Aligned(Anchor.Left),
                    Kit.Label().Tinted(Theme.Gold).Into(out tip.LevelLabel)).GrowWidth(),
                Kit.Divider(),
                Kit.Row(
                    Kit.Column(Kit.Note(HudTexts.TipTargets), Kit.Label().Into(out tip.AttacksLabel)).Gap(0).Aligned(Anchor.Left).GrowWidth(),
                    Kit.Row().Gap(12).Into(out tip.EffectiveIconsHolder)).GrowWidth().Into(out tip.targetsRow),
                Kit.Paragraph("", Theme.CaptionSize).Aligned(Anchor.TopLeft).Into(out tip.DescriptionText))
            .Width(760).Pad(Theme.Margin).On(PanelStyle.Accent).At(Anchor.Bottom, 0, HeightOverHand).Appearing().Into(out tip.TipContainer),
    ]).Fill();
}
