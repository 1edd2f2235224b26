/*
 * Passes messages from a MessageLine to subscribers, by a background task that starts with the
 * connection and disposes of the line when it ends. Each arrival goes through the queue under the
 * gate, which keeps the order and holds early messages until someone listens. Sending and closing
 * go straight to the line.
 */
namespace GaleFront.Platform.Rooms;

/// <summary>A line that a room has accepted.</summary>
public sealed class RoomConnection : IRoomConnection
{
    private readonly Lock gate = new();
    private readonly Queue<Message> unheard = [];
    private readonly MessageLine line;
    private Action<Message>? listeners;

    public RoomConnection(MessageLine line)
    {
        this.line = line;
        Ended = Task.Run(ReceiveAll);
    }

    public event Action<Message> OnMessage
    {
        add
        {
            lock (gate)
            {
                listeners += value;
                Deliver();
            }
        }

        remove
        {
            lock (gate)
            {
                listeners -= value;
            }
        }
    }

    /// <summary>Completes when nothing more will arrive.</summary>
    public Task Ended { get; }

    public void Send(Message message) => line.Send(message);

    public void Disconnect() => line.Close();

    private async Task ReceiveAll()
    {
        await using var open = line;
        try
        {
            while (await line.Receive(Timeout.InfiniteTimeSpan) is { } message)
            {
                lock (gate)
                {
                    unheard.Enqueue(message);
                    Deliver();
                }
            }
        }
        catch (InvalidDataException garbled)
        {
            Log.Warning($"The line to the room is given up: {garbled.Message}");
        }
    }

    private void Deliver()
    {
        // Runs with the gate held, which the same thread may enter again, so a listener can
        // unsubscribe itself. Listeners are checked before each message, so the rest stays queued
        // once none is left.
        while (listeners is not null && unheard.TryDequeue(out var message))
        {
            listeners(message);
        }
    }
}
