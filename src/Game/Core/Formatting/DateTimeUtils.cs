using System.Globalization;
using GaleFront.Platform;

namespace GaleFront.Game.Core.Formatting;

/// <summary>Unix times as dates, and dates and durations as localised texts.</summary>
public static class DateTimeUtils
{
    private const string DaysText = "flash:1572255943665";
    private const string DaysAndHoursText = "flash:1578565002492";
    private const string HoursAndMinutesText = "flash:1578565057187";
    private const string MinutesAndSecondsText = "flash:1578565089164";

    private static CultureInfo DeviceCulture => CultureInfo.GetCultureInfo(Device.Language switch
    {
        "ru" => "ru-RU",
        "uk" => "uk-UA",
        _ => "en-US",
    });

    public static DateTime GetDateTimeFromUnixTime(double second) => DateTime.UnixEpoch.AddSeconds(second);

    public static DateTime GetLocalDateTimeFromUnixTime(double second) => GetDateTimeFromUnixTime(second).ToLocalTime();

    /// <summary>The time zone is not looked at: a local time gives the local clock reading in seconds.</summary>
    public static long ConvertToUnixTime(DateTime datetime) => (datetime - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static string GetDateTimeFormatingString(DateTime dt, DateFormat format) => dt.ToString(format.ToString(), DeviceCulture);

    /// <summary>A duration has no date, so the date formats give its general form.</summary>
    public static string GetTimespanFormatingString(TimeSpan ts, DateFormat format) =>
        ts.ToString(format is DateFormat.d or DateFormat.D ? "g" : format.ToString(), DeviceCulture);

    /// <summary>"1d 02:03:04", " 02:03:04" or "03:04".</summary>
    public static string GetTimespanString(TimeSpan timespan)
    {
        var days = timespan.Days > 0 ? TextTranslate.Format(DaysText, timespan.Days) : "";
        var hours = timespan.TotalHours >= 1 ? $" {TimeConverter.toFormat(timespan.Hours)}:" : "";
        return $"{days}{hours}{TimeConverter.toFormat(timespan.Minutes)}:{TimeConverter.toFormat(timespan.Seconds)}";
    }

    /// <summary>The two largest parts of a duration, in words.</summary>
    public static string GetTimeInMainFormat(TimeSpan timespan) => timespan switch
    {
        { Days: >= 1 } => TextTranslate.Format(DaysAndHoursText, timespan.Days, timespan.Hours),
        { Hours: >= 1 } => TextTranslate.Format(HoursAndMinutesText, timespan.Hours, timespan.Minutes),
        _ => TextTranslate.Format(MinutesAndSecondsText, timespan.Minutes, timespan.Seconds),
    };
}
