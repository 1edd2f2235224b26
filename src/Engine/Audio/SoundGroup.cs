namespace GaleFront.Engine.Audio;

/// <summary>A sound that the game asks for by name. Its variations and samples are the host's business.</summary>
/// <param name="Seconds">How long its longest variation lasts.</param>
public sealed record SoundGroup(string Name, string Bus, float Seconds, bool Loops = false);
