using GaleFront.Game.Net.Requests.Account;
using GaleFront.Game.Net.Requests.Battles;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform.Storage;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GaleFront.Game.Net.Gateway;

/// <summary>
/// Keeps a request that must not be lost on disk, and sends it again until the server answers: in this launch or a later one, whenever
/// its player is signed in. The server may get it twice, and must act on it once.
/// </summary>
public sealed class Outbox : Component
{
    private const string PreferenceKey = "Outbox";

    // In real seconds. The pause doubles with each failure.
    private const float FirstPause = 5;
    private const float LongestPause = 60;

    private readonly List<Letter> letters = Load();
    private readonly List<IRequest> held = [];
    private Letter? inFlight;
    private Routine? retry;
    private float pause = FirstPause;
    private bool stateIsStale;

    /// <summary>Whether the signed-in player has no request that waits for its answer.</summary>
    public static bool IsEmpty => Instance.Next is null;

    private static Outbox Instance => ServerBridge.Instance.Outbox;

    private Letter? Next => letters.Find(letter => letter.PlayerId == ServerBridge.UID);

    /// <summary>
    /// Stores a signed request and sends it. It hears nothing of the tries that are lost: one of its handlers runs when the server
    /// answers, however late. After a restart none does, and the player's state brings the outcome.
    /// </summary>
    /// <param name="key">Names what is reported, such as a battle or a receipt. A second request under one key replaces the first.</param>
    public static void Send(string key, IRequest request)
    {
        Instance.Store(key, request).Sender = request;
        Instance.SendNext();
    }

    /// <summary>
    /// Stores a request that is about to be given to <see cref="Send"/>, in case the game doesn't get that far. It waits for that, or for
    /// the next request of the player's state: its sender is not there yet to hear the answer.
    /// </summary>
    public static void Keep(string key, IRequest request) => Instance.Store(key, request);

    /// <summary>
    /// Takes over a request that must not overtake the stored ones, and sends those first: the state should show what they did, and
    /// a new battle makes the server forget one that is not reported.
    /// </summary>
    internal bool Holds(IRequest request)
    {
        if (request is not (UserStateResponse or BattleStartResponse) || Next is null)
        {
            return false;
        }

        held.Add(request);
        SendNext();
        return true;
    }

    protected override void WhenEnabled() => ServerBridge.OnRequestLost += RequestLost;

    protected override void WhenDisabled() => ServerBridge.OnRequestLost -= RequestLost;

    private static List<Letter> Load()
    {
        try
        {
            var stored = JsonConvert.DeserializeObject<List<Letter?>>(Preferences.Get(PreferenceKey) ?? "[]") ?? [];
            return [.. stored.OfType<Letter>().Where(letter => letter.PlayerId is not null)];
        }
        catch (JsonException error)
        {
            Log.Warning($"The unsent requests can't be read: {error.Message}");
            return [];
        }
    }

    private Letter Store(string key, IRequest request)
    {
        var parameters = request.Request();
        parameters[RequestMap.TokenKey] = null;
        var letter = new Letter(key, parameters);
        letters.RemoveAll(other => other.Key == key && other.PlayerId == letter.PlayerId);
        letters.Add(letter);
        Save();
        return letter;
    }

    private void Save() => Preferences.Set(PreferenceKey, JsonConvert.SerializeObject(letters));

    private void SendNext()
    {
        if (inFlight is not null || ServerBridge.UID is null)
        {
            return;
        }

        StopRoutine(retry);
        inFlight = Next;
        if (inFlight is not null)
        {
            ServerBridge.SendNow(inFlight);
            return;
        }

        var waiting = TakeHeld();
        waiting.ForEach(ServerBridge.SendNow);
        if (stateIsStale && !waiting.OfType<UserStateResponse>().Any())
        {
            ManagerUtility.User.GetUserState();
        }

        stateIsStale = false;
    }

    /// <param name="handle">Gives the answer to the request's sender.</param>
    private void Answered(Letter letter, bool accepted, Action<IRequest> handle)
    {
        letters.Remove(letter);
        Save();
        pause = FirstPause;

        // The refusal of a second try may mean that the first one arrived, and only its reply was lost.
        stateIsStale |= letter.Sender is null || (letter.WasLost && !accepted);
        WindowManager.BlockDisable();
        if (letter.Sender is { } sender)
        {
            Log.Guard(() => handle(sender));
        }

        inFlight = null;
        SendNext();
    }

    private void RequestLost(IRequest request)
    {
        if (request == inFlight)
        {
            Failed(inFlight);
        }
    }

    private void Failed(Letter letter)
    {
        letter.WasLost = true;
        inFlight = null;
        WindowManager.BlockDisable();
        RetryLater();
        pause = MathF.Min(2 * pause, LongestPause);

        // The game goes on without the answer, but for a new battle.
        foreach (var request in TakeHeld())
        {
            if (request is BattleStartResponse)
            {
                request.OnError(null, ErrorCode.NOT_CONVERT_TO_JSON);
            }
            else
            {
                ServerBridge.SendNow(request);
            }
        }
    }

    private void RetryLater()
    {
        StopRoutine(retry);
        retry = After(Wait.RealSeconds(pause), SendNext);
    }

    private List<IRequest> TakeHeld()
    {
        List<IRequest> taken = [.. held];
        held.Clear();
        return taken;
    }

    /// <summary>A stored request. Its parameters hold no token: each try is signed anew.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    private sealed class Letter(string key, OrderedDictionary<string, string?>? parameters) : IRequest
    {
        [JsonProperty]
        public string Key { get; } = key;

        public string? PlayerId => Parameters.GetValueOrDefault(RequestMap.UserIdKey);

        /// <summary>The request as it was made, in the launch that made it.</summary>
        public IRequest? Sender { get; set; }

        public bool WasLost { get; set; }

        [JsonProperty]
        private OrderedDictionary<string, string?> Parameters { get; } = parameters ?? [];

        public RequestMap Request() => new(Parameters) { [RequestMap.TokenKey] = ServerBridge.CRC };

        public void OnSuccess(JObject reply) => Instance.Answered(this, accepted: true, sender => sender.OnSuccess(reply));

        public void OnError(JObject? reply, ErrorCode code)
        {
            // These turn away the session, and say nothing of the request. A reply that is missing is told as a loss.
            if (code is ErrorCode.INVALID_CRC or ErrorCode.SERVER_UNAVAILABLE)
            {
                var sender = Sender;
                Sender = null;
                Instance.Failed(this);
                sender?.OnError(reply, code);
            }
            else if (reply is not null)
            {
                Instance.Answered(this, accepted: false, sender => sender.OnError(reply, code));
            }
        }
    }
}
