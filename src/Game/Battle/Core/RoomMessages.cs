namespace GaleFront.Game.Battle.Core;

/// <summary>What the battle tells the room of an online battle: its set-up data and the player's inputs.</summary>
public static class RoomMessages
{
    public static void Send(Message message) => ServerListener.Instance?.Send(message);

    public static Message SceneLoaded() => Message.Create(MessageType.CONNECT, MessageType.MConnect.SceneLoad);

    /// <summary>Five numbers for every cell. An entry that the map file left empty goes as a closed cell.</summary>
    public static Message MapData(IPathfinder pathfinder)
    {
        var map = pathfinder.Map;
        var message = Message.Create(MessageType.CONNECT, MessageType.MConnect.PatchFinder)
            .Add(pathfinder.PathfinderType).Add(map.Cells.Length).Add(map.Width).Add(pathfinder.PathType);
        foreach (var (index, cell) in map.Cells.Index())
        {
            var place = HexCoordinates.FromIndex(index, map.Width);
            message.Add(place.X).Add(place.Z).Add(index).Add(cell?.Somevalue ?? HexMap.CLOSE).Add(cell?.CellType ?? CellType.Restricted);
        }

        return message;
    }
}
