/*
 * Runs the launch as a chain of routines and one-shot events. FirstFrame subscribes and starts
 * JSonLoad, which waits for a connection and downloads texts, then game data; sign-in runs
 * alongside and leads to LoadGame. PreloadCheck joins the two branches, then bundle events lead to
 * Load, which waits for billing and opens the menu or a developer's scene. The handlers of these
 * steps take themselves off their events so that no step starts twice. The support window can hold
 * back the menu through isSupportOpened and AsyncOp.
 */
using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.DevTools;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Gateway;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Account;
using GaleFront.Game.UI.Account.Support;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Shell.Loading;
using GaleFront.Platform;
using GaleFront.Platform.Web;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Core.Startup;

/// <summary>
/// Takes the game from launch to the menu: connection, texts, game data, sign-in, player state, bundles, billing. Whatever fails is
/// asked for again, without limit.
/// </summary>
public sealed class ApplicationLoader : Component
{
    public const string GameDataPath = "/app/data/json/game.json";
    private const int StartFrameRate = 60;
    private const float MusicFadeTime = 2;

    /// <summary>Real seconds between two warnings, and before a failed download is repeated.</summary>
    private const float noInternetWarningDelay = 5;

    private Routine? signInRepeat;
    private bool isDataLoaded;
    private bool isSupportOpened;
    private bool isAllLocalesLoaded;

    /// <summary>Raised once with the text of the game data.</summary>
    public static event Action<string>? OnJsonLoaded;

    public required BundlesLoadingScreen loaderWindow { get; init; }

    public required Node supportBtn { get; init; }

    /// <summary>Opened instead of the menu.</summary>
    public DevScene? DevScene { get; init; }

    /// <summary>The load of the menu scene, once it has begun.</summary>
    public SceneOperation? AsyncOp { get; private set; }

    private static string localesUrl => Settings.ResourcesUrl + "locales/";

    /// <summary>The menu waits for as long as the support window is open.</summary>
    public void OpenSupportWindow()
    {
        if (isAllLocalesLoaded && ManagerUtility.User.UserStateReceived && !isSupportOpened)
        {
            // Held before the screenshot routine starts, so the menu cannot open meanwhile and a
            // second press is ignored.
            HoldMenu(true);
            StartRoutine(WaitForGetScreenshotForReport());
        }
    }

    protected override void FirstFrame()
    {
        supportBtn.SetActive(false);
        App.KeepScreenAwake = true;
        App.TargetFrameRate = StartFrameRate;
        Node.KeepAcrossScenes();
        ManagerUtility.Instance.Init();
        // Must be subscribed before the game data arrives: the event is raised once and then loses
        // its subscribers.
        OnJsonLoaded += DataUtility.Instance.Init;
        SocialManager.OnAuthenticated += LoadGame;
        ServerBridge.OnRequestLost += RepeatSignIn;
        StartRoutine(JSonLoad());
        ManagerUtility.EventManager.OnUserInfoUpdate += UserStateLoaded;
    }

