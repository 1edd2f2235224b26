using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Revives the dead soldiers and heals the rest.</summary>
public sealed class OnTakeFullHealArguments() : OrderArgumentBase(MessageType.MUnit.TakeFullHeal);
