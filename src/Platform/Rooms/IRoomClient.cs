namespace GaleFront.Platform.Rooms;

/// <summary>A player who is signed in to the room service.</summary>
public interface IRoomClient
{
    Task<IReadOnlyList<RoomInfo>> ListRooms(string roomType);

    /// <summary>Joins the room with that id, or a new visible room when there is no id.</summary>
    Task<IRoomConnection> CreateJoinRoom(
        string? roomId, string roomType, IReadOnlyDictionary<string, string> roomData, IReadOnlyDictionary<string, string> joinData);
}
