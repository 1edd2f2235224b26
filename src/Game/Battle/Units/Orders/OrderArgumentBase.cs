using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>An order to a unit. A bare instance serves for the codes that carry no data.</summary>
public class OrderArgumentBase(MessageType.MUnit orderType)
{
    public MessageType.MUnit orderType { get; } = orderType;
}
