namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>The behaviours that a support can have.</summary>
public enum SupportKind
{
    Artillery,
    PoisonCapsule,
    ElectricShock,
    TornHealing,
    MonarchBoots,
}
