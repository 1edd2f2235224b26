namespace GaleFront.Server.Content.Sources;

/// <summary>The calendar month (UTC) that a season fills. Its first and last unix seconds both belong to it.</summary>
internal readonly record struct SeasonMonth(DateTimeOffset FirstDay)
{
    /// <summary>The year and the month, as in 202612.</summary>
    public int Id => FirstDay.Year * 100 + FirstDay.Month;
    public long Starts => FirstDay.ToUnixTimeSeconds();
    public long Ends => Later(1).Starts - 1;

    public static SeasonMonth Of(DateTimeOffset time) => new(new(time.UtcDateTime.Year, time.UtcDateTime.Month, 1, 0, 0, 0, TimeSpan.Zero));

    public static bool IsId(int id) => id / 100 is >= 1970 and < 9999 && id % 100 is >= 1 and <= 12;

    public static SeasonMonth OfId(int id) => new(new(id / 100, id % 100, 1, 0, 0, 0, TimeSpan.Zero));

    public SeasonMonth Later(int months) => new(FirstDay.AddMonths(months));
}
