/*
 * Runs the client's side of an online battle. Connect starts FindRoom, which signs in, lists the
 * rooms and joins or creates one; WaitForEnemy then limits the wait until ReaderConnect reports a
 * scene load. Messages arrive on another thread, are queued under a lock, and are read in
 * FixedStep, where Dispatch picks the reader by tag. Once the connection is confirmed, a routine
 * sends a check each second and gives up after too many go unanswered. Each way out goes through
 * EndConnect, which resets the shared state.
 */
using System.Globalization;
using GaleFront.Game.UI.Framework.Notices;
using GaleFront.Game.UI.Framework.Windows;
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Net.Realtime;

/// <summary>
/// The client's link to the room service in online battles: finds a room, waits for an opponent, hands the room's messages to
/// their readers in order, and keeps the connection alive.
/// </summary>
public sealed class ServerListener : Component
{
    private const int MAXONLINEUSERSONROOM = 45;
    /// <summary>
    /// Five checks may go unanswered. The sixth raises the counter to 6 and ends the connection,
    /// about six seconds after the last answer.
    /// </summary>
    private const int waitToReconnectChecksAmount = 5;
    private const float CheckInterval = 1;
    private const string GameId = "gale-front";
    private const string ConnectionId = "public";
    private const string roomType = "BattleDuel";
    private const string MinRatingKey = "minPlayerRating";

    /// <summary>
    /// Guards msgList, which the room client's thread fills and FixedStep empties.
    /// </summary>
    private readonly System.Threading.Lock inboxLock = new();
    private readonly UnitsReader readerUnits = new();
    private readonly ServerReader readerServer;
    private List<Message> msgList = [];
    private IRoomConnection? connection;
    private Task<IRoomConnection>? pendingJoin;
    private Routine? waitForEnemyCoroutine;
    private Routine? checkServerConnectionCoroutine;
    private int currentReconnectChecks;

    public ServerListener()
    {
        ReaderConnect = new ConnectReader(this);
        ReaderConnect.OnConnectConfirmed += ConnectionConfirm;
        readerServer = new ServerReader(this);
    }

    /// <summary>No opponent came in time; the connection has already ended.</summary>
    public event Action? OnWaitTimeOut;

    public event Action? OnConnectConfirmed;

    /// <summary>Signing in, listing the rooms or joining one failed.</summary>
    public event Action? OnNoServerAvialable;

    /// <summary>An opponent was found; the battle is registered and loaded next.</summary>
    public event Action? OnOnlineBattleStarted;

    public static ServerListener Instance
    {
        // Searches the scenes only if WhenCreated has not yet set the instance.
        get => field ??= Scenes.Find<ServerListener>()!;
        private set;
    }

    /// <summary>Without a service, every attempt to connect ends in <see cref="OnNoServerAvialable"/>.</summary>
    public IRoomService? RoomService { get; set; }

    /// <summary>The seconds to wait for an opponent, by league.</summary>
    public IReadOnlyList<int> waitTimes { get; init; } = [5, 6, 8, 10];

    public int minRating { get; init; }

    public bool IsOnline { get; private set; }

    /// <summary>The room that was joined; null when this client created its room.</summary>
    public string? RoomID { get; private set; }

    public ConnectReader ReaderConnect { get; }

    public WorldReader ReaderWorld { get; } = new();

    public void Connect()
    {
        EndConnect();
        StartRoutine(FindRoom());
    }

    /// <summary>
    /// Without a connection the message is dropped silently.
    /// </summary>
    public void Send(Message message) => connection?.Send(message);

    public void StopMatchMaking()
    {
        // Must go out before EndConnect, which clears the connection that Send needs.
        Send(Message.Create(MessageType.CONNECT, MessageType.MConnect.StopMatchMaking));
        EndConnect();
    }

    public void ForceDisconect()
    {
        EndConnect();
        ManagerUtility.LevelLoader.GoToMenu();
    }

