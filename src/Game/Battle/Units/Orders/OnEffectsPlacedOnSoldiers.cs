/*
 * Pairs an effect with the kind of soldier bone that is to carry it, and sends both to the unit's
 * order handler under one code.
 */
using GaleFront.Game.Battle.Units.Soldiers;
using GaleFront.Game.Data.Assets;
using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Shows an effect on every live soldier.</summary>
public sealed class OnEffectsPlacedOnSoldiers(SoldierEffectPlacementBone placementBone, EffectType effectType)
    : OrderArgumentBase(MessageType.MUnit.PlaceEffectOnSoldiers)
{
    public SoldierEffectPlacementBone placementBone { get; } = placementBone;
    public EffectType effectType { get; } = effectType;
}
