using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Brings the dead soldiers back into formation.</summary>
public sealed class OnReinitDeadSoldiersArguments() : OrderArgumentBase(MessageType.MUnit.ReinitDeadSoldiers);
