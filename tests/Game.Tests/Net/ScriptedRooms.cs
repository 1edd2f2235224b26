/*
 * Plays the service, the client and the room connection as one object, since Authenticate and
 * CreateJoinRoom both return it, so a test needs a single reference to see what was joined and
 * sent and to raise messages as the room would.
 */
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Tests.Net;

/// <summary>A room service that says only what the test tells it to.</summary>
internal sealed class ScriptedRooms(params RoomInfo[] rooms) : IRoomService, IRoomClient, IRoomConnection
{
    public event Action<Message>? OnMessage;

    public string? Joined { get; private set; }

    public bool IsConnected { get; private set; }

    public List<MessageType.MConnect> Sent { get; } = [];

    public Task<IRoomClient> Authenticate(string gameId, string connectionId, IReadOnlyDictionary<string, string> arguments) =>
        Task.FromResult<IRoomClient>(this);

    public Task<IReadOnlyList<RoomInfo>> ListRooms(string roomType) => Task.FromResult<IReadOnlyList<RoomInfo>>(rooms);

    public Task<IRoomConnection> CreateJoinRoom(
        string? roomId, string roomType, IReadOnlyDictionary<string, string> roomData, IReadOnlyDictionary<string, string> joinData)
    {
        (Joined, IsConnected) = (roomId, true);
        return Task.FromResult<IRoomConnection>(this);
    }

    /// <summary>
    /// Keeps just the leading code, read as an MConnect whatever the message's type, and drops the
    /// rest.
    /// </summary>
    public void Send(Message message) => Sent.Add((MessageType.MConnect)message.GetInt(0));

    public void Disconnect() => IsConnected = false;

    public void Deliver(Message message) => OnMessage?.Invoke(message);
}
