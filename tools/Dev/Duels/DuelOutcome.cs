namespace GaleFront.Dev.Duels;

/// <summary>How well one client agreed with the host of its duel.</summary>
/// <param name="Mismatches">Units whose life, health or cell was not the host's, and a wrong winner.</param>
/// <param name="CardsRefused">Cards that the client paid for and the host did not play.</param>
/// <param name="UnitsDrifted">Units whose health was not the host's after an ambulance had stood beside them.</param>
internal sealed record DuelOutcome(int Mismatches, int CardsPlayed, int CardsRefused, int UnitsCompared, int UnitsDrifted);