    private static IEnumerator<Wait> WaitForConnection()
    {
        // Starting at 0, the countdown falls below zero on the first offline frame, so the warning
        // comes at once and then every five real seconds. With a connection the loop body never
        // runs.
        for (var delayTime = 0f; !InternetReachability.IsInternetConnected;)
        {
            if ((delayTime -= Clock.RealDeltaTime) < 0)
            {
                delayTime = noInternetWarningDelay;
                SystemMessage.Instance.NoInternetConnectionWarning();
            }

            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Repeats a request until it succeeds. The address is a function because it is built anew for
    /// each attempt. The take callback must finish with the reply before it returns, since the
    /// request is disposed right after.
    /// </summary>
    private static IEnumerator<Wait> Download(Func<string> url, string failure, string what, Action<HttpOperation> take, bool mayBeEmpty)
    {
        for (var repeatCount = 1; ; repeatCount++)
        {
            using var request = Http.Get(url());
            yield return Wait.For(request);
            // An empty reply counts as a failure unless mayBeEmpty is set, so empty game data is
            // asked for again, while an empty locale file is passed on.
            if (request.Succeeded && (mayBeEmpty || request.Bytes.Length > 0))
            {
                take(request);
                yield break;
            }

            Log.Warning($"<color=red>ERROR.</color> {failure}: {request.Error ?? "the reply is empty"}");
            yield return Wait.RealSeconds(noInternetWarningDelay);
            Log.Info($"Trying to repeat load {what}. Attempt: {repeatCount}");
            InternetReachability.WarnIfOffline();
        }
    }

    private static IEnumerator<Wait> SignInAgain()
    {
        yield return Wait.RealSeconds(noInternetWarningDelay);
        yield return Wait.For(WaitForConnection());
        // Checked only after the waits, so a late reply is respected: without a UID sign-in starts
        // over, with one only the player state is requested, and with both nothing is sent.
        if (ServerBridge.UID == null)
        {
            SocialManager.Instance.SendUIDRequest();
        }
        else if (!ManagerUtility.User.UserStateReceived)
        {
            ManagerUtility.User.GetUserState();
        }
    }

    private IEnumerator<Wait> JSonLoad()
    {
        yield return Wait.For(WaitForConnection());
        // One language at a time; one that keeps failing holds back the rest and the game data.
        foreach (var language in Lang.languagesList)
        {
            yield return Wait.For(Download(
                () => $"{localesUrl}{language}.csv", "Locales are not loaded", "locales", reply => Lang.LoadLanguage(language, reply.Bytes), mayBeEmpty: true));
        }

        isAllLocalesLoaded = true;
        LocalPlayerDataManager.Instance.LocalGameSettingsData.Init();
        yield return Wait.For(Download(
            (ServerBridge.Instance.urlData.url + GameDataPath).URLAntiCacheRandomizer, "GameData is not loaded", "GameData", HandOverGameData, mayBeEmpty: false));
    }

    private void HandOverGameData(HttpOperation reply)
    {
        OnJsonLoaded?.Invoke(reply.Text);
        OnJsonLoaded = null;
        // Set last, so PreloadCheck cannot go on before the subscribers have taken in the data.
        isDataLoaded = true;
    }

    /// <summary>A refusal is the server's last word, but the launch would wait for ever for a reply that was lost.</summary>
    private void RepeatSignIn(IRequest lost)
    {
        if (lost is AuthenticateResponse or UserStateResponse)
        {
            // At most one repeat is pending; another loss restarts the wait.
            StopRoutine(signInRepeat);
            signInRepeat = StartRoutine(SignInAgain());
        }
    }

    private void LoadGame(JObject reply)
    {
        SocialManager.OnAuthenticated -= LoadGame;
        StartRoutine(PreloadCheck());
    }

    private IEnumerator<Wait> PreloadCheck()
    {
        // All three must hold in the same check, so a connection lost meanwhile delays the
        // bundles.
        yield return Wait.Until(() => isDataLoaded && ManagerUtility.User.UserStateReceived && InternetReachability.IsInternetConnected);
        ServerBridge.OnRequestLost -= RepeatSignIn;
        // Subscribed before the offer, because the loading may start within that call.
        ManagerUtility.Bundles.OnStartBundlesLoading += BundlesStartedLoading;
        ManagerUtility.Bundles.OfferToLoadInsufficientBundles();
    }

    private void BundlesStartedLoading()
    {
        ManagerUtility.Bundles.OnStartBundlesLoading -= BundlesStartedLoading;
        Scenes.Find<AppVersionView>()?.Initialize();
        loaderWindow.Init();
        ManagerUtility.Bundles.OnBundlesLoaded += BundlesLoaded;
    }

    private void BundlesLoaded()
    {
        ManagerUtility.Bundles.OnBundlesLoaded -= BundlesLoaded;
        StartRoutine(Load());
    }

    private IEnumerator<Wait> Load()
    {
        // Without billing the store still sells whatever needs no real money.
        yield return Wait.Until(() => ManagerUtility.IAP_Manager is { Initialized: true } or { InitializationFailed: true });
        if (DevScene is { } scene)
        {
            DevScenes.Open(scene);
            yield break;
        }

        SoundUtils.ChangePlayList(SoundNames.MenuPlaylist, fadeOut: false, 1, MusicFadeTime);
        AsyncOp = Scenes.Load(SceneNames.Menu);
        // AsyncOp did not exist yet if the support window was opened earlier, so the hold is
        // applied here from the flag.
        AsyncOp.AllowActivation = !isSupportOpened;
        loaderWindow.ShowSceneLoadProgress(AsyncOp);
    }

    private IEnumerator<Wait> WaitForGetScreenshotForReport()
    {
        // The picture is taken first, so that the support window is not in it. If no window opens,
        // OpenWindow gives null and the hold ends at once; otherwise the callback ends it.
        yield return Wait.For(DebugConsole.CaptureScreenshot());
        HoldMenu(ManagerUtility.WindowManager.OpenWindow<WindowSupport>(null, () => HoldMenu(false)) != null);
    }

    private void UserStateLoaded()
    {
        ManagerUtility.EventManager.OnUserInfoUpdate -= UserStateLoaded;
        supportBtn.SetActive(true);
    }

    /// <summary>
    /// Keeps the flag and the running load in step; before the load exists only the flag changes.
    /// </summary>
    private void HoldMenu(bool hold)
    {
        isSupportOpened = hold;
        AsyncOp?.AllowActivation = !hold;
    }
}
