/*
 * Carries the side that a unit is to join to the unit's order handler, under the ChangeFraction
 * code.
 */
using GaleFront.Game.Battle.Core;
using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Hands the unit to another side.</summary>
public sealed class OnChangeFractionArguments(FractionType fraction) : OrderArgumentBase(MessageType.MUnit.ChangeFraction)
{
    public FractionType fraction { get; } = fraction;
}
