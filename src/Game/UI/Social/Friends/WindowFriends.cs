/*
 * Runs the social window: opening and closing, the change of tabs, the dialogs it leads to and the
 * sign-in button. OpenWindow resets it to the friends tab, and the tab methods go through ShowTab,
 * which cleans up what the former tab left. WhenEnabled and WhenDisabled subscribe and unsubscribe
 * the same five events, so updates from the user data, sign-in and language arrive only while the
 * window is on. A new subscription there has to be added to both.
 */
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.State;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Game.UI.Social.Clans;
using GaleFront.Platform;

namespace GaleFront.Game.UI.Social.Friends;

/// <summary>The social screen: the player's friends by rating, the ways to find more, and the tabs of the clans.</summary>
public sealed partial class WindowFriends : Window
{
    private const string PreinitKey = "preinit";
    private const string InviteMessage = "Test Message";
    private const int inviteRewardChestSid = 573;
    private const int SampleClans = 30;

    /// <summary>
    /// Stays true until an opening without the preinit key, so an opening with that key isn't
    /// reported and doesn't use up the one report of this window object.
    /// </summary>
    private bool sendAnalyticsEvent = true;

    private static UserData User => ManagerUtility.User;

    private static WindowManager Windows => ManagerUtility.WindowManager;

    private static FBManager Social => SocialManager.Instance.FBManager;

    public override void OpenWindow(int id, Dictionary<string, object>? contentParams, Action? OnClose)
    {
        base.OpenWindow(id, contentParams, OnClose);
        if (sendAnalyticsEvent && !contentParams.Has(PreinitKey))
        {
            sendAnalyticsEvent = false;
            SocialAnalytics.WindowOpened(AnalyticsEventType.FriendsWindowOpened);
        }

        OpenFriendsTab();
        inviteProgress.Init(0f, "0/3");
        inviteRewardChest.Sprite = ManagerUtility.Sprite.GetChestSprite(inviteRewardChestSid);
    }

    public override void CloseWindow()
    {
        DisableSelectedFriendItem();
        searchItemsContent.DestroyChildrenNow();
        base.CloseWindow();
    }

    public void OpenFriendsTab()
    {
        ShowTab(friendsButton, friendsHolder);
        // Clearing the search counts as using it, so searched has to be reset afterwards and the
        // advice judged again.
        ClearSearchFriendInputField();
        searched = false;
        WarnOfNoFriends();
        UpdateFBButtonText();
        // Asks at once, without the delay that RefreshFriendList keeps to.
        GetFriendsRequestSend();
    }

    public void OpenClanTab() => ShowTab(clanButton, createClanHolder);

    public void OpenSearchTab()
    {
        ShowTab(searchButton, searchTabHolder);
        selectClanToSeeDetailsText.SetActive(true);
        clanSearchInfoHolder.SetActive(false);
        // ShowTab has just emptied the list, so tapping the tab again doesn't add another 30 rows.
        for (var row = 0; row < SampleClans; row++)
        {
            SearchItemUI.Build().Spawn(searchItemsContent).Init(this);
        }
    }

    public void SelectClan()
    {
        selectClanToSeeDetailsText.SetActive(false);
        clanSearchInfoHolder.SetActive(true);
    }

    /// <summary>The clans of the search are samples, which no setting changes.</summary>
    public void ApplySearchSettings(WindowSearchSettings settings)
    {
    }

    public void ShowClanInfo() => WindowClanInfo.OpenFrom(messagesPointerOnScrollController);

    public void ShowClanInfoInSearch() => WindowClanInfo.OpenFrom(searchPointerOnScrollController);

    public void OpenAddFriendWindow()
    {
        // Closes the open row first, so that none is left unfolded behind the dialog.
        DisableSelectedFriendItem();
        Windows.OpenWindow<WindowAddFriend>();
    }

    public void OpenNotificationWindow()
    {
        DisableSelectedFriendItem();
        Windows.OpenWindow<WindowNotifications>();
    }

    public void OpenRequestCardWindow() => WindowRequestCards.Open([CardRarity.Normal, CardRarity.Rare, CardRarity.Epic]);

    public void OpenClanReportWindow() => Windows.OpenWindow<WindowReport>();

    public void OpenSearchSettings() => Windows.OpenWindow<WindowSearchSettings>();

    public void AddFBFriendsButtonClick()
    {
        // Takes two clicks for a player who isn't signed in: the first signs in and OnFBLogIn
        // changes the caption, the second fetches the friends.
        if (Social.IsLoggedIn)
        {
            DisableSelectedFriendItem();
            Social.GetFriendsList();
        }
        else
        {
            Social.LogIn();
        }
    }

    public void SendInvite()
    {
        // Reported on the click, before it is known whether the post is shared.
        SocialAnalytics.FriendAsked(AnalyticsEventType.InviteFriend);
        SocialManager.Instance.Sharing.SharingPost(InviteMessage, Settings.Address(Settings.InviteUrlKey) ?? Settings.ServerUrl, makeScreenshot: true);
    }

    public void UpdateFBButtonText() => fbButtonText.Text = Social.IsLoggedIn
        ? TextTranslate.GetTextByPath(FriendTexts.AddSocialFriends)
        : TextTranslate.Format(AccountTexts.SignInWith, TextTranslate.GetTextByPath(AccountTexts.Code));

    public void OnFBLogIn(SignType type, SignIDData id) => UpdateFBButtonText();

    public void OnFBLogOut(SignType type) => UpdateFBButtonText();

    public void LanguageChanged()
    {
        // These two texts are composed in code and have to be composed again in the new language.
        ShowCounter();
        UpdateFBButtonText();
    }

    /// <summary>
    /// Subscribed once and not in WhenEnabled, since the search box belongs to the window itself.
    /// </summary>
    protected override void WhenCreated() => SearchFriendInputField.ValueChanged += _ => GetFriendsByPartOfName();

    protected override void WhenEnabled()
    {
        User.OnUserFriendsUpdate += UpdateFriendsList;
        User.OnUserInfoUpdate += OnUserInfoUpdate;
        Social.OnLogIn += OnFBLogIn;
        Social.OnLogOut += OnFBLogOut;
        Lang.OnLanguageChanged += LanguageChanged;

        // Under its own dialogs this window is switched off, and misses what they change.
        UpdateFriendsList();
        // Runs after the list is rebuilt, since it looks for the player's own bound row.
        OnUserInfoUpdate();
        UpdateFBButtonText();
    }

    protected override void WhenDisabled()
    {
        User.OnUserFriendsUpdate -= UpdateFriendsList;
        User.OnUserInfoUpdate -= OnUserInfoUpdate;
        Social.OnLogIn -= OnFBLogIn;
        Social.OnLogOut -= OnFBLogOut;
        Lang.OnLanguageChanged -= LanguageChanged;
    }

    private void ShowTab(KitButton chosenButton, Node chosenHolder)
    {
        DisableSelectedFriendItem();
        searchItemsContent.DestroyChildrenNow();
        foreach (var button in (KitButton[])[friendsButton, clanButton, searchButton])
        {
            button.Face.Sprite = ManagerUtility.Sprite.GetSquareButton(button == chosenButton);
        }

        // Pages are compared by reference, so exactly one stays on as long as the chosen one is in
        // this list. A new page has to be added here, or it would never be hidden.
        foreach (var holder in (Node[])[friendsHolder, clanHolder, createClanHolder, searchTabHolder])
        {
            holder.SetActive(holder == chosenHolder);
        }
    }
}
