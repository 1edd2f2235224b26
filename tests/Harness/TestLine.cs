/*
 * Wraps the room service and returns itself as both the client and the connection, so that the
 * game's traffic with its room passes through here. Authenticate has to come first, then
 * CreateJoinRoom, which makes the link that Exchange and Disconnect work on. Send only queues a
 * message. TestGame calls Exchange on its duel steps: messages that are due go out, the link
 * gathers what the room has said, and replies that are due are raised through OnMessage.
 */
using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Rooms;
using GaleFront.Platform.Web;

namespace GaleFront.Harness;

/// <summary>
/// The real line between a <see cref="TestGame"/> and its room, made to keep to game time: messages cross it only in
/// <see cref="Exchange"/>, which waits until both ends have heard everything. So a run is the same on any machine.
/// </summary>
public sealed class TestLine(IRoomService service) : IRoomService, IRoomClient, IRoomConnection
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private readonly Queue<(double Due, Message Message)> outgoing = [], incoming = [];
    private IRoomClient client = null!;
    private Link? link;

    public event Action<Message>? OnMessage;

    /// <summary>The game seconds that a message takes, each way.</summary>
    public float Delay { get; set; }

    /// <summary>Loses everything, both ways, while neither end is told.</summary>
    public bool IsCut { get; set; }

    /// <summary>Whether the server has hung up.</summary>
    public bool IsDead => link?.Connection.Ended.IsCompleted ?? true;

    public List<Message> Sent { get; } = [];

    public List<Message> Received { get; } = [];

    public Task<IRoomClient> Authenticate(string gameId, string connectionId, IReadOnlyDictionary<string, string> arguments) =>
        BackgroundWork.Run<IRoomClient>(async () =>
        {
            client = await service.Authenticate(gameId, connectionId, arguments);
            return this;
        });

    public Task<IReadOnlyList<RoomInfo>> ListRooms(string roomType) => client.ListRooms(roomType);

    public Task<IRoomConnection> CreateJoinRoom(
        string? roomId, string roomType, IReadOnlyDictionary<string, string> roomData, IReadOnlyDictionary<string, string> joinData)
    {
        // Both records cover the latest room only, which lets TestDuels.Search take a count above
        // zero as a sign of this room.
        Sent.Clear();
        Received.Clear();
        incoming.Clear();
        return BackgroundWork.Run<IRoomConnection>(async () =>
        {
            link = new Link((RoomConnection)await client.CreateJoinRoom(roomId, roomType, roomData, joinData));
            return this;
        });
    }

    public void Send(Message message)
    {
        // Recorded when the game sends it, even if the message is still delayed or is then lost to
        // a cut.
        Sent.Add(message);
        outgoing.Enqueue((Clock.PreciseTime + Delay, message));
    }

    public void Disconnect()
    {
        if (link is { } closing && !IsCut)
        {
            // No message is due later than double.MaxValue, so delayed ones still reach the room
            // before the line closes. A cut line skips this, and the room is not told.
            Release(outgoing, double.MaxValue, closing.Send);
            closing.Connection.Disconnect();
            Await(closing.Connection.Ended);
        }

        outgoing.Clear();
        link = null;
    }

    internal void Exchange()
    {
        // Until the game listens, messages stay in the link and are handed over by a later call.
        if (link is null || OnMessage is null)
        {
            return;
        }

        if (IsCut)
        {
            outgoing.Clear();
            return;
        }

        Release(outgoing, Clock.PreciseTime, link.Send);
        foreach (var message in link.Collect())
        {
            // With a Delay of 0.5, a message sent at 10.0 leaves in the first exchange from 10.5
            // on, and a reply collected at 10.5 is delivered from 11.0 on. With no delay, both
            // happen in one call.
            incoming.Enqueue((Clock.PreciseTime + Delay, message));
        }

        Release(incoming, Clock.PreciseTime, message =>
        {
            Received.Add(message);
            OnMessage(message);
        });
    }

    private static void Release(Queue<(double Due, Message Message)> queue, double now, Action<Message> pass)
    {
        // Only the head is tested, so lowering Delay midway never lets a later message overtake an
        // earlier one.
        while (queue.TryPeek(out var next) && next.Due <= now)
        {
            pass(queue.Dequeue().Message);
        }
    }

    private static void Await(params Task[] anyOf)
    {
        // WaitAny returns -1 when the time runs out. This is real time, not game time.
        if (Task.WaitAny(anyOf, Patience) < 0)
        {
            throw new TimeoutException("The room service does not answer.");
        }
    }

    /// <summary>The room answers keep-alive checks in order, so the answer to one more of them marks the end of what it has to say.</summary>
    private sealed class Link
    {
        private readonly List<Message> arrived = [];
        private TaskCompletionSource? marked;
        /// <summary>
        /// Counts the game's own checks along with those of Collect, since both go through Send.
        /// </summary>
        private int unanswered;

        public Link(RoomConnection connection) => (Connection = connection).OnMessage += Arrive;

        public RoomConnection Connection { get; }

        public void Send(Message message)
        {
            if (Is(message, MessageType.MConnect.CheckConnection))
            {
                Interlocked.Increment(ref unanswered);
            }

            Connection.Send(message);
        }

        public List<Message> Collect()
        {
            var mark = new TaskCompletionSource();
            // Marking and counting under one lock keeps the answer to an earlier check from
            // passing for the mark.
            lock (arrived)
            {
                marked = mark;
                Send(Message.Create(MessageType.CONNECT, MessageType.MConnect.CheckConnection));
            }

            // A connection that has ended gives no answer, so its end also stops the wait, and
            // what came before it is still returned.
            Await(mark.Task, Connection.Ended);
            lock (arrived)
            {
                List<Message> batch = [.. arrived];
                arrived.Clear();
                marked = null;
                return batch;
            }
        }

        private static bool Is(Message message, MessageType.MConnect kind) => message is { Type: MessageType.CONNECT, Fields: [int found] } && found == (int)kind;

        private void Arrive(Message message)
        {
            lock (arrived)
            {
                // If one check of the game's is open when Collect adds its own, the count is 2.
                // The first answer lowers it to 1 and goes on to the game; the second reaches 0,
                // completes the mark and is kept from the game.
                if (Is(message, MessageType.MConnect.ConnectionIsPresent) && Interlocked.Decrement(ref unanswered) == 0 && marked is not null)
                {
                    marked.SetResult();
                }
                else
                {
                    arrived.Add(message);
                }
            }
        }
    }
}
