/*
 * Checks how ServerListener picks a room, waits in it and gives it up, with ScriptedRooms in place
 * of a room server. Each test hands the listener its rooms before connecting and goes on once it
 * is online. Time then moves by Frames.Pass or WaitUntil, and the outcome is read from the
 * listener and from what the rooms have recorded.
 */
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Tests.Net;

public sealed class ServerListenerTests
{
    [Fact]
    public Task The_first_fitting_room_is_joined_and_left_when_nobody_comes() => TestGame.Run(game =>
    {
        // Only the third room fits: 45 users are too many where 44 are not, and the second asks
        // for a rating of 1500.
        var rooms = new ScriptedRooms(Room("full", users: 45, "0"), Room("stronger", users: 1, "1500"), Room("fitting", users: 44, "0"));
        var listener = Connect(game, rooms);
        var timedOut = false;
        listener.OnWaitTimeOut += () => timedOut = true;

        Frames.Pass(listener.waitTimes[0] - 0.5f);
        Assert.Equal(("fitting", false), (rooms.Joined, timedOut));

        Frames.Pass(1);
        Assert.Equal((true, false, false), (timedOut, listener.IsOnline, rooms.IsConnected));
    });

    [Fact]
    public Task Cancelling_tells_the_room_and_ends_the_wait() => TestGame.Run(game =>
    {
        var rooms = new ScriptedRooms();
        var listener = Connect(game, rooms);
        listener.OnWaitTimeOut += () => Assert.Fail("The cancelled search timed out.");

        listener.StopMatchMaking();
        // Goes past the wait, so that a timer left running would fire and fail the test.
        Frames.Pass(listener.waitTimes[0] + 1);

        Assert.Equal([MessageType.MConnect.StopMatchMaking], rooms.Sent);
        Assert.False(rooms.IsConnected);
    });

    [Fact]
    public Task The_sixth_unanswered_check_in_a_row_ends_the_connection() => TestGame.Run(game =>
    {
        var rooms = new ScriptedRooms();
        var listener = new Node("Patient").Spawn().Add(new ServerListener { waitTimes = [60], RoomService = rooms });
        listener.Connect();
        game.WaitUntil("the room", () => listener.IsOnline);

        rooms.Deliver(Message.Create(MessageType.CONNECT, MessageType.MConnect.ConnectConfirm));
        game.WaitUntil("five checks", () => rooms.Sent.Count == 5);
        rooms.Deliver(Message.Create(MessageType.CONNECT, MessageType.MConnect.ConnectionIsPresent));
        game.WaitUntil("the connection to end", () => !listener.IsOnline);

        // The answer after the fifth check starts the count again, so six more go out, 11 in all.
        // Without it the sixth would have been the last.
        Assert.Equal(Enumerable.Repeat(MessageType.MConnect.CheckConnection, 5 + 6), rooms.Sent);
    });

    private static RoomInfo Room(string id, int users, string minRating) =>
        new(id, users, new Dictionary<string, string> { ["minPlayerRating"] = minRating });

    internal static ServerListener Connect(TestGame game, ScriptedRooms rooms)
    {
        var listener = ServerListener.Instance;
        listener.RoomService = rooms;
        listener.Connect();
        game.WaitUntil("the room", () => listener.IsOnline);
        return listener;
    }
}
