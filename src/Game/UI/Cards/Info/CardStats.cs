/*
 * Converts a card's stored stats into the figures and texts on screen. Shown reads through Stored
 * and changes the unit; Format and FormatGain only write out a value that has been through Shown,
 * so a raw stored one would come out in the wrong unit. A card that is null, or neither a squad
 * nor a support, reads as 0.
 */
using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.UI.Cards.Info;

/// <summary>A card's stats in the units in which the player reads them.</summary>
public static class CardStats
{
    /// <summary>
    /// Reloads are stored in milliseconds. Damage 50 with a reload of 1500 gives 50 * 1000 * 10 /
    /// 1500 = 333.3, which is rounded up to 334 and shown as 33.4 per second.
    /// </summary>
    private const double MillisecondsPerSecond = 1000;

    /// <summary>A reload in seconds, a boost in per cent, and damage per second rounded up to a tenth.</summary>
    public static float Shown(DataCard? card, StatType stat, int level) => (float)(stat switch
    {
        StatType.ReloadTime => Stored(card, stat, level) / MillisecondsPerSecond,
        StatType.ReloadBoost => Stored(card, stat, level) * 100,
        StatType.DamagePerSecond when Stored(card, StatType.ReloadTime, level) is > 0 and var reload =>
            Math.Ceiling(Stored(card, StatType.Damage, level) * MillisecondsPerSecond * 10 / reload) / 10,
        _ => Stored(card, stat, level),
    });

    /// <summary>
    /// Equal values are no improvement.
    /// </summary>
    public static bool Improves(StatType stat, float current, float next) => stat == StatType.ReloadTime ? next < current : next > current;

    public static string Format(StatType stat, float value) => stat switch
    {
        StatType.Range => TextTranslate.GetTextByPath(CardTexts.Cells, [$"{value:0}"]),
        StatType.ReloadTime or StatType.Duration or StatType.Lifetime or StatType.BuildTime => TextTranslate.Format(CardTexts.Seconds, $"{value:0.#}"),
        _ => $"{value:0.#}{Unit(stat)}",
    };

    public static string FormatGain(StatType stat, float gain) => $"{gain:+0.#;-0.#;+0}{Unit(stat)}";

    private static string Unit(StatType stat) => stat == StatType.ReloadBoost ? "%" : "";

    private static double Stored(DataCard? card, StatType stat, int level) => card switch
    {
        DataSquad squad => squad.GetStatValue(stat, level),
        DataSupport support => support.GetStatValue(stat, level),
        _ => 0,
    };
}