    /// <summary>Ends the connection, the search for one, and every routine of the channel.</summary>
    public void EndConnect()
    {
        // Also stops a FindRoom still under way, which is why a join in progress has to be handled
        // separately below.
        StopAllRoutines();
        IsOnline = false;
        currentReconnectChecks = 0;
        // Removing a handler that was not added does nothing, so EndConnect can run at any stage
        // and more than once.
        ManagerUtility.OnLevelDeload -= EndConnect;
        ReaderConnect.OnSceneLoad -= OnSceneLoad;

        // A join that still succeeds would leave a ghost waiting in the room.
        pendingJoin?.ContinueWith(join => join.Result.Disconnect(), TaskContinuationOptions.OnlyOnRanToCompletion);
        pendingJoin = null;
        // Unsubscribes first, so that nothing that arrives during the disconnect is queued.
        connection?.OnMessage -= handlemessage;
        connection?.Disconnect();
        connection = null;
    }

    /// <summary>The room has answered a keep-alive check.</summary>
    public void ServerConnectionChecked() => currentReconnectChecks = 0;

    protected override void WhenCreated()
    {
        Instance = this;
        // The link has to outlive the change from the menu to the battle scene.
        Node.KeepAcrossScenes();
    }

    protected override void FixedStep()
    {
        // While offline the queue is not even taken; OnCreateJoinRoom clears what is left in it.
        if (!IsOnline || TakeMessages() is not { } batch)
        {
            return;
        }

        foreach (var message in batch)
        {
            // Caught for each message, so that one that can't be read does not cost the rest of
            // the batch.
            try
            {
                Dispatch(message);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Reading {message}");
            }
        }
    }

    private IEnumerator<Wait> FindRoom()
    {
        if (RoomService is null)
        {
            // Moves the error to a later step of the routine than the one that starts it.
            yield return Wait.Frame;
            OnError("There is no room service.");
            yield break;
        }

        var signIn = RoomService.Authenticate(GameId, ConnectionId, new Dictionary<string, string> { ["userId"] = ManagerUtility.User.UserInfoData.uID });
        yield return Wait.Until(() => signIn.IsCompleted);
        // The wait ends on failure and cancellation too, so the result may be read only after this
        // check. HasFailed has by then reported the error and ended the connection.
        if (HasFailed(signIn))
        {
            yield break;
        }

        var listing = signIn.Result.ListRooms(roomType);
        yield return Wait.Until(() => listing.IsCompleted);
        if (HasFailed(listing))
        {
            yield break;
        }

        // Also kept in a field, so that EndConnect can disconnect a join that completes after this
        // routine was stopped.
        var join = pendingJoin = CreateJoinRoom(signIn.Result, listing.Result);
        yield return Wait.Until(() => join.IsCompleted);
        // From here the connection belongs to OnCreateJoinRoom, and EndConnect must no longer
        // treat it as pending.
        pendingJoin = null;
        if (!HasFailed(join))
        {
            OnCreateJoinRoom(join.Result);
        }
    }

    private Task<IRoomConnection> CreateJoinRoom(IRoomClient client, IReadOnlyList<RoomInfo> rooms)
    {
        var rating = minRating.ToString(CultureInfo.InvariantCulture);
        var roomData = new Dictionary<string, string> { [MinRatingKey] = rating };
        // Takes the first room with the very same rating, compared as text, and at most 44 users
        // online. If none fits, the id is null and the service is asked for a new room.
        RoomID = rooms.FirstOrDefault(room => room.OnlineUsers < MAXONLINEUSERSONROOM && room.RoomData.GetValueOrDefault(MinRatingKey) == rating)?.Id;
        return client.CreateJoinRoom(RoomID, roomType, roomData, joinData: roomData);
    }

    private void OnCreateJoinRoom(IRoomConnection joined)
    {
        WindowManager.BlockDisable();
        // Throws away messages left from an earlier connection. This must come before the
        // subscription below, or it could discard the new room's first ones.
        TakeMessages();
        connection = joined;
        connection.OnMessage += handlemessage;
        IsOnline = true;
        ReaderConnect.OnSceneLoad += OnSceneLoad;
        waitForEnemyCoroutine = StartRoutine(WaitForEnemy());
    }

