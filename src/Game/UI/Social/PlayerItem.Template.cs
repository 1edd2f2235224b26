/*
 * Lays out the badge and hands its labels and icons to the component's fields, which the other
 * half of the class fills with the player's data.
 */
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Progress.Pass;

namespace GaleFront.Game.UI.Social;

public sealed partial class PlayerItem
{
    public static PlayerItem Build()
    {
        // Created before the layout, because the out arguments below write straight into its
        // fields. Texts start empty and the clan and pass icons start on a placeholder sprite
        // until the badge is enabled.
        var badge = new PlayerItem();
        var look = Kit.Row(
            Kit.Image("ui_panel_accent").Size(104, 104).Holding(Kit.Icon("icon_avatar", 80).Into(out badge.playerIcon)),
            Kit.Column(
                Kit.Heading("", Theme.LeadSize).GrowWidth().Aligned(Anchor.Left).Verbatim().Into(out badge.userNameLabel),
                Kit.Row(
                    Kit.Heading("", Theme.CaptionSize).Tinted(Theme.Gold).Into(out badge.userLevelText),
                    Kit.Space(4),
                    Kit.Icon("ui_clear", 30).Into(out badge.clanIcon),
                    Kit.Note().Into(out badge.clanNameText)).Gap(6)).Gap(2).Aligned(Anchor.Left).GrowWidth(),
            Kit.Icon("ui_clear", 56).Tagged(WindowBattlePass.IconTag).Into(out badge.bpIcon))
            .Pad(new Insets(0, 0, 20, 0)).Size(540, 104).On(PanelStyle.Plain).Named(nameof(PlayerItem)).Tagged(Canvases.OverMapTag);
        return Kit.Tappable(look, badge.OpenInfoWindow).As(badge);
    }
}
