/*
 * Fills a friend row with a player's data and runs its buttons. Both InitItem overloads end in
 * Show, which resets the row, so one row can serve many friends in turn. The row switches its own
 * buttons and reports it through two events, from which the window keeps at most one row open.
 * DisabeleItem drops the listeners and retires the row until it is bound again.
 */
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Profiles;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.UI.Framework.Scrolling;
using GaleFront.Game.UI.Social.Profile;

namespace GaleFront.Game.UI.Social.Friends;

/// <summary>One row of the list of friends. A tap unfolds its buttons.</summary>
public sealed partial class FriendItem : Component
{
    private const int nameLength = 28;
    private const string UnknownSocialId = "Undefined";

    private Routine? download;

    public event Action<FriendItem>? OnSelectItem;

    public event Action? OnDisableButtonHolder;

    public PlayerInfoData? playerInfoData { get; private set; }

    public int playerPlace { get; private set; }

    /// <summary>The window has bound it to a friend.</summary>
    public bool isInited => OnSelectItem is not null;

    public bool IsOwn => playerInfoData?.uID == ManagerUtility.User.UserInfoData.uID;

    public void InitItem(int indexNumber, PlayerInfoData infoData)
    {
        // Stored first, because IsOwn reads it when the name is built below.
        playerInfoData = infoData;
        var rating = infoData.statistic.global.battle.rating;
        ratingValueText.Text = $"{rating}";
        leagueImage.Sprite = ManagerUtility.Sprite.GetLeagueSprite(rating);
        OnlineStatusImage.Color = ManagerUtility.Sprite.GetOnlineStatusColor(infoData.onlineStatus);
        Show(indexNumber, infoData.GetCroppedName(nameLength, IsOwn ? TextTranslate.GetTextByPath(FriendTexts.You) : ""), infoData.photo);
    }

    /// <summary>
    /// An id that contains the marker gets no picture address, so null goes to Show and the blank
    /// avatar stays. playerInfoData is left as it was.
    /// </summary>
    public void InitItem(int indexNumber, FBFriendData friend) => Show(
        indexNumber, friend.GetCroppedName(nameLength), friend.id.Contains(UnknownSocialId, StringComparison.Ordinal) ? null : friend.GetAvatarUrl(avatarSize));

    public void ToggleButtonHolder()
    {
        // The player's own row never unfolds its buttons and goes straight to the profile.
        if (IsOwn)
        {
            OpenInfoWindow();
            return;
        }

        ButtonHolder.SetActive(!ButtonHolder.ActiveSelf);
        OnSelectItem?.Invoke(this);
    }

    public void DisableButtonHolder()
    {
        ButtonHolder.SetActive(false);
        OnDisableButtonHolder?.Invoke();
    }

    /// <summary>
    /// Clearing OnSelectItem makes isInited false and keeps handlers from piling up when the window
    /// subscribes again on reuse.
    /// </summary>
    public void DisabeleItem()
    {
        OnSelectItem = null;
        OnDisableButtonHolder = null;
        SetActive(false);
    }

    /// <summary>There are no friendly battles to start.</summary>
    public void Duel() => DisableButtonHolder();

    public void DeleteFriend()
    {
        DisableButtonHolder();
        ServerBridge.SendRequest(new DeleteFriendResponse(playerInfoData!.uID, ManagerUtility.User.OnGetFriendsList));
    }

    /// <summary>
    /// Needs the overload with PlayerInfoData to have run, as DeleteFriend does.
    /// </summary>
    public void OpenInfoWindow() => WindowPlayerInfo.Fetch(playerInfoData!.uID, PlayerInfoReceived);

    private IEnumerator<Wait> SetAvatarCoroutine(string url) => Avatars.Download(url, avatarSize, friendAvatarImage);

    private void PlayerInfoReceived(List<UserInfoData> players)
    {
        GetInParents<PointerOnScrollController>()?.ToggleIsOnScroll(false);
        WindowPlayerInfo.OpenFirst(players);
    }

    private void Show(int place, string name, string? photo)
    {
        SetActive(true);
        playerPlace = place;
        friendIndexNumberText.Text = $"{place}.";
        friendNameText.Text = name;
        // Closes the buttons without raising OnDisableButtonHolder, so a caller that tracks the
        // open row has to reset that itself.
        ButtonHolder.SetActive(false);

        // The picture of the friend shown here before must neither stay nor arrive late.
        StopRoutine(download);
        friendAvatarImage.Sprite = ManagerUtility.Sprite.noAvatarSprite;
        download = string.IsNullOrEmpty(photo) ? null : StartRoutine(SetAvatarCoroutine(photo));
    }
}
