using GaleFront.Game.Core.Bundles;
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Net.Requests.Social;
using GaleFront.Game.Services.Analytics;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Game.UI.Framework;
using GaleFront.Game.UI.Framework.Dialogs;
using GaleFront.Game.UI.Social;
using GaleFront.Platform.Social;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Services.SignIn;

/// <summary>
/// Ties the account to a social login, by which another installation can find it. A login that the server refuses is dropped again,
/// and only one that it has answered is saved. Only one that was made here is ever linked.
/// </summary>
public sealed class FBManager : Component
{
    private const string FriendsQuery = "me?fields=friends";

    private static readonly string[] ReadPermissions = ["public_profile", "user_friends"];

    private Action? onLinked;

    public Action<SignType, SignIDData>? OnLogIn { get; set; }

    public Action<SignType>? OnLogOut { get; set; }

    public Action<JObject>? OnGetFriendsList { get; set; }

    /// <summary>The login turned out to belong to another account, and the player is about to choose between the two.</summary>
    public Action? OnLinkByOtherUser { get; set; }

    public required ISocialNetwork Network { get; set; }

    public string androidAppLink { get; init; } = "";

    public string iOSAppLink { get; init; } = "";

    public string? currentAccessTokenString { get; set; }

    public string? userID { get; set; }

    public List<FBFriendData> fbFriendsList { get; set; } = [];

    public bool IsLoggedIn => Network.CurrentToken is not null;

    public bool IsHasSavedToken => !string.IsNullOrEmpty(SavedToken);

    /// <summary>Whether the login opens the played account. One whose reply was lost may not, nor one that only another server knows.</summary>
    public bool IsLinked => IsHasSavedToken && Network.CurrentToken?.Text == SavedToken;

    private static string? SavedToken => LocalPlayerDataManager.Instance?.LocalFBData.TokenString;

    public static IEnumerator<Wait> GetAvatarCoroutine(string url, CoReciever<Texture> reciever) => Avatars.Fetch(url, picture => reciever.Data = picture);

    /// <summary>Empty when there is no picture to ask for.</summary>
    public string GetAvatarUrl(string? id, float size) => Network.HasPublicIds && id is not null ? new FBFriendData { id = id }.GetAvatarUrl(size) : "";

    public void LogIn() => LogIn(null);

    /// <param name="onLinked">Runs when the server has taken the login for this account.</param>
    public void LogIn(Action? onLinked)
    {
        this.onLinked = onLinked;
        InternetReachability.WarnIfOffline();
        if (IsLoggedIn)
        {
            Network.RefreshToken(OnRefreshAccessToken);
        }
        else
        {
            Network.LogIn(ReadPermissions, OnLoginCallback);
        }
    }

    /// <summary>Takes up a login that was linked elsewhere, or has the player choose if it opens another account.</summary>
    public void Enter(SocialToken login, Action whenKnown, Action whenUnknown)
    {
        InternetReachability.WarnIfOffline();
        whenKnown += ReportLogin;
        ServerBridge.SendRequest(new SocialAuthResponse(login.UserId, Found, Refused));

        void Found(JObject reply)
        {
            whenKnown();
            if (reply.Data(RequestMap.UserIdKey).Text() != ServerBridge.UID)
            {
                // A switch whose reply was lost has given the device to the login's account already.
                OnLinkByOtherUser?.Invoke();
                SocialManager.Instance.OnLinkToOtherAccount(reply);
            }

            Keep(login);
            onLinked?.Invoke();
        }

        void Refused(JObject? reply, ErrorCode errorCode)
        {
            switch (errorCode)
            {
                case ErrorCode.OTHER_ACCOUNT_DETECTED when WindowAccountLink.CanSwitchHere:
                    whenKnown();
                    OfferChoice(reply!, login);
                    break;
                case ErrorCode.NO_SOCIAL_LINKED:
                    whenUnknown();
                    break;
                default:
                    AccountNotices.Show(AccountTexts.NotLinked);
                    break;
            }
        }
    }

