using System.Net.WebSockets;
using System.Threading.Channels;

namespace GaleFront.Platform.Rooms;

/// <summary>Either end of a WebSocket that carries messages. Any thread may send, and sending never waits; one reader receives.</summary>
public sealed class MessageLine : IAsyncDisposable
{
    private const int LargestMessage = 64 * 1024;

    /// <summary>About a minute of a busy battle. A peer that is further behind has stopped reading.</summary>
    private const int LongestBacklog = 10_000;

    private static readonly TimeSpan ClosingPatience = TimeSpan.FromSeconds(10);

    private readonly WebSocket socket;
    private readonly byte[] buffer = new byte[LargestMessage];
    private readonly Channel<Message> outbox = Channel.CreateUnbounded<Message>();
    private readonly CancellationTokenSource cut = new();
    private readonly Task sending;

    public MessageLine(WebSocket socket)
    {
        this.socket = socket;
        sending = SendAll();
    }

    public void Send(Message message)
    {
        if (outbox.Writer.TryWrite(message) && outbox.Reader.Count > LongestBacklog)
        {
            Abort();
        }
    }

    /// <summary>The next message; null once the line is closed or broken, or has been silent for too long.</summary>
    /// <exception cref="InvalidDataException">What came is no message.</exception>
    public async Task<Message?> Receive(TimeSpan patience)
    {
        using var waiting = CancellationTokenSource.CreateLinkedTokenSource(cut.Token);
        waiting.CancelAfter(patience);
        try
        {
            for (var length = 0; length < buffer.Length;)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), waiting.Token).ConfigureAwait(false);
                length += part.Count;
                if (part.EndOfMessage)
                {
                    return part.MessageType == WebSocketMessageType.Close ? null : MessageCodec.Decode(new(buffer, 0, length));
                }
            }
        }
        catch (Exception broken) when (IsBreak(broken))
        {
            return null;
        }

        throw new InvalidDataException("The message is too long.");
    }

    /// <summary>Says goodbye once everything sent so far has gone out. A peer that does not answer in kind is cut off.</summary>
    public void Close()
    {
        if (outbox.Writer.TryComplete())
        {
            cut.CancelAfter(ClosingPatience);
        }
    }

    public void Abort()
    {
        outbox.Writer.TryComplete();
        cut.CancelAfter(TimeSpan.Zero);
    }

    public async ValueTask DisposeAsync()
    {
        Close();
        await sending.ConfigureAwait(false);
        socket.Dispose();
    }

    private static bool IsBreak(Exception failure) => failure is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException;

    private async Task SendAll()
    {
        try
        {
            await foreach (var message in outbox.Reader.ReadAllAsync(cut.Token).ConfigureAwait(false))
            {
                await socket.SendAsync(MessageCodec.Encode(message), WebSocketMessageType.Binary, endOfMessage: true, cut.Token).ConfigureAwait(false);
            }

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cut.Token).ConfigureAwait(false);
        }
        catch (Exception broken) when (IsBreak(broken))
        {
            Abort();
        }
    }
}
