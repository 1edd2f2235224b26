namespace GaleFront.Platform.Rooms;

/// <summary>One room as the service lists it.</summary>
public sealed record RoomInfo(string Id, int OnlineUsers, IReadOnlyDictionary<string, string> RoomData);
