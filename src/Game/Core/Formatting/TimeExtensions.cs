namespace GaleFront.Game.Core.Formatting;

/// <summary>Conversions between whole seconds, minutes and hours.</summary>
public static class TimeExtensions
{
    public static int ToHours(this int time) => time / 3600;

    public static int ToMinutes(this int time) => time / 60;

    /// <summary>A negative product, be it from the argument or from an overflow, means "for ever".</summary>
    public static int HoursToSeconds(this int time) => unchecked(time * 3600) is >= 0 and var seconds ? seconds : int.MaxValue;

    public static int MinutesToSeconds(this int time) => time * 60;
}
