namespace GaleFront.Game.Battle.Units.Soldiers;

/// <summary>The nodes of a soldier's model that carry effects of one kind.</summary>
public sealed record BonesGroup(SoldierEffectPlacementBone boneType, IReadOnlyList<Node> bonesInGroup);
