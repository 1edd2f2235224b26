using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Net.State;
using GaleFront.Game.UI.Account.Linking;
using GaleFront.Platform.Identity;
using GaleFront.Platform.Social;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Services.SignIn;

/// <summary>The sign-in service: finds out who the player is once the game data is there, and has the game server authenticate them.</summary>
public sealed class SocialManager : Component
{
    private static SocialManager? instance;

    private bool retriedWithoutSocialID;

    /// <summary>Gets the reply of a successful authentication, or of an account switch outside the menu.</summary>
    public static event Action<JObject>? OnAuthenticated;

    /// <summary>Gets the reply of an account switch made in the menu.</summary>
    public static event Action<JObject>? OnOtherAccountLincked;

    public event Action<SignType, SignIDData>? OnPlatformSignIn;

    public event Action<SignType>? OnPlatformSignOut;

    public static SocialManager Instance => instance ??= Scenes.Find<SocialManager>()!;

    /// <summary>Whether to leave the games service alone and sign in by the device id only.</summary>
    public bool authViaDeviceID { get; init; } = true;

    public IGamesService GamesService { get; init; } = new LocalGamesService();

    public FBManager FBManager => field ??= Require<FBManager>();

    public Sharing Sharing => field ??= Require<Sharing>();

    public Texture? AvatarTexture { get; private set; }

    public string? UserID => ServerBridge.UID;

    public string DeviceID => DeviceIdentity.Id;

    public string? AndroidID { get; set; }

    public string? AppleID { get; set; }

    public string? SocialID { get; set; }

    public bool IsPlatformAuthenticated => GamesService.LocalUser is not null;

    public static SocialManager Build()
    {
        var node = new Node(nameof(SocialManager));
        var sharing = node.Add(new Sharing());
        node.Add(new FBManager { Network = new TransferCodeLogin(WindowTransferCode.Ask, (text, url) => sharing.SharingPost(text, url, makeScreenshot: false)) });
        return node.Add(new SocialManager { authViaDeviceID = false });
    }

    public void PlatformSignIn()
    {
        DataUtility.Instance.OnDataParsed -= PlatformSignIn;
        if (authViaDeviceID)
        {
            AuthViaDiviceID();
        }
        else if (!IsPlatformAuthenticated)
        {
            GamesService.Authenticate(PlatformAuthenticated);
        }
    }

    public void PlatformSignOut()
    {
        if (IsPlatformAuthenticated)
        {
            GamesService.SignOut();
            AndroidID = null;
            OnPlatformSignOut?.Invoke(SignType.ViaPlatformID);
        }
    }

    public void ToggleSignInOut()
    {
        if (IsPlatformAuthenticated)
        {
            PlatformSignOut();
        }
        else
        {
            PlatformSignIn();
        }
    }

    /// <summary>The success callback of the request that switches to another account.</summary>
    public void OnLinkToOtherAccount(JObject reply) => (Scenes.Active.Name == SceneNames.Menu ? OnOtherAccountLincked : OnAuthenticated)?.Invoke(reply);

    public void SetSocialID(LocalFBData data) => SocialID = data.UserId is { Length: > 0 } id ? id : null;

    public void SendUIDRequest()
    {
        SetSocialID(retriedWithoutSocialID ? new() : LocalPlayerDataManager.Instance.LocalFBData);
        ServerBridge.SendRequest(new AuthenticateResponse(UserType.Regular, DeviceID, AndroidID, AppleID, SocialID, OnAuthenticated, OnAuthenticateError));
    }

    protected override void WhenCreated()
    {
        if (instance is null || instance == this)
        {
            instance = this;
            Init();
        }
    }

    private void Init()
    {
        Node.KeepAcrossScenes();
        OnPlatformSignIn += (_, _) =>
        {
            retriedWithoutSocialID = false;
            SendUIDRequest();
        };
        FBManager.OnLogIn += SetSocialID;
        FBManager.OnLogOut += ClearSocialID;
        DataUtility.Instance.OnDataParsed += PlatformSignIn;
    }

    private void AuthViaDiviceID()
    {
        AndroidID = null;
        StartRoutine(WaitToRadyCoroutine(SignType.ViaDeviceID));
        Log.Info("<color=yellow>Authenticated via deviceID:</color> ");
    }

    // A player whom the games service turns away still gets in, by the device id.
    private void PlatformAuthenticated(bool success, string? error)
    {
        if (success && GamesService.LocalUser is { } user)
        {
            AndroidID = user.Id;
            AvatarTexture = user.Avatar;
            Log.Info($"Signed in to the games service as {user.Name}");
        }
        else
        {
            Log.Warning($"Platform Authentication failed! {error}".TrimEnd());
        }

        StartRoutine(WaitToRadyCoroutine(SignType.ViaPlatformID));
    }

    private IEnumerator<Wait> WaitToRadyCoroutine(SignType signType)
    {
        yield return Wait.Frame;
        OnPlatformSignIn?.Invoke(signType, new SignIDData(DeviceID, AndroidID, AppleID, SocialID, socialToken: null));
    }

    private void OnAuthenticateError(ErrorCode errorCode, JObject? reply)
    {
        if (errorCode != ErrorCode.NO_SOCIAL_LINKED)
        {
            return;
        }

        // The retry carried no social id, so a third try would be refused just the same.
        if (retriedWithoutSocialID)
        {
            ServerNotices.Unexpected(errorCode);
            return;
        }

        retriedWithoutSocialID = true;

        // Another server may know the login, so it stays saved.
        FBManager.Network.LogOut();
        SendUIDRequest();
    }

    private void SetSocialID(SignType type, SignIDData data) => SocialID = data.socialID;

    private void ClearSocialID(SignType type) => SocialID = null;
}
