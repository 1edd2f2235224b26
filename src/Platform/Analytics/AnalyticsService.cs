namespace GaleFront.Platform.Analytics;

/// <summary>One of the services that the game reports to. All of them write to the <see cref="AnalyticsFile"/>, each under its own name.</summary>
public sealed class AnalyticsService(string name)
{
    /// <summary>Play time, progress and revenue, for telling which campaigns pay.</summary>
    public static AnalyticsService Campaigns { get; } = new("campaigns");

    /// <summary>Sessions, the tutorial's funnel and the economy.</summary>
    public static AnalyticsService Product { get; } = new("product");

    public static AnalyticsService Social { get; } = new("social");

    /// <summary>Every event as the game raised it.</summary>
    public static AnalyticsService Engine { get; } = new("engine");

    public void Report(string eventName, Dictionary<string, object>? values = null) => AnalyticsFile.Append(name, eventName, values ?? []);
}
