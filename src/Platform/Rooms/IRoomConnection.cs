namespace GaleFront.Platform.Rooms;

/// <summary>The line to one room.</summary>
public interface IRoomConnection
{
    /// <summary>Raised on any thread, in order of arrival. Messages that came before the first subscriber are kept for it.</summary>
    event Action<Message> OnMessage;

    void Send(Message message);

    /// <summary>Closes the line once everything sent so far has gone out.</summary>
    void Disconnect();
}
