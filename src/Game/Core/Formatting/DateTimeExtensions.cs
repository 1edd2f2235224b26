/*
 * Finds the midnight that starts a date's week: a Sunday with a Monday start goes back (7 + 0 - 1)
 * % 7 = 6 days.
 */
namespace GaleFront.Game.Core.Formatting;

/// <summary>Calendar arithmetic.</summary>
public static class DateTimeExtensions
{
    public static DateTime StartOfWeek(this DateTime dt, DayOfWeek startOfWeek) => dt.Date.AddDays(-((7 + (dt.DayOfWeek - startOfWeek)) % 7));
}
