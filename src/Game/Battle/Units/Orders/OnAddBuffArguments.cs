using GaleFront.Game.Battle.Units.Buffs;
using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Gives the unit a buff, or restarts the one of the same id.</summary>
public sealed class OnAddBuffArguments(IBuff buff) : OrderArgumentBase(MessageType.MUnit.Buff)
{
    public IBuff buff { get; } = buff;
}
