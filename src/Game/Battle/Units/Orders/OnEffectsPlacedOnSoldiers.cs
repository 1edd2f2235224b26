namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Shows an effect on every live soldier.</summary>
public sealed class OnEffectsPlacedOnSoldiers(SoldierEffectPlacementBone placementBone, EffectType effectType)
    : OrderArgumentBase(MessageType.MUnit.PlaceEffectOnSoldiers)
{
    public SoldierEffectPlacementBone placementBone { get; } = placementBone;
    public EffectType effectType { get; } = effectType;
}
