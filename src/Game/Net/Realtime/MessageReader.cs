using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Units;
using GaleFront.Platform.Rooms;

namespace GaleFront.Game.Net.Realtime;

/// <summary>Turns the room's messages of one tag into actions. A reader keeps nothing of a battle, and serves one after another.</summary>
public abstract class MessageReader
{
    public static int GetMessageType(Message message) => message.GetInt(0);

    public abstract void Read(Message message);

    /// <summary>The live unit named by a side and, in the next field, an id.</summary>
    protected static IUnit? UnitAt(Message message, int field) => (FractionType)message.GetInt(field) is not FractionType.Undefined and var side
        ? BattleCore.Instance.Units.GetUnit(side, message.GetInt(field + 1))
        : null;
}
