using GaleFront.Game.Battle.Core;
using GaleFront.Game.Battle.Core.Sides;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>Works out, from how the spots have changed hands since it last looked, where the player is needed.</summary>
/// <param name="spots">The upper spot first and the lower one last.</param>
public sealed class SpotHints(IReadOnlyList<Spot> spots, Func<Spot, bool> checkIfSpotIsEmpty, FractionType player, FractionType enemy)
{
    private const FractionType Neutral = FractionType.Default;

    private List<FractionType> lastSpotsFractions = [.. spots.Select(spot => spot.Fraction)];

    /// <summary>The most urgent hint and the spot that it stands on, or null.</summary>
    public (string Key, Spot Spot)? CheckSpots(FractionType bigGunOwner)
    {
        var hint = bigGunOwner == enemy
            ? (TrainingTexts.EnemyHasGun, spots.LastOrDefault(spot => spot.Fraction == Neutral) ?? spots[^1])
            : HintAtChange();
        lastSpotsFractions = [.. spots.Select(spot => spot.Fraction)];
        return hint;
    }

    private (string, Spot)? HintAtChange()
    {
        var notChangedSpots = spots.Where(spot => spot.Fraction == lastSpotsFractions[spot.Id]).ToList();
        if (spots.Except(notChangedSpots).LastOrDefault() is not { } changed || notChangedSpots is not [var other, ..]
            || lastSpotsFractions[changed.Id] == Neutral)
        {
            return null;
        }

        if (other.Fraction != Neutral && other.Fraction != lastSpotsFractions[changed.Id])
        {
            return (TrainingTexts.SpotChangedHands, other.Fraction == player ? other : changed);
        }

        return changed.Fraction == Neutral && notChangedSpots.All(checkIfSpotIsEmpty) ? (TrainingTexts.SpotEmpty, other) : null;
    }
}
