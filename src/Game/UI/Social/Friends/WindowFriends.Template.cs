/*
 * Lays out the social window: a title, three tab buttons and four pages stacked in one box. Build
 * runs its lambda on a window that already exists, so the Into calls can fill the fields which the
 * rest of the class uses, and clicks can be bound to its methods. Only the friends page starts
 * visible, and ShowTab later swaps the pages. List rows, counter, badge and sign-in caption are
 * filled in at run time.
 */
using GaleFront.Game.UI.Framework.Bars;
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Shell;
using GaleFront.Game.UI.Social.Clans;

namespace GaleFront.Game.UI.Social.Friends;

public sealed partial class WindowFriends
{
    /// <summary>
    /// Shared by the side columns of the friends, clan and search pages, so the main area keeps its
    /// width between tabs.
    /// </summary>
    private const float SideWidth = 520;

    private KitButton friendsButton = null!;
    private KitButton clanButton = null!;
    private KitButton searchButton = null!;
    private Node friendsHolder = null!;
    private Node clanHolder = null!;
    private Node createClanHolder = null!;
    private Node searchTabHolder = null!;
    private ProgressBarWithText inviteProgress = null!;
    private Image inviteRewardChest = null!;
    /// <summary>
    /// Starts empty and is written by UpdateFBButtonText, since the caption depends on whether the
    /// player is signed in.
    /// </summary>
    private Label fbButtonText = null!;
    private TextInput SearchFriendInputField = null!;
    private ScrollView friendsScrollRect = null!;
    private Node friendsContentTransform = null!;
    private Node NoFriendsWarningText = null!;
    private Node NoFriendsFoundText = null!;
    private Label OnlineFriendsCounter = null!;
    private Badge requestsBadge = null!;
    /// <summary>
    /// Rows here are destroyed on a change of tab and on closing, unlike the friends' rows, which
    /// are reused.
    /// </summary>
    private Node searchItemsContent = null!;
    private Node selectClanToSeeDetailsText = null!;
    private Node clanSearchInfoHolder = null!;

    /// <summary>
    /// Created with the window, and so ready before the template attaches it to the scroll view. A
    /// friend row looks for such a controller among its parents when a profile opens.
    /// </summary>
    public PointerOnScrollController friendsPointerOnScrollController { get; } = new();

    private PointerOnScrollController searchPointerOnScrollController { get; } = new();

    private PointerOnScrollController messagesPointerOnScrollController { get; } = new();

    /// <summary>
    /// The clan and search tabs get no click action, because their lockers call OpenClanTab and
    /// OpenSearchTab when a click finds them unlocked. The lockers are added inside Set, where the
    /// finished button can hand over its icon as the lock image.
    /// </summary>
    public static WindowFriends Build() => Kit.Page<WindowFriends>(window =>
    [
        Kit.Title(FriendTexts.Title).At(Anchor.TopLeft, 160, 40),
        Kit.Column(
                Kit.Row(
                        Tab(FriendTexts.Title, "icon_avatar", window.OpenFriendsTab).Into(out window.friendsButton),
                        Tab(ClanTexts.ClanTab, "icon_lock").Into(out window.clanButton).Set(tab => tab.With(new ClanButtonLocker(window, tab.Icon))),
                        Tab(ClanTexts.SearchTab, "icon_lock").Into(out window.searchButton).Set(tab => tab.With(new SearchButtonLocker(window, tab.Icon))))
                    .GrowWidth(),
                Kit.Box(
                        Kit.Row(window.FriendList(), window.FriendActions()).Gap(24).Fill().Into(out window.friendsHolder),
                        window.ClanPage().Fill().Hidden().Into(out window.clanHolder),
                        CreateClanTab.Build().Fill().Hidden().Into(out window.createClanHolder),
                        window.ClanSearch().Fill().Hidden().Into(out window.searchTabHolder))
                    .Grow())
            .Fill(MainWindow.PageArea),
    ]);

    private static KitButton Tab(string caption, string icon, Action? open = null) => Kit.Button(caption, ButtonStyle.Secondary, open, icon).Height(88).GrowWidth();

    /// <summary>
    /// The method shares its name with the delegate type, which the parameter list still means.
    /// onClick stays null where a locker handles the click.
    /// </summary>
    private static KitButton Action(string name, string caption, string icon, Action? onClick = null, ButtonStyle style = ButtonStyle.Secondary) =>
        Kit.Button(caption, style, onClick, icon).Height(88).GrowWidth().Named(name);

    /// <summary>
    /// Returns the panel and not the list, so a caller that needs the scroll view has to keep it
    /// itself.
    /// </summary>
    private static Image Well(ScrollView list, PointerOnScrollController pointer) => Kit.Panel(PanelStyle.Well, list.Fill(4).With(pointer)).Grow();

