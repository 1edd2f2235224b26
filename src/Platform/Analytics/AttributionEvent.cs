namespace GaleFront.Platform.Analytics;

/// <summary>A milestone for the attribution service, which knows it by a token of six characters.</summary>
public sealed record AttributionEvent(string Token, double? Revenue = null, string? Currency = null, string? TransactionId = null);
