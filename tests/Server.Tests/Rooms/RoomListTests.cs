/*
 * Fills the room list with 250 rooms from as many accounts, all with a 240-character value under a
 * key of their own, and checks that another player's request for the list still brings back rooms.
 */
using GaleFront.Platform.Rooms;

namespace GaleFront.Server.Tests.Rooms;

public sealed class RoomListTests : ServerTest
{
    private const string RoomType = "BattleDuel";

    [Fact]
    public async Task A_crowd_of_junk_rooms_does_not_break_the_list_for_others()
    {
        for (var i = 0; i < 250; i++)
        {
            var junk = new Dictionary<string, string> { [Key(i)] = new('x', 240) };
            await (await Enter($"spammer-{i}")).CreateJoinRoom(null, RoomType, junk, junk);
        }

        Assert.NotEmpty(await (await Enter(DeviceId)).ListRooms(RoomType));
    }

    private Task<IRoomClient> Enter(string deviceId)
    {
        // Goes straight to the server's accounts, without a sign-in request.
        var session = Server.Accounts.SignIn(deviceId);
        return new WebSocketRoomService(() => Server.Url, () => session.Token)
            .Authenticate("", "", new Dictionary<string, string> { ["userId"] = session.PlayerId });
    }
}
