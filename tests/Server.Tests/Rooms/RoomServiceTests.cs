/*
 * Tests the room protocol against a running server, both through the client's room service and
 * through a bare web socket, which can send what that service would not. Join takes a player
 * through the opening exchange, so a test begins with a seated player whose profile the server has
 * read. A Seat queues what arrives, and Next takes from that queue. Adjust swaps the duel host for
 * an idle one and records the plan of each duel in a list, which shows whether a duel was begun
 * and with which decks.
 */
using System.Net.WebSockets;
using System.Threading.Channels;
using GaleFront.Platform.Duels;
using GaleFront.Platform.Rooms;

namespace GaleFront.Server.Tests.Rooms;

public sealed class RoomServiceTests : ServerTest
{
    private const int Greeting = 0, Opponent = 1, Confirmed = 11, Check = 13, Present = 14;
    private const int FirstMap = 801, SecondMap = 802;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);
    private static readonly Dictionary<string, string> RoomData = new() { ["minPlayerRating"] = "0" };

    private readonly List<DuelPlan> plans = [];

    [Fact]
    public async Task Nobody_gets_in_under_another_players_id()
    {
        var thief = await SignIn("thief");
        // The token stays the thief's own, so the id and the token now belong to different
        // accounts.
        thief.PlayerId = Client.PlayerId;

        await Assert.ThrowsAsync<IOException>(() => Enter(thief));

        using var socket = await Connect();
        await using var line = new MessageLine(socket);
        // The same mismatch sent by hand shows that the server itself answers with Refused.
        line.Send(new Message(RoomWire.Join).Add(Client.PlayerId).Add(thief.Token).Add("BattleDuel").Add("").Add("{}"));
        Assert.Equal(RoomWire.Refused, (await line.Receive(Patience))!.Type);
    }

    [Fact]
    public async Task Two_who_each_ask_for_a_new_room_meet_on_their_least_played_map_with_the_servers_decks()
    {
        // Level 4 against the second player's level 1 tells the two decks apart in the plan, and
        // shows which side is whose.
        Arrange(account => account.Player.CardLevels[Infantry] = 4);
        var second = await SignIn("second");
        // The numbers are pairs of map and plays. Over both players the first map has 5 + 0 plays
        // and the second 0 + 3, so the second must be chosen. Map 999 has the lowest number, -7,
        // and still must not win.
        var red = await Join(Client, FirstMap, 5, SecondMap, 0, 999, -7);
        var room = Assert.Single(await (await Enter(second)).ListRooms("BattleDuel"));
        Assert.Equal((1, "0"), (room.OnlineUsers, room.RoomData["minPlayerRating"]));

        await Join(second, FirstMap, 0, SecondMap, 3, 999, -7);

        var opponent = await red.Next(Opponent);
        Assert.Equal((SecondMap, second.PlayerId), (opponent.GetInt(1), opponent.GetString(3)));
        Assert.Equal([4, 1], Assert.Single(plans).Sides.Select(side => side.Deck[Infantry]));
    }

    [Fact]
    public async Task A_player_meets_neither_themselves_nor_cards_that_their_client_cannot_show()
    {
        var veteran = await SignIn("veteran");
        Server.Accounts.Edit(veteran.PlayerId, account =>
        {
            account.Rating = Rules.MaxRating;
            account.Give(UnownedCard, 1);
            account.Player.Decks[0][^1] = UnownedCard;
        });

        var first = await Join(Client);
        await Join(Client);
        await Join(veteran);

        // The same player's second join ends their first connection. A duel would have left its
        // plan in the list by way of StartDuelHost, so an empty list means that none of the three
        // were paired.
        await first.Line.Ended.WaitAsync(Patience);
        Assert.Empty(plans);
    }

    [Theory]
    [InlineData("flood")]
    [InlineData("unknown tag")]
    [InlineData("short input")]
    [InlineData("the room's own message")]
    public async Task Bad_messages_end_that_connection_and_no_other(string offence)
    {
        var offender = await Join(await SignIn("offender"));
        var bystander = await Join(Client);

        var messages = offence switch
        {
            "flood" => Enumerable.Repeat(Con(Check), 1000),
            "unknown tag" => [new Message("uni").Add(11).Add(1).Add(1)],
            "short input" => [new Message("inp").Add(0).Add(Infantry)],
            _ => [Con(9).Add(1).Add(false)],
        };
        messages.ToList().ForEach(offender.Line.Send);

        await offender.Line.Ended.WaitAsync(Patience);
        // An answer to a check shows that the server still serves this connection, which an open
        // socket alone would not.
        bystander.Line.Send(Con(Check));
        await bystander.Next(Present);
    }

    [Theory]
    [InlineData(new byte[] { 3, 99, 111 }, 1)]
    [InlineData(new byte[] { 255 }, 8)]
    [InlineData(new byte[] { 1, 97, 1, 9 }, 1)]
    [InlineData(new byte[] { 0 }, 70_000)]
    public async Task Bytes_that_are_no_message_are_refused(byte[] pattern, int times)
    {
        using var socket = await Connect();
        // The repeated pattern goes out as one binary message, so a single byte taken 70,000 times
        // makes a message of 70,000 bytes.
        await socket.SendAsync(Enumerable.Repeat(pattern, times).SelectMany(bytes => bytes).ToArray(), WebSocketMessageType.Binary, true, default);

        await using var line = new MessageLine(socket);
        // The first read may give a refusal or nothing at all, but the second has to find the
        // connection ended.
        Assert.NotEqual(RoomWire.Granted, (await line.Receive(Patience))?.Type);
        Assert.Null(await line.Receive(Patience));
    }

    protected override GameServerOptions Adjust(GameServerOptions options) => options with
    {
        DuelsFollowClock = false,
        StartDuelHost = plan =>
        {
            plans.Add(plan);
            return new IdleHost();
        },
    };

    private static Message Con(int kind) => new Message("con").Add(kind);

    private async Task<WebSocket> Connect()
    {
        var socket = new ClientWebSocket { Options = { Proxy = null } };
        await socket.ConnectAsync(new Uri(Server.Url.Replace("http", "ws") + RoomWire.Path), default);
        return socket;
    }

    private Task<IRoomClient> Enter(WireClient player) => new WebSocketRoomService(() => Server.Url, () => player.Token)
        .Authenticate("", "", new Dictionary<string, string> { ["userId"] = player.PlayerId });

    /// <summary>Returns when the server has read the player's greeting.</summary>
    private async Task<Seat> Join(WireClient player, params int[] mapsAndPlays)
    {
        var seat = new Seat((RoomConnection)await (await Enter(player)).CreateJoinRoom(null, "BattleDuel", RoomData, RoomData));
        await seat.Next(Greeting);
        await seat.Next(Confirmed);
        // The number of pairs goes before the pairs themselves: six numbers announce 3, and none
        // announce 0. The numbers must come in twos, since an odd one would be sent without being
        // counted.
        var profile = Con(Greeting).Add("name").Add("hero").Add("").Add(99).Add(9999).Add(false).Add("").Add(0).Add(0).Add(mapsAndPlays.Length / 2);
        seat.Line.Send(mapsAndPlays.Aggregate(profile, (message, number) => message.Add(number)));
        // The check follows the profile on the same connection, so its answer means that the
        // profile has been read. Without it a test could go on too early.
        seat.Line.Send(Con(Check));
        await seat.Next(Present);
        return seat;
    }

    private sealed class Seat
    {
        /// <summary>
        /// Unbounded, so that a message that comes before anyone waits for it is kept and TryWrite
        /// doesn't fail.
        /// </summary>
        private readonly Channel<Message> heard = Channel.CreateUnbounded<Message>();

        public Seat(RoomConnection line) => (Line = line).OnMessage += message => heard.Writer.TryWrite(message);

        public RoomConnection Line { get; }

        /// <summary>
        /// Messages of other kinds are dropped for good on the way, so a test must ask for kinds in
        /// the order in which they arrive. The wait starts afresh with each message read.
        /// </summary>
        public async Task<Message> Next(int kind)
        {
            var message = await heard.Reader.ReadAsync().AsTask().WaitAsync(Patience);
            return message.GetInt(0) == kind ? message : await Next(kind);
        }
    }

    private sealed class IdleHost : IDuelHost
    {
        public Task<DuelStep> Step(IReadOnlyList<DuelInput> inputs) => Task.FromResult(new DuelStep([], [], [], null));

        public void Dispose()
        {
        }
    }
}
