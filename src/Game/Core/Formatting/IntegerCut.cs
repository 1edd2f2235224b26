using System.Globalization;

namespace GaleFront.Game.Core.Formatting;

/// <summary>Short texts for counts and countdowns.</summary>
public static class IntegerCut
{
    private const string daysLocaleKey = "flash:1550585350819";

    private static readonly NumberFormatInfo SpacedThousands = new() { NumberGroupSeparator = " " };

    /// <summary>999, 1.3K, 2.0M, 1.5B.</summary>
    public static string CutInteger(int count) =>
        CheckCut(count, 1_000_000_000, 3) ?? CheckCut(count, 1_000_000, 2) ?? CheckCut(count, 1_000, 1) ?? Plain(count);

    /// <summary>The count in units of the limit with the suffix of that magnitude; null below the limit.</summary>
    public static string? CheckCut(int count, int limit, int ind)
    {
        limit = Math.Max(limit, 1);
        return count < limit ? null : ((float)count / limit).ToString("0.0", CultureInfo.InvariantCulture) + CuTChar(ind);
    }

    public static string CuTChar(int value) => value switch
    {
        1 => "K",
        2 => "M",
        3 => "B",
        _ => "",
    };

    public static string SeparateThousands(int value) => value < 1000 ? Plain(value) : value.ToString("N0", SpacedThousands);

    /// <param name="time">A duration added to the start of 1970.</param>
    public static string CutTime(DateTime time, bool forceAllParts = false) => CutTime(time - DateTime.UnixEpoch, forceAllParts);

    /// <summary>Whole days from one day on; below that hh:mm:ss, without the leading parts that are zero unless they are forced.</summary>
    public static string CutTime(TimeSpan time, bool forceAllParts = false)
    {
        if (time.Days >= 1)
        {
            return TextTranslate.Format(daysLocaleKey, time.Days);
        }

        time = time < TimeSpan.Zero ? TimeSpan.Zero : time;
        return forceAllParts ? time.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture) : TimeConverter.timeToString((int)time.TotalSeconds);
    }

    public static string CutBattleTime(DateTime time) => time.ToString("mm:ss", CultureInfo.InvariantCulture);

    private static string Plain(int value) => value.ToString(CultureInfo.InvariantCulture);
}