    /// <summary>Saves a login that opens the played account.</summary>
    public void Keep(SocialToken login) => Network.Init(login.Text, () =>
    {
        currentAccessTokenString = login.Text;
        userID = login.UserId;
        AnnounceLogin();
    });

    public void LogOut()
    {
        InternetReachability.WarnIfOffline();
        LogOutLocally();
        UnlinkSosialID();
    }

    /// <summary>Logs out only once the server has let go of the login, so that one which still opens the account is never taken for revoked.</summary>
    public void Revoke() => Revoke(LogOutLocally);

    /// <summary>Forgets the login here, and leaves whatever the server has linked as it is.</summary>
    public void LogOutLocally()
    {
        Network.LogOut();
        OnLogOut?.Invoke(SignType.ViaSocialID);
        LocalPlayerDataManager.Instance.SaveAllData();
    }

    public void ToggleLogInOut()
    {
        if (IsLoggedIn)
        {
            LogOut();
        }
        else
        {
            LogIn();
        }
    }

    public void UnlinkSosialID() => ServerBridge.SendRequest(new SocialUnlinkResponse(null, OnUnlinkRejection));

    public void SendSocialLinkRequest()
    {
        if (InternetReachability.IsInternetConnected)
        {
            ServerBridge.SendRequest(new SocialLinkResponse(userID!, OnSosialLinked, OnLinkRejection));
        }
        else
        {
            DropUnlinkedLogin(AccountTexts.NotLinked);
        }
    }

    public void GetFriendsList() => Network.Query(FriendsQuery, OnGetFriends);

    public void Share(string url, string title, string description, string? photoUrl = null) =>
        Network.ShareLink(url, title, description, photoUrl, error => Succeeded("Sharing a link", error));

    /// <summary>There is no way to invite anybody through the network, so this only says what would stand in the way.</summary>
    public void InviteFriends()
    {
        InternetReachability.WarnIfOffline();
        if (GetAppLink() == "")
        {
            TWDebug.Log("There is no app link to invite to.");
        }
    }

    public string GetAppLink() => androidAppLink;

    protected override void FirstFrame() => Init(InitCallback);

    protected override void WhenPauseChanged(bool paused)
    {
        if (!paused)
        {
            Init(Network.ActivateApp);
        }
    }

    protected override void WhenDestroyed() => ServerBridge.OnSetUID -= ResumeLogin;

    private static bool Succeeded(string step, string? error)
    {
        if (!string.IsNullOrEmpty(error))
        {
            Log.Info($"{step} failed: {error}");
        }

        return string.IsNullOrEmpty(error);
    }

    private static void ReportLogin()
    {
        var user = ManagerUtility.User;
        ManagerUtility.AnalyticsManager.SendCustomEvent(AnalyticsEventType.FacebookLogin, new()
        {
            ["userLevel"] = user.UserInfoData.level,
            ["userLeague"] = user.LeagueID,
            ["userRating"] = AnalyticsManager.RatingBucket(user.GlobalRating),
        });
    }

    private static void Revoke(Action whenRevoked)
    {
        InternetReachability.WarnIfOffline();
        ServerBridge.SendRequest(new SocialUnlinkResponse(_ => whenRevoked(), (_, _) => AccountNotices.Show(AccountTexts.NotRevoked)));
    }

    private void Init(Action whenInitialized)
    {
        if (Network.IsInitialized)
        {
            Network.ActivateApp();
        }
        else
        {
            Network.Init(SavedToken, whenInitialized);
        }
    }

    private void InitCallback()
    {
        if (!Network.IsInitialized)
        {
            Log.Info("The social network is not available.");
            return;
        }

        Network.ActivateApp();

        // Until the player is signed in there is no account to link to.
        if (ServerBridge.UID is null)
        {
            ServerBridge.OnSetUID += ResumeLogin;
        }
        else
        {
            ResumeLogin();
        }
    }

