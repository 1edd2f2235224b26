/*
 * Keeps the rows of the friends list in step with the user's friend data, the search text and the
 * selected row. UpdateFriendsList rebinds a pool of rows, then Filter decides which of them show,
 * and FitScrolling runs last to match the new height. Leaderboard grows as needed and is never
 * cut, so rows beyond the present friends stay in it, unbound and hidden.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Social;

namespace GaleFront.Game.UI.Social.Friends;

// The list of friends, its search and the one row whose buttons are open.
public sealed partial class WindowFriends
{
    private const int maxFriendsOnList = 101;
    private const float refreshFriendsListDelay = 5;

    private readonly List<FriendItem> Leaderboard = [];
    private FriendItem? selectedFriendItem;
    private float lastFriendsListRefresh;

    /// <summary>The search has been used since the tab was opened, which silences the advice to find friends.</summary>
    private bool searched;

    /// <summary>Equal ratings share a place, and the next one is skipped: 100, 90, 90, 80 give 1, 2, 2, 4.</summary>
    public static int PlaceOf(PlayerInfoData friend, IEnumerable<PlayerInfoData> all) => 1 + all.Count(other => RatingOf(other) > RatingOf(friend));

    /// <summary>
    /// The delay counts from the last rebuild of the list, not from the last request.
    /// </summary>
    public void RefreshFriendList()
    {
        if (Clock.RealTime - lastFriendsListRefresh > refreshFriendsListDelay)
        {
            GetFriendsRequestSend();
        }
    }

    public void UpdateFriendsList()
    {
        lastFriendsListRefresh = Clock.RealTime;
        // Reset by hand, because DisabeleItem hides a row without raising its events.
        selectedFriendItem = null;
        Leaderboard.ForEach(row => row.DisabeleItem());
        foreach (var (index, friend) in User.friendsInfoData.OrderByDescending(RatingOf).Take(maxFriendsOnList).Index())
        {
            if (index == Leaderboard.Count)
            {
                Leaderboard.Add(FriendItem.Build().Spawn(friendsContentTransform));
            }

            var row = Leaderboard[index];
            row.InitItem(PlaceOf(friend, User.friendsInfoData), friend);
            // DisabeleItem has cleared the earlier handlers, so a bound row holds just one of
            // each.
            row.OnSelectItem += OnSelectItem;
            row.OnDisableButtonHolder += ClearSelectedFriendItem;
        }

        requestsBadge.Count = User.friendsRequestInfoData.Count;
        ShowCounter();
        Filter();
    }

    public void GetFriendsByPartOfName()
    {
        searched = true;
        DisableSelectedFriendItem();
        Filter();
    }

    public void ClearSearchFriendInputField()
    {
        SearchFriendInputField.Text = "";
        GetFriendsByPartOfName();
    }

    public void OnSelectItem(FriendItem item)
    {
        // The row has already switched its own buttons. With A open and B tapped, A closes and its
        // event clears the selection, so B has to be stored after that; a second tap on B leaves
        // nothing selected.
        var wasSelected = item == selectedFriendItem;
        if (!wasSelected)
        {
            selectedFriendItem?.DisableButtonHolder();
        }

        selectedFriendItem = wasSelected ? null : item;
        FitScrolling();
    }

    public void ClearSelectedFriendItem()
    {
        selectedFriendItem = null;
        FitScrolling();
    }

    public void DisableSelectedFriendItem() => selectedFriendItem?.DisableButtonHolder();

    public void OnUserInfoUpdate()
    {
        // The place stays as it was until the whole list is rebuilt.
        if (ManagerUtility.MenuLoaded && Leaderboard.Find(row => row is { isInited: true, IsOwn: true }) is { } own)
        {
            own.InitItem(own.playerPlace, User.UserInfoData);
        }
    }

    private static int RatingOf(PlayerInfoData player) => player.statistic.global.battle.rating;

    private static void GetFriendsRequestSend() => ServerBridge.SendRequest(new GetFriendsResponse(User.OnGetFriendsList));

    private void Filter()
    {
        var text = SearchFriendInputField.Text;
        // isInited is tested first, which keeps unbound rows hidden whatever name they last held.
        // Empty text is contained in any name, so it shows the whole bound list.
        Leaderboard.ForEach(row => row.SetActive(row.isInited && row.playerInfoData!.aka.Contains(text, StringComparison.OrdinalIgnoreCase)));
        NoFriendsFoundText.SetActive(text != "" && !Leaderboard.Exists(row => row.Node.ActiveSelf));
        WarnOfNoFriends();
        FitScrolling();
    }

    /// <summary>The list holds the player too.</summary>
    private void WarnOfNoFriends() => NoFriendsWarningText.SetActive(!searched && User.friendsInfoData.Count < 2);

    /// <summary>
    /// The total stops at the number of rows the list can hold: 150 friends give 101.
    /// </summary>
    private void ShowCounter() => OnlineFriendsCounter.Text = TextTranslate.Format(
        FriendTexts.Online,
        User.friendsInfoData.Count(friend => friend.onlineStatus == OnlineStatusType.Online),
        Math.Min(maxFriendsOnList, User.friendsInfoData.Count));

    /// <summary>A list that fits its view stands still.</summary>
    private void FitScrolling()
    {
        // Pending layout has to be applied first, or the range could still be that of the former
        // rows.
        Layouts.Flush();
        var scrolls = friendsScrollRect.Range.Y > 0;
        friendsScrollRect.Enabled = scrolls;
        friendsPointerOnScrollController.ScrollEnabled = scrolls;
        if (!scrolls)
        {
            friendsScrollRect.VerticalPosition = 1;
        }
    }
}
