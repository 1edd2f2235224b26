namespace GaleFront.Dev.Tour;

/// <summary>Where a tour's pictures go, and how the game is set up for them.</summary>
internal sealed record TourPlan(string Folder, WindowSize Size, string Language);
