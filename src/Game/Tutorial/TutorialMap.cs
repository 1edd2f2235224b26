namespace GaleFront.Game.Tutorial;

/// <summary>The map on which a training battle is fought.</summary>
/// <param name="stepName">The name of a <see cref="TutorialStep"/>.</param>
public sealed record TutorialMap(string stepName, int mapSid);
