namespace GaleFront.Dev.Duels;

/// <summary>How well both clients of one duel agreed with its host at the end.</summary>
/// <param name="IsMismatch">A client's winner, base health or living units differ from the host's.</param>
/// <param name="CardsRefused">Cards that a client paid for and the host did not play.</param>
/// <param name="HealthGaps">For each living squad on each client, how far its health is from the host's.</param>
internal sealed record DuelOutcome(bool IsMismatch, int CardsPlayed, int CardsRefused, int[] HealthGaps);
