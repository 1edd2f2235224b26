using System.Globalization;

namespace GaleFront.Game.Core.Formatting;

/// <summary>Texts for a number of whole seconds, 0 or more.</summary>
public static class TimeConverter
{
    private const int HoursInDay = 24;

    /// <summary>"1 h 2 m 5 s ", without the hours or minutes when they are zero.</summary>
    public static string timeToHours(int time) =>
        (time.ToHours() >= 1 ? $"{time.ToHours()} h " : "") + (CutHours(time) >= 1 ? $"{CutHours(time)} m " : "") + $"{time % 60} s ";

    /// <summary>"01:00:05", "01:05" or "05": every part below the highest one.</summary>
    public static string timeToString(int time) =>
        time.ToHours() >= 1 ? $"{toFormat(time.ToHours())}:{toFormat(CutHours(time))}:{toFormat(time % 60)}" : timeToMinutes(time);

    /// <summary>Minutes and seconds within the hour.</summary>
    public static string timeToMinutes(int time) => (CutHours(time) >= 1 ? toFormat(CutHours(time)) + ":" : "") + toFormat(time % 60);

    public static string timeToDays(int time) => time.ToHours() < HoursInDay ? timeToString(time) : $"{time.ToHours() / HoursInDay}d";

    public static string timeToDaysWithHours(int time) =>
        time.ToHours() < HoursInDay ? timeToString(time) : $"{timeToDays(time)} {time.ToHours() % HoursInDay}h";

    public static string toFormat(int time) => time.ToString(CultureInfo.InvariantCulture).PadLeft(2, '0');

    /// <summary>The minutes within the hour.</summary>
    public static int CutHours(int time) => time.ToMinutes() % 60;
}