    private void ResumeLogin()
    {
        ServerBridge.OnSetUID -= ResumeLogin;
        if (Network.CurrentToken is { } known)
        {
            Keep(known);
        }
        else if (LocalPlayerDataManager.Instance.LocalFBData is { UserId: not null } refused && refused.PlayerId == ServerBridge.UID)
        {
            // It was this very account's, so it has been revoked. Any other may be good on its own server.
            LogOutLocally();
        }
    }

    private void OnLoginCallback(string? error)
    {
        if (Succeeded("The social login", error) && IsLoggedIn)
        {
            Network.RefreshToken(OnRefreshAccessToken);
            ReportLogin();
        }
    }

    private void OnRefreshAccessToken(string? error)
    {
        if (Succeeded("Refreshing the social login", error) && Network.CurrentToken is { } token)
        {
            currentAccessTokenString = token.Text;
            userID = token.UserId;
            SendSocialLinkRequest();
        }
    }

    private void OnSosialLinked(JObject reply)
    {
        AnnounceLogin();
        onLinked?.Invoke();
    }

    private void OnLinkRejection(JObject? reply, ErrorCode errorCode)
    {
        switch (errorCode)
        {
            case ErrorCode.OTHER_ACCOUNT_DETECTED or ErrorCode.SOCIAL_LINKED_BY_OTHER_USER when WindowAccountLink.CanSwitchHere:
                AnnounceLogin();
                OfferChoice(reply!);
                break;
            case ErrorCode.OTHER_SOCIAL_LINKED:
                AskToReplace();
                break;
            case ErrorCode.NOT_READY:
                DropUnlinkedLogin(AccountTexts.CodeAfterTutorial);
                break;
            case ErrorCode.NOT_CONVERT_TO_JSON:
                // The server may have taken it all the same, and would refuse any other: the next try must bring this one again.
                AccountNotices.Show(AccountTexts.NotLinked);
                break;
            default:
                DropUnlinkedLogin(AccountTexts.NotLinked);
                break;
        }
    }

    private void OnUnlinkRejection(JObject? reply, ErrorCode errorCode)
    {
        if (errorCode == ErrorCode.OTHER_ACCOUNT_DETECTED && WindowAccountLink.CanSwitchHere)
        {
            OfferChoice(reply!);
        }
    }

    private void OfferChoice(JObject reply, SocialToken? entered = null)
    {
        OnLinkByOtherUser?.Invoke();
        WindowAccountLink.Open(reply, entered);
    }

    /// <summary>The records are saved at once: a crash now must not leave the account with a code that nobody has.</summary>
    private void AnnounceLogin()
    {
        var ids = SocialManager.Instance;
        OnLogIn?.Invoke(SignType.ViaSocialID, new SignIDData(ids.DeviceID, ids.AndroidID, ids.AppleID, userID, currentAccessTokenString));
        LocalPlayerDataManager.Instance.SaveAllData();
    }

    private void DropUnlinkedLogin(string reason)
    {
        Network.LogOut();
        AccountNotices.Show(reason);
    }

    /// <summary>The account has a login that is not known here. It may be in use elsewhere, and stays unless the player says otherwise.</summary>
    private void AskToReplace()
    {
        Network.LogOut();
        WindowSimple.VerificationWindow(
            () => Revoke(() => Network.Init(currentAccessTokenString, SendSocialLinkRequest)),
            TextTranslate.GetTextByPath(AccountTexts.Code),
            TextTranslate.Format(CommonTexts.SignInFailed, TextTranslate.GetTextByPath(AccountTexts.ReplaceQuestion)));
    }

    private void OnGetFriends(string? error, string? result)
    {
        if (!Succeeded("The friends query", error) || result is null)
        {
            return;
        }

        List<FBFriendData> friends = [.. JObject.Parse(result).Member("friends").Member("data").Records<FBFriendData>()];
        if (friends.Count > 0)
        {
            fbFriendsList = friends;
            ServerBridge.SendRequest(new AddFBFriendsResponse(friends, OnGetFriendsList));
        }
    }
}
