using GaleFront.Game.Battle.Units.Contracts;
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>Turns stats from the units of the game data into those of the battle.</summary>
public static class StatUnits
{
    public const float SecondsPerMillisecond = 0.001f;

    private const float CellDistance = 1.7320508f;

    /// <summary>Reach is tested strictly, so a unit exactly so many cells away needs a little slack.</summary>
    private const float ReachSlack = 0.01f;

    /// <summary>A stat given in milliseconds.</summary>
    public static float GetSeconds(this IComponentStats stats, StatType stat) => stats.GetStatValue(stat) * SecondsPerMillisecond;

    /// <summary>The range stat, which counts cells, in world units.</summary>
    public static float GetAttackRadius(this IComponentStats stats) => stats.GetStatValue(StatType.Range) * CellDistance + ReachSlack;

    /// <summary>Whole world units a second, and at least 1, so that every shot lands.</summary>
    public static int GetBulletSpeed(this IComponentStats stats) => Math.Max(1, (int)stats.GetStatValue(StatType.BulletSpeed));
}
