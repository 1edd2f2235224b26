using GaleFront.Game.Battle.Core;

namespace GaleFront.Dev.Soak;

/// <summary>How one battle of a soak went.</summary>
/// <param name="Failed">Something threw, logged an error or broke a rule, and the battle was given up.</param>
internal sealed record BattleResult(
    string Map, bool Failed, int StuckUnits, FractionType Winner, bool EndedByBase, float Seconds, IReadOnlyList<DealtCard> Cards)
{
    /// <summary>1 for a win, and half of that for a draw.</summary>
    public double ScoreOf(FractionType side) => Winner == side ? 1 : Winner == FractionType.Undefined ? 0.5 : 0;
}

/// <summary>A card of one side's deck, and how often that side played it.</summary>
internal sealed record DealtCard(FractionType Side, string Name, int Plays);
