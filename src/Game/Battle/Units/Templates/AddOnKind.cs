namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>The extra abilities that a squad can have.</summary>
public enum AddOnKind
{
    None,
    Ambulance,
    GasTank,
}
