using GaleFront.Game.Core.Diagnostics;
using GaleFront.Game.Net.Connectivity;
using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Services.SignIn;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform;
using GaleFront.Platform.Web;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>The one gateway to the game server: sends requests, hands each its reply, and holds the player's user id and token.</summary>
public sealed class ServerBridge : Component
{
    private const string SuccessCode = "0";

    private static IRequest? latestRequest;

    public static event Action? OnSetUID;

    public static event Action? OnServerBridgeInit;

    /// <summary>A request could not be sent, or nothing readable came back. Only the <see cref="Gateway.Outbox"/> asks again by itself.</summary>
    public static event Action<IRequest>? OnRequestLost;

    public static ServerBridge Instance { get; private set; } = null!;

    /// <summary>The signed-in player's user id; null until the first sign-in reply.</summary>
    public static string? UID { get; set; }

    /// <summary>The access token that came with the user id.</summary>
    public static string? CRC { get; set; }

    public PHPServerType phpServerType { get; init; }

    public URLData urlData { get; private set; } = new("", "");

    internal Outbox Outbox { get; private set; } = null!;

    /// <summary>Returns at once; the request's handlers run in a later frame, or never when it could not be sent.</summary>
    public static void SendRequest(IRequest request)
    {
        if (Instance?.Outbox.Holds(request) != true)
        {
            SendNow(request);
        }
    }

    public void SetUID(JObject reply)
    {
        SocialManager.OnAuthenticated -= SetUID;
        UID = reply.Data(RequestMap.UserIdKey).Text();
        CRC = reply.Data(RequestMap.TokenKey).Text();
        TWDebug.Log($"Signed in as {UID}");
        OnSetUID?.Invoke();
    }

    public void SetPHPServerURL(PHPServerType type)
    {
        urlData = new URLData(Constants.GetServerURL(type), Settings.CheckSalt);
        Reachability.Watch(urlData.url);
    }

    /// <summary>Hands a reply text to the handler of its request.</summary>
    public static void WebRequestResult(IRequest request, string replyText)
    {
        if (!JsonDataHelper.ValidateServerAnswer(replyText, out var reply))
        {
            request.OnError(null, ErrorCode.NOT_CONVERT_TO_JSON);
            OnRequestLost?.Invoke(request);
        }
        else if (reply["error"] is not { } error)
        {
            WindowManager.BlockDisable();
            OnRequestLost?.Invoke(request);
        }
        else if (error.Text() == SuccessCode)
        {
            request.OnSuccess(reply);
        }
        else
        {
            var code = (ErrorCode)(error.Int() ?? 0);
            var details = reply.Member("data") is { } data ? " " + Credentials.Redact(JsonConvert.SerializeObject(data)) : "";
            Log.Info($"<color=red>ERROR.</color> <color=yellow>PHP Server:</color> Code: {error.Text()} Message: {code}{details}");
            request.OnError(reply, code);
        }
    }

    /// <summary>Sends without waiting for the outbox.</summary>
    internal static void SendNow(IRequest request)
    {
        if (Instance is null || !InternetReachability.IsInternetConnected)
        {
            OnRequestLost?.Invoke(request);
            return;
        }

        var map = request.Request();
        if (UID is null && !map.ContainsKey(RequestMap.DeviceIdKey))
        {
            TWDebug.Log("<color=yellow>SendRequest aborted!</color> ERROR: UID is null");
            foreach (var (key, value) in map.Where(entry => entry.Key != RequestMap.TokenKey))
            {
                TWDebug.LogFormat("{0} : {1}", key, value);
            }

            WindowManager.BlockDisable();
            return;
        }

        latestRequest = request;

        // On a line that hangs, the repeats would shut the player out for as long as it does.
        if (request is not UserStateResponse { IsRepeat: true })
        {
            WindowManager.BlockEnable();
        }

        var result = WebRequestPost.StartSocketWebRequest(Instance.urlData.url, Instance.urlData.crc, map);
        Instance.StartRoutine(RequestCorotine(request, map, result));
    }

    protected override void WhenCreated()
    {
        if (Instance is not null)
        {
            return;
        }

        Instance = this;
        Outbox = Node.Add(new Outbox());
        Node.KeepAcrossScenes();
        SocialManager.OnAuthenticated += SetUID;
        SocialManager.OnOtherAccountLincked += SetUID;
        SetPHPServerURL(phpServerType);
        OnServerBridgeInit?.Invoke();
    }

    private static IEnumerator<Wait> RequestCorotine(IRequest request, RequestMap map, WebRequestResult result)
    {
        // Callers go on setting things up after they send, so not even the fastest reply is handled in the same frame.
        do
        {
            yield return Wait.Frame;
        }
        while (!result.finish);

        if (result.Failure is { } failure)
        {
            Log.Info($"exception:{failure}");
            Log.Info("WebRequestError");
        }

        // The player has gone on, and this state may be from before his latest deed, which it would undo on the screen.
        if (request is UserStateResponse { IsRepeat: true } && request != latestRequest)
        {
            OnRequestLost?.Invoke(request);
            yield break;
        }

        map.Remove(RequestMap.TokenKey);
        Log.Info(Credentials.Redact($"<color=#aaff00>POST Request</color> ({request.GetType().Name}) : {map.ToJson()}\r\n\r\n"
            + $"<color=#aaff00>POST Response</color>: {result.resultString}\r\n\r\n"));
        WebRequestResult(request, result.resultString!);
    }

    /// <summary>The base address in use and the salt of the check value.</summary>
    public sealed record URLData(string url, string crc);
}
