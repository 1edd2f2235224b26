/*
 * Builds the view of one friend row: a face with place, avatar, name and rating above a strip of
 * three buttons. Build makes the component first, so that the Into calls can fill its fields and
 * the buttons can be bound to its own methods, and then lays the finished column onto it. The
 * fields are null until then, so a row has to come from Build before InitItem writes to them.
 */
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social.Friends;

public sealed partial class FriendItem
{
    private const float ClosedHeight = 130;
    /// <summary>
    /// Also sets the size asked for when the picture is downloaded, so the icon and the download
    /// change together.
    /// </summary>
    private const float avatarSize = 96;

    private Label friendIndexNumberText = null!;
    private Label friendNameText = null!;
    private Label ratingValueText = null!;
    private Image friendAvatarImage = null!;
    private Image OnlineStatusImage = null!;
    private Image leagueImage = null!;
    private Node ButtonHolder = null!;

    public static FriendItem Build()
    {
        var item = new FriendItem();
        var face = Kit.Row(
                Kit.Heading().Width(88).Into(out item.friendIndexNumberText),
                Kit.Image("ui_well").Size(104, 104).Holding(
                    Kit.Icon("icon_avatar", avatarSize).Into(out item.friendAvatarImage),
                    Kit.Icon("ui_disc", 36).Tinted(Theme.Ink).At(Anchor.BottomRight, -8, -4).Holding(Kit.Icon("ui_disc", 26).Into(out item.OnlineStatusImage))),
                Kit.Column(
                        Kit.Heading("", Theme.LeadSize).Verbatim().Into(out item.friendNameText),
                        Kit.Row(Kit.Icon("icon_no_clan", 32), Kit.Note(ProfileTexts.NoClan)).Gap(8))
                    .Gap(4).Aligned(Anchor.Left).GrowWidth(),
                Kit.Icon("ui_clear", 96).Into(out item.leagueImage),
                Kit.Chip(Kit.Icon("icon_trophy", 48), Kit.Heading("", Theme.LeadSize).Width(96).Aligned(Anchor.Right).Into(out item.ratingValueText)))
            .Gap(20).Pad(new Insets(16, 0, 24, 0)).Height(ClosedHeight).GrowWidth().Named("Face");
        // The strip starts hidden, and a tap on the face calls ToggleButtonHolder to show or hide
        // it.
        return Kit.Column(
                Kit.Tappable(face, item.ToggleButtonHolder),
                Kit.Row(
                        Kit.Button(FriendTexts.Duel, ButtonStyle.Blue, item.Duel, "icon_fight").Named("DuelButton"),
                        Kit.Button(ProfileTexts.Title, ButtonStyle.Secondary, item.OpenInfoWindow, "icon_info").Named("ProfileButton"),
                        Kit.Button(FriendTexts.Delete, ButtonStyle.Bad, item.DeleteFriend, "icon_close").Named("DeleteButton"))
                    .Gap(24).Height(ClosedHeight).Hidden().Into(out item.ButtonHolder))
            .Gap(0).GrowWidth().On(PanelStyle.Raised).As(item);
    }
}
