using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Adds to the relative or the direct boost of a stat.</summary>
public sealed class OnChangeUnitBuffsArguments(int stat, float buffChange, bool relativeBuff)
    : OrderArgumentBase(MessageType.MUnit.ChangeUnitStats)
{
    public int stat { get; } = stat;
    public float buffChange { get; } = buffChange;
    public bool relativeBuff { get; } = relativeBuff;
}
