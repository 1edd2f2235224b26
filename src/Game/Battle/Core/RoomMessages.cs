/*
 * Builds the messages of an online battle as flat series of values. Each one starts from a message
 * type and a subtype, and its values are appended in a fixed order without names, so a changed
 * order changes their meaning for the receiver. Building sends nothing; the result has to be
 * passed to Send, which hands it to the server listener.
 */
using GaleFront.Game.Battle.Core.Sides;
using GaleFront.Game.Battle.Map;
using GaleFront.Game.Battle.Map.Grid;
using GaleFront.Game.Data.Cards;
using GaleFront.Game.Net.Realtime;
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Battle.Core;

/// <summary>What the battle tells the room of an online battle: its set-up data and the player's inputs.</summary>
public static class RoomMessages
{
    public static void Send(Message message) => ServerListener.Instance.Send(message);

    public static Message SceneLoaded() => Message.Create(MessageType.CONNECT, MessageType.MConnect.SceneLoad);

    /// <summary>Five numbers for every cell. An entry that the map file left empty goes as a closed cell.</summary>
    public static Message MapData(IPathfinder pathfinder)
    {
        var map = pathfinder.Map;
        // Four values describe the map and five follow for each cell, so 10 cells make 54 values
        // after the two types. Add changes the message itself, which is why the loop can ignore
        // its result.
        var message = Message.Create(MessageType.CONNECT, MessageType.MConnect.PatchFinder)
            .Add(pathfinder.PathfinderType).Add(map.Cells.Length).Add(map.Width).Add(pathfinder.PathType);
        foreach (var (index, cell) in map.Cells.Index())
        {
            var place = HexCoordinates.FromIndex(index, map.Width);
            message.Add(place.X).Add(place.Z).Add(index).Add(cell?.Somevalue ?? HexMap.CLOSE).Add(cell?.CellType ?? CellType.Restricted);
        }

        return message;
    }

    public static Message PlayerData(Player player) => Message.Create(MessageType.CONNECT, MessageType.MConnect.Player)
        .Add(player.playerLevel).Add(player.StartPosition).Add(player.BasePos).AddCells(player.BasePartPos);

    public static Message SpotData(SpotsHolder holder) => holder.spots.Aggregate(
        Message.Create(MessageType.CONNECT, MessageType.MConnect.Spots).Add(holder.BigGunPosition).Add(holder.BigGunViewPosition),
        (message, spot) => message.AddCells(spot.SpotPosition));

    /// <summary>
    /// A support goes as 0 and any other card, a hero included, as 1.
    /// </summary>
    public static Message CardUse(int sid, int cell, CardType type) =>
        Message.Create(MessageType.INPUT, MessageType.MInput.CardUse).Add(sid).Add(cell).Add(type == CardType.Support ? 0 : 1);

    public static Message UnitOrder(int unitId, int cell) =>
        Message.Create(MessageType.INPUT, MessageType.MInput.UnitOrder).Add(unitId).Add(cell);

    /// <summary>
    /// The count goes first: cells 12 and 13 become 2, 12, 13, and an empty list becomes a single
    /// 0.
    /// </summary>
    private static Message AddCells(this Message message, List<int> cells) =>
        cells.Aggregate(message.Add(cells.Count), (filled, cell) => filled.Add(cell));
}
