/*
 * Opens a separate WebSocket for each sign-in, listing and join, since the first message on a line
 * is its request. Authenticate builds a Client, which keeps the address and credentials for its
 * later calls. Each call goes through Open, which connects, sends the request and waits for the
 * answer. Signing in and listing then dispose of the line, while a join hands it to a
 * RoomConnection.
 */
using System.Net.WebSockets;
using System.Text.Json;
using GaleFront.Platform.Web;

namespace GaleFront.Platform.Rooms;

/// <summary>The room service of our own game server. Both the address and the player's token are asked for at each sign-in.</summary>
public sealed class WebSocketRoomService(Func<string> serverUrl, Func<string?> token) : IRoomService
{
    /// <summary>
    /// Connecting and waiting for the answer each get this long, so opening a line can take both in
    /// turn.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    public Task<IRoomClient> Authenticate(string gameId, string connectionId, IReadOnlyDictionary<string, string> arguments)
    {
        // Address and token are read here, before the background work starts, and a missing token
        // is sent as empty text.
        var client = new Client(serverUrl(), arguments.GetValueOrDefault("userId", ""), token() ?? "");
        return BackgroundWork.Run(client.SignIn);
    }

    private sealed class Client(string serverUrl, string userId, string token) : IRoomClient
    {
        private const int FieldsPerRoom = 3;

        public async Task<IRoomClient> SignIn()
        {
            var (line, _) = await Open(Request(RoomWire.SignIn));
            await line.DisposeAsync();
            return this;
        }

        public Task<IReadOnlyList<RoomInfo>> ListRooms(string roomType) => BackgroundWork.Run<IReadOnlyList<RoomInfo>>(async () =>
        {
            var (line, rooms) = await Open(Request(RoomWire.List).Add(roomType));
            await line.DisposeAsync();
            // Six fields make two rooms, read from 0 and 3; an incomplete group at the end is
            // dropped by the division. Room data that is a JSON null becomes an empty dictionary.
            return [.. Enumerable.Range(0, rooms.Count / FieldsPerRoom).Select(room => room * FieldsPerRoom).Select(at => new RoomInfo(
                rooms.GetString(at), rooms.GetInt(at + 1), JsonSerializer.Deserialize<Dictionary<string, string>>(rooms.GetString(at + 2)) ?? []))];
        });

        public Task<IRoomConnection> CreateJoinRoom(
            string? roomId, string roomType, IReadOnlyDictionary<string, string> roomData, IReadOnlyDictionary<string, string> joinData) =>
            BackgroundWork.Run<IRoomConnection>(async () =>
            {
                var (line, _) = await Open(Request(RoomWire.Join).Add(roomType).Add(roomId ?? "").Add(JsonSerializer.Serialize(roomData)));
                return new RoomConnection(line);
            });

        private Message Request(string kind) => new Message(kind).Add(userId).Add(token);

        private async Task<(MessageLine Line, Message Answer)> Open(Message request)
        {
            var line = new MessageLine(await Connect());
            try
            {
                line.Send(request);
                // Receive gives null for a closed, broken or silent line, which ends in the last
                // case, as does an answer of another type.
                return await line.Receive(Patience) switch
                {
                    { Type: RoomWire.Granted } answer => (line, answer),
                    { Type: RoomWire.Refused } refusal => throw new IOException(refusal.GetString(0)),
                    _ => throw new IOException("The room service did not answer."),
                };
            }
            catch
            {
                // The caller owns the line only on success, so on failure it must be disposed of
                // here.
                await line.DisposeAsync();
                throw;
            }
        }

        private async Task<WebSocket> Connect()
        {
            var address = new Uri(serverUrl.TrimEnd('/') + RoomWire.Path);
            // Checked before connecting, because the request that follows carries the token.
            if (!Http.IsAllowed(address))
            {
                throw new IOException($"{address} is neither an https address nor an http address of this machine.");
            }

            var socket = new ClientWebSocket();
            if (address.IsLoopback)
            {
                socket.Options.Proxy = null;
            }

            using var patience = new CancellationTokenSource(Patience);
            // Replacing "http" turns "https" into "wss" as well, so an encrypted address stays
            // encrypted.
            await socket.ConnectAsync(new UriBuilder(address) { Scheme = address.Scheme.Replace("http", "ws"), Port = address.Port }.Uri, patience.Token);
            return socket;
        }
    }
}
