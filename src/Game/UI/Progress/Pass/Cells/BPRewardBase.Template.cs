/*
 * Lays out the widgets that the reward cells of both tracks share, and puts them in the fields
 * that Init draws on. Build takes a new cell of the concrete type and returns it as that type, so
 * CommonReward and PremiumReward need to choose only the back image and the height of the icons.
 */
using GaleFront.Game.UI.Framework.Effects;

namespace GaleFront.Game.UI.Progress.Pass.Cells;

public abstract partial class BPRewardBase
{
    private const float Spacing = 4;

    private static readonly Color untakenBorderColor = Color.Clear;
    private static readonly Color canTakeBorderColor = Theme.Gold;
    private static readonly Color takenBorderColor = Theme.Good.WithAlpha(0.3f);

    protected static T Build<T>(T cell, string back, float iconsRise) where T : BPRewardBase
    {
        var plate = new Insets(Spacing, 0);
        Kit.Widget(
            cell,
            Kit.Image(back).Fill(plate).Into(out cell.backImg),
            Kit.Box(
                Kit.Image("pass_cell_glow").Fill(plate),
                Fireworks.Glitter(new Vector2(80, 90), perSecond: 8).Tinted(Theme.Gold),
                Kit.Row(Kit.Heading(PassTexts.Collect, Theme.SmallSize)).Pad(new Insets(20, 0)).Height(40).On("ui_fill", Theme.Good).At(Anchor.Bottom, 0, 10))
                .Fill().Into(out cell.takeHint),
            Kit.Image("ui_frame").Fill(plate).Into(out cell.borderImg),
            Kit.Row().Gap(0).At(Anchor.Center, 0, iconsRise).Into(out cell.rewardsHolder),
            Kit.Icon("icon_check", 72).At(Anchor.Bottom, 0, 12).Into(out cell.takenMark));
        // GetReward is virtual, so a tap on an elite cell runs PremiumReward's ticket check first.
        cell.getRewardBtn = Kit.Tappable(cell, cell.GetReward);
        return cell;
    }
}
