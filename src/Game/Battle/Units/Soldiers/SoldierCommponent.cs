namespace GaleFront.Game.Battle.Units.Soldiers;

/// <summary>One soldier of a unit.</summary>
public partial class SoldierCommponent;
