namespace GaleFront.Platform.Bundles;

/// <summary>The record that says what a bundle brings: the bare names of its pictures or models.</summary>
public sealed record BundleIndex(string[] Names);