    /// <summary>
    /// friendsScrollRect is assigned inside the argument for that reason, as FitScrolling needs it.
    /// The two notes lie in the well over the list: WarnOfNoFriends switches the first and Filter
    /// the second.
    /// </summary>
    private LinearLayout FriendList() => Kit.Column(
            Kit.Row(
                    Kit.Icon("icon_search", 56),
                    Kit.Input(FriendTexts.SearchHint, characterLimit: 32).Into(out SearchFriendInputField),
                    Kit.IconButton("icon_close", ButtonStyle.Secondary, ClearSearchFriendInputField, Theme.SmallButtonHeight).Named("ClearButton"),
                    Kit.Label().Tinted(Theme.QuietText).Aligned(Anchor.Right).GrowWidth().Into(out OnlineFriendsCounter),
                    Kit.IconButton("icon_refresh", ButtonStyle.Secondary, RefreshFriendList, Theme.SmallButtonHeight).Named("RefreshButton"))
                .GrowWidth(),
            Well(friendsScrollRect = Kit.Scroll(Axis.Vertical, Kit.Column().Gap(8).Pad(12).Into(out friendsContentTransform)), friendsPointerOnScrollController).Holding(
                Kit.Paragraph(FriendTexts.NoFriends, Theme.LeadSize).Width(800).At(Anchor.Center, 0, -40).Into(out NoFriendsWarningText),
                Kit.Label(FriendTexts.NoneFound, Theme.LeadSize).Into(out NoFriendsFoundText)))
        .Pad(20).Grow().On(PanelStyle.Plain);

    /// <summary>
    /// The add, requests and invite buttons leave the click to their lockers, and the other two
    /// pass a method directly. The badge gets its number in UpdateFriendsList, the chest and the
    /// progress bar theirs in OpenWindow.
    /// </summary>
    private LinearLayout FriendActions() => Kit.Column(
            Action("AddFriendButton", FriendTexts.AddFriend, "icon_plus", style: ButtonStyle.Primary).With(new AddFriendButtonLocker(this)),
            Action("RequestsButton", FriendTexts.Requests, "icon_mail").With(new FriendRequestsButtonLocker(this)).Holding(requestsBadge = Kit.Badge()),
            Action("SocialButton", "", "icon_key", AddFBFriendsButtonClick, ButtonStyle.Blue).Set(button => fbButtonText = button.Caption),
            Action("RequestCardsButton", ClanTexts.RequestCards, "icon_cards", OpenRequestCardWindow),
            Kit.Column(
                    Kit.Row(Kit.Icon("ui_clear", 160).Into(out inviteRewardChest), Kit.Paragraph(FriendTexts.InvitePitch, Theme.CaptionSize).Aligned(Anchor.Left)).Grow(),
                    ProgressBarWithText.Build().GrowWidth().Into(out inviteProgress),
                    Action("InviteButton", FriendTexts.Invite, "icon_link", style: ButtonStyle.Good).With(new InviteButtonLocker(this)))
                .Pad(20).Grow().On(PanelStyle.Raised))
        .Gap(12).Width(SideWidth).GrowHeight();

    /// <summary>The page of a player who is in a clan.</summary>
    private LinearLayout ClanPage() => Kit.Row(
            Well(Kit.Scroll(Axis.Vertical, Kit.Column()), messagesPointerOnScrollController),
            Kit.Column(Action("ClanInfoButton", ClanTexts.Members, "menu_clans", ShowClanInfo), Action("ReportButton", ClanTexts.Report, "icon_warning", OpenClanReportWindow))
                .Width(SideWidth))
        .Gap(24).Aligned(Anchor.Top);

    /// <summary>
    /// The side column holds both the hint and the details of a clan, which are shown in turn.
    /// OpenSearchTab starts with the hint and fills the list, and SelectClan swaps the hint for the
    /// details.
    /// </summary>
    private LinearLayout ClanSearch() => Kit.Row(
            Well(Kit.Scroll(Axis.Vertical, Kit.Column().Gap(8).Pad(12).Into(out searchItemsContent)), searchPointerOnScrollController),
            Kit.Column(
                    Action("SettingsButton", ClanTexts.SearchSettings, "icon_settings", OpenSearchSettings),
                    Kit.Column(
                            Kit.Paragraph(ClanTexts.ChooseClan).Tinted(Theme.QuietText).Into(out selectClanToSeeDetailsText),
                            Kit.Column(
                                    Kit.Box(Kit.Glow(Theme.Rare.WithAlpha(0.5f), 400), Kit.Icon("menu_clans", 240)).Grow(),
                                    Kit.Title(SearchItemUI.SampleName).FontSize(Theme.SubtitleSize),
                                    Action("MembersButton", ClanTexts.Members, "icon_avatar", ShowClanInfoInSearch, ButtonStyle.Primary),
                                    Action("ReportButton", ClanTexts.Report, "icon_warning", OpenClanReportWindow))
                                .Grow().Into(out clanSearchInfoHolder))
                        .Pad(24).Grow().On(PanelStyle.Plain))
                .Width(SideWidth).GrowHeight())
        .Gap(24);
}