    private IEnumerator<Wait> WaitForEnemy()
    {
        yield return Wait.RealSeconds(GetWaitTime());
        // Ends the connection before raising the event, so that a handler may call Connect without
        // its new search being torn down.
        EndConnect();
        OnWaitTimeOut?.Invoke();
    }

    /// <summary>
    /// League 1 takes the first entry. With the default list, league 3 waits 8 seconds, league 4
    /// and above 10, and league 0 is treated as league 1. The list must not be empty, since Clamp
    /// rejects a maximum below the minimum.
    /// </summary>
    private int GetWaitTime() => waitTimes[Math.Clamp(ManagerUtility.User.HighestReachedLeague - 1, 0, waitTimes.Count - 1)];

    private void OnSceneLoad()
    {
        OnOnlineBattleStarted?.Invoke();
        ReaderConnect.OnSceneLoad -= OnSceneLoad;
        // Otherwise the timeout would cut the connection in the middle of the battle.
        StopRoutine(waitForEnemyCoroutine);
    }

    private void ConnectionConfirm()
    {
        OnConnectConfirmed?.Invoke();
        // A repeated confirmation replaces the running check; two loops would raise the shared
        // counter twice as fast.
        StopRoutine(checkServerConnectionCoroutine);
        // A handler of the event above may have ended the connection.
        if (IsOnline)
        {
            checkServerConnectionCoroutine = StartRoutine(CheckServerConnectionCoroutine());
        }
    }

    private IEnumerator<Wait> CheckServerConnectionCoroutine()
    {
        do
        {
            yield return Wait.Seconds(CheckInterval);
        }
        while (CheckServerConnection());

        // EndConnect stops this routine as well, but no yield follows, so the notice is still
        // shown.
        ForceDisconect();
        SystemMessage.Instance.ServerConnectionLost();
    }

    private bool CheckServerConnection()
    {
        Send(Message.Create(MessageType.CONNECT, MessageType.MConnect.CheckConnection));
        // Counts each check as unanswered when it is sent; ServerConnectionChecked sets the count
        // back to zero when an answer comes.
        return ++currentReconnectChecks <= waitToReconnectChecksAmount;
    }

    /// <summary>
    /// Not a plain test: on failure it also runs OnError, so callers only have to leave. A
    /// cancelled task has no exception and gets the fallback text.
    /// </summary>
    private bool HasFailed(Task step)
    {
        if (!step.IsCompletedSuccessfully)
        {
            OnError(step.Exception?.GetBaseException().Message ?? "The room service did not answer.");
        }

        return !step.IsCompletedSuccessfully;
    }

    private void OnError(string error)
    {
        EndConnect();
        OnNoServerAvialable?.Invoke();
        Log.Info($"Error: {error}");
        WindowManager.BlockDisable();
    }

    // Runs on the room client's thread.
    private void handlemessage(Message message)
    {
        lock (inboxLock)
        {
            msgList.Add(message);
        }
    }

    private List<Message>? TakeMessages()
    {
        lock (inboxLock)
        {
            if (msgList.Count == 0)
            {
                return null;
            }

            // Swaps the list rather than copying it, so the readers run outside the lock and
            // messages that arrive meanwhile wait for the next batch.
            var batch = msgList;
            msgList = [];
            return batch;
        }
    }

    private void Dispatch(Message message)
    {
        // Messages with any other tag are ignored.
        switch (message.Type)
        {
            case MessageType.CONNECT:
                ReaderConnect.Read(message);
                break;
            case MessageType.UNIT:
                readerUnits.Read(message);
                break;
            case MessageType.SERVER:
                readerServer.Read(message);
                break;
            case MessageType.WORLD:
                ReaderWorld.Read(message);
                break;
        }
    }
}
