namespace GaleFront.Platform.Billing;

/// <summary>A product that the game wants sold, with its list price in cents.</summary>
public sealed record ProductListing(string Id, int Cents);
