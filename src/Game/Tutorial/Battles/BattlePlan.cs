using GaleFront.Game.Services.Analytics;

namespace GaleFront.Game.Tutorial.Battles;

/// <summary>What sets one training battle apart before its script begins.</summary>
public sealed record BattlePlan
{
    public required int[] CardsPool { get; init; }

    /// <summary>The cards that the script hands out one at a time. With none, the hand is dealt as in any battle.</summary>
    public int[] InitialDraw { get; init; } = [];

    public required GunPower PlayerGun { get; init; }

    public required GunPower EnemyGun { get; init; }

    public required AnalyticsTutorialStep Won { get; init; }

    /// <param name="ReloadTime">In milliseconds.</param>
    public readonly record struct GunPower(int Damage, int ReloadTime);
}
