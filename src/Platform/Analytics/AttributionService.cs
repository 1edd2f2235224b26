/*
 * Writes the session start and each milestone to the analytics file, then tells the configured
 * callbacks how the write went. Start stores the configuration that Track later uses for its
 * callbacks.
 */
namespace GaleFront.Platform.Analytics;

/// <summary>Records milestones by token, for telling which installs were worth having.</summary>
public static class AttributionService
{
    private const string Name = "attribution";

    /// <summary>
    /// Null until Start. A milestone tracked before that is still written, but no callback hears of
    /// it.
    /// </summary>
    private static AttributionConfig? config;

    public static void Start(AttributionConfig configuration)
    {
        config = configuration;
        var session = new Dictionary<string, object>
        {
            ["sandbox"] = config.Sandbox,
            ["logLevel"] = config.LogLevel,
            ["sendInBackground"] = config.SendInBackground,
            ["eventBuffering"] = config.EventBuffering,
            ["launchDeferredDeepLink"] = config.LaunchDeferredDeepLink,
        };
        // A returned text is the reason for a failure; null means that the line was written.
        if (AnalyticsFile.Append(Name, "Session", session) is { } failure)
        {
            config.SessionFailed?.Invoke(failure);
        }
        else
        {
            config.SessionCreated?.Invoke();
        }
    }

    public static void Track(AttributionEvent milestone)
    {
        (string Key, object? Value)[] values = [("revenue", milestone.Revenue), ("currency", milestone.Currency), ("transactionId", milestone.TransactionId)];
        // Leaves out what the milestone lacks: revenue 4.99 with currency EUR and no transaction
        // gives two entries, not three.
        var given = values.Where(entry => entry.Value is not null).ToDictionary(entry => entry.Key, entry => entry.Value!);
        if (AnalyticsFile.Append(Name, milestone.Token, given) is { } failure)
        {
            config?.EventFailed?.Invoke(milestone.Token, failure);
        }
        else
        {
            config?.EventTracked?.Invoke(milestone.Token);
        }
    }
}
