namespace GaleFront.Server.Battles;

/// <summary>How a battle went for one player. A draw is not a win.</summary>
public sealed record BattleOutcome(bool Won, int Seconds);
